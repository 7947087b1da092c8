// The controls of the four betting rounds.

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

constexpr int kWatchTimer = 1;
constexpr int kWatchAfterMs = 5000;  // for a player who can afford no chip
constexpr Vec3 kNoMoneyTipPlace = {0, 20, 0};
constexpr int kNoMoneyFontSize = 28;
constexpr Color kNoMoneyColor = Color::Rgb(0xfffc00);

}  // namespace

void DZPK_StickyPanel::BindBetControls() {
  const GameObject& panel = *gameObject;
  m_betWgt = panel.Find("WgtBet");
  m_pBtnLook = panel.Find<UIButton>("Container/BtnLook");
  for (size_t i = 0; i < m_pBtnChip.size(); ++i)
    m_pBtnChip[i] = panel.Find<UIButton>(fmt::format("WgtBet/WgtPointBet/Btn{}", i + 1));
  // In the order of the raise rounds, since `OpenRaiseRound` takes the round as the index.
  m_pBtnOk = {panel.Find<UIButton>("WgtBet/WgtFirstBet/PassBtn"), panel.Find<UIButton>("WgtBet/WgtSecondBet/PassBtn"),
              panel.Find<UIButton>("WgtBet/WgtThirdBet/GiveupBtn")};
  // These are found anew by `OfferRaise` as each round opens. Until then they are null, which
  // `Hide` accepts.
  m_pBtnBetTimes = {};
  m_pSpriBg = panel.Find<UISprite>("WgtBet/BgBet");
  m_pSpriBg1 = panel.Find<UISprite>("WgtBet/BgDesc");
  m_pSpriBetOneTip = panel.Find<UISprite>("WgtBet/BgDesc/Desc");
  m_pLableHasNoMoneyTip = panel.Find<UILabel>("WgtBet/NotEnoughMoneyTip");
}

// Each opening begins with this, so that controls of an earlier round don't remain beside its own.
// `m_betWgt` is left alone, as the openings turn it on themselves at the end.
void DZPK_StickyPanel::Clean() {
  for (const Ref<UIButton>& button : m_pBtnChip) Hide(button);
  for (const Ref<UIButton>& button : m_pBtnOk) Hide(button);
  for (const Ref<UIButton>& button : m_pBtnBetTimes) Hide(button);
  for (const Ref<UISprite>& sprite : {m_pSpriBg, m_pSpriBg1, m_pSpriBetOneTip}) Hide(sprite);
  Hide(m_pBtnLook);
}

// Opens the first round: the chips are offered, then those beyond the player's means are masked.
// If none is left, a tip takes the place of the usual text and a timer will watch the hand for the
// player.
void DZPK_StickyPanel::ShowBetOne() {
  dzpk::Controller().InitStickyPanel();
  Clean();
  m_iBetAllValue = 0;
  m_iType = TYPE_BET_ONE;
  OfferChips();
  for (const Ref<UISprite>& sprite : {m_pSpriBg, m_pSpriBg1, m_pSpriBetOneTip}) sprite->SetVisible(true);
  m_pBtnLook->SetVisible(true);
  if (FrushBtnChipState()) {
    m_pLableHasNoMoneyTip->SetVisible(false);
    // A timer from an earlier opening would otherwise still end this one.
    dzpk::Timers().DestroyTimer(kWatchTimer, {this, &DZPK_StickyPanel::OnBetTimer});
  } else {
    ShowNoMoneyTip();
  }
  // From here on the handlers accept input, as they do nothing while `m_betWgt` is inactive.
  m_betWgt->SetActive(true);
}

void DZPK_StickyPanel::OfferChips() {
  for (size_t i = 0; i < m_pBtnChip.size(); ++i) {
    const int value = dzpk::Table().m_iShowChips[i];
    // The button of a disabled value stays hidden, as `Clean` left it.
    if (!DZPK_GameTableItem::IsChipValueEnable(value)) continue;
    GameObject& chip = *m_pBtnChip[i]->gameObject;
    chip.SetActive(true);
    chip.Find<UISprite>("Foreground")->SetSpriteName(fmt::format("kxdz_chip_{}", value));
    // The handler gets the button's own object, because `OnBtnChip` recognises the chip by that
    // object's name.
    m_pBtnChip[i]->onClick.Set({this, [this, &chip] { OnBtnChip(chip); }});
  }
}

void DZPK_StickyPanel::ShowNoMoneyTip() {
  UILabel& tip = *m_pLableHasNoMoneyTip;
  tip.SetText(dzpk::TextOf("has_no_money_tip"));
  tip.gameObject->SetLocalPosition(kNoMoneyTipPlace);
  tip.SetFontSize(kNoMoneyFontSize);
  tip.SetColor(kNoMoneyColor);
  tip.SetVisible(true);
  m_pSpriBetOneTip->SetVisible(false);
  // After 5 s `OnBetTimer` calls `OnBtnCancle`, just as if the player had pressed the look button.
  dzpk::Timers().CreateTimer(kWatchTimer, kWatchAfterMs, {this, &DZPK_StickyPanel::OnBetTimer});
}

bool DZPK_StickyPanel::FrushBtnChipState() {
  const DZPK_GameTableItem& table = dzpk::Table();
  // With a maximum of 100 and nothing bet yet, a chip of 50 stays open and one of 200 is masked.
  // Under the start limit the allowance is 0, which masks every chip of a positive value.
  const int allowance = dzpk::Me().CheckStartPlayLimit() ? 0 : table.m_iMaxBetOneValue - m_iBetAllValue;
  bool any = false;
  for (size_t i = 0; i < m_pBtnChip.size(); ++i) {
    const bool affordable = table.m_iShowChips[i] <= allowance;
    m_pBtnChip[i]->gameObject->Find("DisableMask")->SetActive(!affordable);
    m_pBtnChip[i]->SetInteractable(affordable);
    any |= affordable;
  }
  return any;
}

