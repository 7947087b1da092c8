/*
 * Links the top buttons to the game controller and switches the menu between its two copies.
 * `OnInit` has to find the widgets before `AddEventListener` attaches to them. A press on a menu
 * button goes through `SetBtnOpenClose`, which shows one copy, hides the other and, unless
 * `m_bBtnOpen` is set, locks the entries; after an opening, a delayed call of `OnTopBtnTimer`
 * frees them. `Update` watches for presses that put the chart away.
 */
#include "cards/holdem/panels/DZPK_TopPanel.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/panels/DZPK_PeiPaiPanel.h"
#include "cards/holdem/panels/Touches.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "engine/motion/TweenGroup.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

// "BtnRule" shows the chart, and "BtnHelp" opens the rules.
constexpr std::array<const char*, DZPK_TopPanel::BTN_ID_MAX> kMenuButtons = {"BtnMusic", "BtnRule", "BtnHelp",
                                                                             "BtnQuit"};
constexpr int kUnfoldTimer = 2;
constexpr double kUnfoldSeconds = 0.4;
constexpr int kShownFaceDepth = 30;
constexpr int kHiddenFaceDepth = 32;

// The foreground stays one depth above its background: 30 and 31 when shown, 32 and 33 when
// hidden.
void ShowFace(GameObject& background, GameObject& foreground, bool shown) {
  int depth = shown ? kShownFaceDepth : kHiddenFaceDepth;
  for (GameObject* part : {&background, &foreground}) {
    part->SetActive(shown);
    part->Get<UIWidget>()->SetDepth(depth++);
  }
}

}  // namespace

void DZPK_TopPanel::GameInit() {
  m_bBtnOpen = false;
  OnInit();
  AddEventListener();
  SetVisible(true);
}

void DZPK_TopPanel::OnInit() {
  m_topBtnLayer = gameObject->Find("WgtTopBtn");
  const GameObject& bar = *m_topBtnLayer;
  m_pBtnPeipai = bar.Find<UIButton>("BtnPeipai");
  m_pBtnBBBY = bar.Find<UIButton>("BtnBBBY");
  m_pBtnOpen = {m_pBtnBBBY, bar.Find<UIButton>("BtnSet"), bar.Find<UIButton>("BtnSet1")};
  m_pMenuObj = bar.Find("BtnSet/MenuObj");
  m_pRtnMenuObj = bar.Find("BtnSet1/MenuObj_Ret");
  m_pOperBgObj = bar.Find("BtnSet/Background");
  m_pOperFgObj = bar.Find("BtnSet/Foreground");
  m_pOperRetBgObj = bar.Find("BtnSet1/Background");
  m_pOperRetFgObj = bar.Find("BtnSet1/Foreground");
  for (int id = 0; id < BTN_ID_MAX; ++id) {
    m_pBtnOperate[id] = m_pMenuObj->Find<UIButton>(kMenuButtons[id]);
    m_pBtnRetOperate[id] = m_pRtnMenuObj->Find<UIButton>(kMenuButtons[id]);
  }
  m_pSpriteBk = m_pMenuObj->Find<UISprite>("Bg");
  m_pHelpBg = bar.Find<UITexture>("HelpTex");
  m_pBtnPeipai->SetVisible(dzpk::MayArrangeCards());
  EnableMenu(false);
}

void DZPK_TopPanel::AddEventListener() {
  // Skips a button that wasn't found. The inner function keeps its own copies of the button and
  // the handler, as it runs after `route` has returned.
  const auto route = [this](const Ref<UIButton>& button, void (DZPK_TopPanel::*handler)(GameObject&)) {
    if (button) button->onClick.Set({this, [=, this] { (this->*handler)(*button->gameObject); }});
  };
  for (const Ref<UIButton>& button : m_pBtnOpen) route(button, &DZPK_TopPanel::OnBtnOpen);
  for (const Ref<UIButton>& button : m_pBtnOperate) route(button, &DZPK_TopPanel::OnBtnOperate);
  route(m_pBtnPeipai, &DZPK_TopPanel::OnBtnPeipai);
  // Comes after the loop over `m_pBtnOpen`, which contains this button too, so that the shop's
  // handler is the last one set.
  route(m_pBtnBBBY, &DZPK_TopPanel::OnBtnBBBY);
  UIEventListener::Get(*m_pHelpBg->gameObject).onClick.Set({this, [this](GameObject&) { SetHelpUIVisible(false); }});
}

