/*
 * Binds the layers and widgets of the table, and runs its small animations: the waiting dots, the
 * arrow, and the pay table that slides in. `Display` binds everything before the game is launched,
 * and the other methods rely on that. Timers drive the dots and the first showing of the pay
 * table, which goes from `StartAni` through `OnCaijinTimer` and `ShowBtnCaiJin` to
 * `ShowCaiJinLable`.
 */
#include "cards/holdem/table/DZPK_MainGamePanel.h"

#include "app/GlobalData.h"
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UISprite.h"

namespace {

using Judge = DZPK_JudgeCardController;

constexpr int kWaitTimer = 10;
constexpr int kDotMs = 900;

constexpr Vec3 kArrowLow = {0, -110, 0};
constexpr Vec3 kArrowHigh = {0, -90, 0};
constexpr float kBobSeconds = 0.4f;

constexpr int kPayTableTimer = 2;
constexpr int kPayTableAfterMs = 100;
constexpr float kPayTableDelay = 0.4f;
constexpr float kPayTableSeconds = 0.5f;
constexpr Vec3 kPayTableBesideNotch = {265, 46, 0};
constexpr float kTopRowY = -16;
constexpr float kRowHeight = 40;
constexpr float kLightAlpha = 0.8f;

}  // namespace

void DZPK_MainGamePanel::Display() {
  SingletonPanel::Display();
  GameInit();
  OnInit();
  // Comes last, so that whatever the launch calls on this panel finds its widgets bound.
  dzpk::Controller().LaunchGame();
}

void DZPK_MainGamePanel::GameInit() {
  m_yinhAnimLayer = m_pNodeWaitNextTip = m_caijinLayer = nullptr;
  m_flyCardLayer = m_tableChipLayer = m_handCardLayer = nullptr;
  m_pCaijinSpriBg = m_pCaijinLightSpriBg = m_pSpriteSitdownAni = nullptr;
  m_pWaitPoint = {};
}

void DZPK_MainGamePanel::OnInit() {
  const GameObject& panel = *gameObject;
  m_yinhAnimLayer = panel.Find("WgtYinhActAnim");
  m_pNodeWaitNextTip = panel.Find("WaitTips");
  for (size_t i = 0; i < m_pWaitPoint.size(); ++i) m_pWaitPoint[i] = panel.Find(fmt::format("WaitTips/Point{}", i + 1));
  m_caijinLayer = panel.Find("WgtCaijinFrame");
  m_pCaijinSpriBg = panel.Find<UISprite>("WgtCaijinFrame/ImgCaijinFrane");
  m_pCaijinLightSpriBg = panel.Find<UISprite>("WgtCaijinFrame/ImgCaijinLight");
  m_pSpriteSitdownAni = panel.Find<UISprite>("ArrowImg");
  m_flyCardLayer = panel.Find("WgtFlyCardAnim");
  m_tableChipLayer = panel.Find("WgtChipAnim");
  m_handCardLayer = panel.Find("WgtHandCard");
}

void DZPK_MainGamePanel::RemoveAllChild() {
  // A layer is null until `OnInit` has found it.
  for (const Ref<GameObject>& layer : {m_flyCardLayer, m_tableChipLayer, m_handCardLayer}) {
    if (layer) layer->DestroyChildren();
  }
}

void DZPK_MainGamePanel::ShowWaitNextTips(bool bVisible) {
  m_pNodeWaitNextTip->SetActive(bVisible);
  if (!bVisible) return dzpk::Timers().DestroyTimer(kWaitTimer, {this, &DZPK_MainGamePanel::OnWaitTipTimer});
  // The first dot is lit at once, without waiting 900 ms for the first tick.
  m_pWaitPoint.front()->SetActive(true);
  dzpk::Timers().CreateTimer(kWaitTimer, kDotMs, {this, &DZPK_MainGamePanel::OnWaitTipTimer});
}