void DZPK_StickyPanel::OnBtnChip(GameObject& obj) {
  if (dzpk::Table().m_bWaitBetAnim) return;
  for (size_t i = 0; i < m_pBtnChip.size(); ++i) {
    if (m_pBtnChip[i]->Name() != obj.name || !m_pBtnChip[i]->IsInteractable()) continue;
    // `ShowBetOne` has set the sum to 0 and the bet is sent at once, so a chip of 50 sends 50.
    m_iBetAllValue += dzpk::Table().m_iShowChips[i];
    return OnBtnBetOneOk();
  }
}

// Closing the controls after sending, and checking them before, keeps it to one request for each
// opening.
void DZPK_StickyPanel::OnBtnBetOneOk() {
  if (!m_betWgt->ActiveSelf()) return;
  dzpk::Controller().SendBetPointOne(m_iBetAllValue);
  m_betWgt->SetActive(false);
}

void DZPK_StickyPanel::OnBtnCancle() {
  // Checked here too, since the timer or `AutoPlay` may call this after the player has bet; the
  // sound and the changes below must then not happen.
  if (!m_betWgt->ActiveSelf()) return;
  dzpk::PlayButtonSound();
  // Watching is sent as a first bet of 0.
  m_iBetAllValue = 0;
  OnBtnBetOneOk();
  m_pBtnLook->SetVisible(false);
  dzpk::Timers().DestroyTimer(kWatchTimer, {this, &DZPK_StickyPanel::OnBetTimer});
}

void DZPK_StickyPanel::OnBetTimer(uint32_t iTimerID) {
  if (iTimerID == kWatchTimer) OnBtnCancle();
}

// The number in a handler's name is the multiple it sends, not the round: `ThreeBtn` leads to
// `Choose(3)` and, in this round, to `SendBetPointTwo(3)`.
void DZPK_StickyPanel::ShowBetTwo() {
  OpenRaiseRound(TYPE_BET_TWO);
  OfferRaise(0, "WgtBet/WgtFirstBet/ThreeBtn", &DZPK_StickyPanel::OnBtnBetTimes3);
  OfferRaise(1, "WgtBet/WgtFirstBet/FourBtn", &DZPK_StickyPanel::OnBtnBetTimes4);
}

void DZPK_StickyPanel::ShowBetThree() {
  OpenRaiseRound(TYPE_BET_THREE);
  OfferRaise(0, "WgtBet/WgtSecondBet/TwoBtn", &DZPK_StickyPanel::OnBtnBetTimes2);
}

void DZPK_StickyPanel::ShowBetFour() {
  OpenRaiseRound(TYPE_BET_FOUR);
  OfferRaise(0, "WgtBet/WgtThirdBet/OneBtn", &DZPK_StickyPanel::OnBtnBetTimes1);
}

void DZPK_StickyPanel::OpenRaiseRound(EBetType round) {
  dzpk::Controller().InitStickyPanel();
  Clean();
  m_iType = round;
  m_pSpriBg->SetVisible(true);
  // `TYPE_BET_TWO` gives slot 0 and `TYPE_BET_FOUR` slot 2. `TYPE_BET_ONE` must not be passed, as
  // it would give -1.
  UIButton& decline = *m_pBtnOk[round - TYPE_BET_TWO];
  decline.SetVisible(true);
  decline.onClick.Set({this, &DZPK_StickyPanel::OnBtnBetPass});
  m_betWgt->SetActive(true);
}

void DZPK_StickyPanel::OfferRaise(int slot, const std::string& path, void (DZPK_StickyPanel::*handler)()) {
  // The button is also kept in `m_pBtnBetTimes`, so that the next `Clean` hides it. There are two
  // slots, 0 and 1.
  const Ref<UIButton> button = m_pBtnBetTimes[slot] = gameObject->Find<UIButton>(path);
  button->SetVisible(true);
  button->onClick.Set({this, handler});
  // The parent node holds this round's buttons, including the one that declines, and they can't be
  // seen unless it is active.
  button->gameObject->Parent()->SetActive(true);
}

// Takes the multiple of a raise, or 0 to decline. As in the first round, the controls are closed
// after the request, so a second press sends nothing.
void DZPK_StickyPanel::Choose(int times) {
  dzpk::Controller().InitStickyPanel();
  if (!m_betWgt->ActiveSelf()) return;
  OnBetTimes(times);
  m_betWgt->SetActive(false);
}

// The round opened last decides which request is sent; in the first round this sends none.
void DZPK_StickyPanel::OnBetTimes(int iTime) {
  DZPK_GameController& controller = dzpk::Controller();
  if (m_iType == TYPE_BET_TWO) controller.SendBetPointTwo(iTime);
  if (m_iType == TYPE_BET_THREE) controller.SendBetPointThree(iTime);
  if (m_iType == TYPE_BET_FOUR) controller.SendBetPointFour(iTime);
}

void DZPK_StickyPanel::AutoPlay(bool bNextFrame) {
  if (!bNextFrame) return OnPass();
  StartRoutine(PassNextFrame());
}

Routine DZPK_StickyPanel::PassNextFrame() {
  // `OnPass` looks at the round and the controls only after the wait, so it acts on what is open
  // by then.
  co_await Wait::NextFrame();
  OnPass();
}

void DZPK_StickyPanel::OnPass() {
  // The first round is declined by watching, the later ones by a multiple of 0. Both paths do
  // nothing once the controls are closed.
  if (m_iType == TYPE_BET_ONE) return OnBtnCancle();
  OnBtnBetPass();
}