void DZPK_TopPanel::OnBtnOpen(GameObject& obj) {
  dzpk::PlayButtonSound();
  SetBtnOpenClose();
}

void DZPK_TopPanel::SetBtnOpenClose() {
  // `MenuObj` alone decides the direction; the other copy gets the opposite state.
  const bool opens = !m_pMenuObj->ActiveSelf();
  m_pMenuObj->SetActive(opens);
  m_pRtnMenuObj->SetActive(!opens);
  // Escape works the menu's button only while the menu is open, so it folds the menu and doesn't
  // open it.
  LetEscapePress(*m_pMenuObj->Parent(), opens);
  ShowFace(*m_pOperBgObj, *m_pOperFgObj, opens);
  ShowFace(*m_pOperRetBgObj, *m_pOperRetFgObj, !opens);
  (opens ? m_pMenuObj : m_pRtnMenuObj)->Parent()->Get<TweenGroup>()->Play();

  if (!m_bBtnOpen) EnableMenu(false);
  // The next hand would drop a timer of the game.
  if (opens) Later({this, [this] { OnTopBtnTimer(kUnfoldTimer); }}, kUnfoldSeconds);
}

void DZPK_TopPanel::OnTopBtnTimer(uint32_t iTimerID) {
  if (iTimerID == kUnfoldTimer) EnableMenu(true);
}

void DZPK_TopPanel::EnableMenu(bool enabled) {
  for (const Ref<UIButton>& button : m_pBtnOperate) {
    if (button) button->SetInteractable(enabled);
  }
}

void DZPK_TopPanel::OnBtnOperate(GameObject& obj) {
  dzpk::PlayButtonSound();
  DZPK_GameController& controller = dzpk::Controller();
  // The entries are told apart by their index, not by the name of their object: "BtnRule" stands
  // at `BTN_ID_HELP` and so leads to `OnBtnHelp`.
  if (obj.Is(m_pBtnOperate[BTN_ID_SOUND_0])) controller.InitMusicPanel();
  if (obj.Is(m_pBtnOperate[BTN_ID_HELP])) controller.OnBtnHelp();
  if (obj.Is(m_pBtnOperate[BTN_ID_RULE])) controller.OnBtnGameRule();
  if (obj.Is(m_pBtnOperate[BTN_ID_QUIT])) controller.CallBackGameExit();
}

void DZPK_TopPanel::OnBtnPeipai(GameObject& obj) {
  // Asked again at each press, since `OnInit` decides only once whether the button shows.
  if (!dzpk::MayArrangeCards()) return;
  const Ref<DZPK_PeiPaiPanel> panel = dzpk::Controller().InitPeipaiPanel();
  panel->Display();
  // Each press starts over from a full pile and empty targets.
  panel->Init();
}

void DZPK_TopPanel::OnBtnBBBY(GameObject& obj) {
  dzpk::PlayButtonSound();
  dzpk::Controller().OnBtnBBBYMoney();
}

bool DZPK_TopPanel::IsHelpUIVisible() const { return m_pHelpBg->gameObject->ActiveSelf(); }

void DZPK_TopPanel::SetHelpUIVisible(bool bVisible) { m_pHelpBg->SetVisible(bVisible); }

void DZPK_TopPanel::Update() {
  const Ref<GameObject> touched = dzpk::JustTouched();
  if (!touched) return;
  // The layer of the hand cards counts as the table here. The chart also has a click handler of
  // its own, and hiding it twice changes nothing.
  if (touched->Is(m_pHelpBg) || touched == dzpk::Mediator().m_mainPanel->m_handCardLayer) SetHelpUIVisible(false);
}