// Starting from dark dots and `waitIdx` 0, ticks one to three light the dots 0, 1 and 2, the first
// of which is lit already. The fourth tick finds the last dot lit, darkens all and starts over.
void DZPK_MainGamePanel::OnWaitTipTimer(uint32_t iTimerID) {
  const bool full = m_pWaitPoint.back()->ActiveSelf();
  if (!full && waitIdx < std::ssize(m_pWaitPoint)) return m_pWaitPoint[waitIdx++]->SetActive(true);
  for (const Ref<GameObject>& dot : m_pWaitPoint) dot->SetActive(false);
  waitIdx = 0;
}

void DZPK_MainGamePanel::StartAni() {
  m_pSpriteSitdownAni->SetVisible(true);
  // The arrow bobs between y -110 and -90, 0.4 s each way.
  dzpk::Slide(*m_pSpriteSitdownAni->gameObject, kArrowLow, kArrowHigh, kBobSeconds)->style = TweenStyle::PingPong;
  dzpk::Timers().CreateTimer(kPayTableTimer, kPayTableAfterMs, {this, &DZPK_MainGamePanel::OnCaijinTimer});
}

void DZPK_MainGamePanel::StopAni() {
  if (m_pSpriteSitdownAni) m_pSpriteSitdownAni->SetVisible(false);
}

void DZPK_MainGamePanel::OnCaijinTimer(uint32_t iTimerID) {
  if (iTimerID == kPayTableTimer) dzpk::Controller().InitMainGamePanel()->ShowBtnCaiJin();
}

void DZPK_MainGamePanel::ShowBtnCaiJin() {
  m_pCaijinLightSpriBg->SetVisible(false);
  PositionTween& slide = *m_pCaijinSpriBg->gameObject->Get<PositionTween>();
  // The tween is set up before `ShowCaiJinLable` plays it.
  slide.delay = kPayTableDelay;
  slide.duration = kPayTableSeconds;
  if (GlobalData::IsNotch()) slide.to = kPayTableBesideNotch;
  ShowCaiJinLable(0);
}

void DZPK_MainGamePanel::ShowCaiJinLable(float fTouchTime) {
  m_pCaijinSpriBg->SetVisible(true);
  m_pCaijinSpriBg->gameObject->Get<PositionTween>()->PlayForward();
  // Makes the timer of `StartAni` fire just once, as its first tick ends up here.
  dzpk::Timers().DestroyTimer(kPayTableTimer, {this, &DZPK_MainGamePanel::OnCaijinTimer});
}

void DZPK_MainGamePanel::OnBtnCaiJin() {
  dzpk::PlayButtonSound();
  ShowCaiJinLable(0);
}

void DZPK_MainGamePanel::ShowGetCaiJinAnim(int iCardType) {
  if (iCardType < Judge::TYPE_THREE_CARDS || iCardType > Judge::TYPE_BIG_SEQUENCE_CARDS) return;
  // The end of the slide is used, not the present position, so the light is placed correctly even
  // while the table is still outside.
  const float tableEdge = m_pCaijinSpriBg->gameObject->Get<PositionTween>()->to.x;  // further in beside a notch
  // The highest type has the top row: `TYPE_BIG_SEQUENCE_CARDS` gives row 0 at y -16, and a type
  // two lower gives row 2 at y -96.
  const int row = Judge::TYPE_BIG_SEQUENCE_CARDS - iCardType;
  GameObject& light = *m_pCaijinLightSpriBg->gameObject;
  light.SetActive(true);
  light.SetLocalPosition({tableEdge - m_pCaijinSpriBg->Width() / 2, kTopRowY - row * kRowHeight, 0});
  AlphaTween& blink = *light.Get<AlphaTween>();
  blink.style = TweenStyle::PingPong;
  blink.from = kLightAlpha;
  blink.PlayForward();
  // Goes through the button's handler, so its sound is played too.
  OnBtnCaiJin();
}
