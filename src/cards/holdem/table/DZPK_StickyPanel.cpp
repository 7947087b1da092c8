// The marks at the seats, and the effects.

#include "cards/holdem/table/DZPK_StickyPanel.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_AniCardType.h"
#include "cards/holdem/table/Motions.h"
#include "engine/motion/TweenGroup.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

using Def = DZPK_ComDef;
using Judge = DZPK_JudgeCardController;

constexpr int kDemandMs = 2500;
constexpr int kDemandFontSize = 18;
constexpr Color kPassColor = Color::Rgb(0x56d7ff);
constexpr Color kBetColor = Color::Rgb(0xfff949);

constexpr Vec2 kTypeTipOffset = {0, 136};
constexpr int kTypeTipWidth = 136;
constexpr int kTypeTipFontSize = 23;
constexpr Color kTypeTipColor = Color::Rgb(0xfffffe);

constexpr Vec2 kJackpotOffset = {0, 40};
constexpr float kJackpotFlashAlpha = 0.8f;
constexpr float kJackpotFlashSeconds = 1;
constexpr Vec3 kLongNamePlace = {10, -39.5f, 0};
constexpr Vec3 kShortNamePlace = {15, -39.5f, 0};

// Ignores a mark that the template lacks. A mark that is being hidden keeps its place.
void ShowAt(GameObject* mark, bool visible, Vec2 place) {
  if (!mark) return;
  mark->SetActive(visible);
  if (visible) mark->SetLocalPosition({place, 0});
}

void ShowAt(Component* mark, bool visible, Vec2 place) { ShowAt(mark ? mark->gameObject : nullptr, visible, place); }

}  // namespace

// Accepts null, so callers can pass widgets that were not found or not bound yet.
void DZPK_StickyPanel::Hide(Component* widget) {
  if (widget) widget->SetVisible(false);
}

// The listener goes on `m_pBtnLook`, which `OnInit` binds, so that order must stay.
void DZPK_StickyPanel::GameInit() {
  m_iBetAllValue = 0;
  m_iType = TYPE_BET_ONE;
  OnInit();
  AddEventListener();
}

void DZPK_StickyPanel::OnInit() {
  SetVisible(true);
  for (int pos = 0; pos < dzpk::kSeats; ++pos) BindMarks(pos);
  BindBetControls();
  m_startAnimLayer = gameObject->Find("WgtMoveAnim");
  m_effectLayer = gameObject->Find("EffectAnimArea");
  m_cardTypeeffect = gameObject->Find("EffectAnimArea/CardTypeEffect");
  m_fireworkeffect = gameObject->Find("EffectAnimArea/FireworkEffect");
}

// This handler is set once and serves every hand; `Clean` merely hides the button.
void DZPK_StickyPanel::AddEventListener() { m_pBtnLook->onClick.Set({this, &DZPK_StickyPanel::OnBtnCancle}); }

void DZPK_StickyPanel::BindMarks(int pos) {
  const GameObject& panel = *gameObject;
  // Seats count from 0 but the widgets from 1, so seat 0 has `ImgReady1`.
  const std::string n = std::to_string(pos + 1);
  m_pSpriOffLineTips[pos] = panel.Find<UISprite>("ImgOfflineTips" + n);
  m_pSpriLookTip[pos] = panel.Find<UISprite>("ImgLook" + n);
  m_pSpriReadyOk[pos] = panel.Find<UISprite>("ImgReady" + n);
  m_pSprCardTypeBk[pos] = panel.Find<UISprite>("CardTypeObj" + n + "/ImgTypeBg");
  m_pLableCardType[pos] = panel.Find<UILabel>("CardTypeObj" + n + "/LabType");
  m_pCaiJinTip[pos] = panel.Find("CaijinObj" + n);
  m_pLableDemandType[pos] = panel.Find<UILabel>("LabDemandType" + n);
  m_pNodeSpeak[pos] = panel.Find("Speak" + n);
  m_pLableWinMoney[pos] = {panel.Find<UILabel>("LabWinMoney" + n), panel.Find<UILabel>("LabLoseMoney" + n)};
  // `ShowPlayerWinMoney` doesn't place its labels as the other marks are placed when shown, so
  // they get their place here.
  for (const Ref<UILabel>& label : m_pLableWinMoney[pos]) {
    if (label) label->gameObject->SetLocalPosition({Def::g_ptReadyOK[pos], 0});
  }
}

void DZPK_StickyPanel::FrushPlayerState(int iTablePos, int iStatus) {
  if (iTablePos < 0) return;
  const Ref<UISprite> offline = m_pSpriOffLineTips.at(iTablePos);
  // An offline mark stays until `ShowOffLineTips` or one of the cleaning methods takes it away.
  if (offline && offline->gameObject->ActiveSelf()) return;
  // Clearing first means that a status other than the two below leaves the seat without a mark.
  CleanPlayerTips(iTablePos);
  ShowLookStateTips(iTablePos, iStatus == dzpk::PS_LOOK);
  ShowReadyTips(iTablePos, iStatus == dzpk::PS_WAIT_START);
}

// Leaves the demand and the money won or lost, which `CleanAll` clears as well. The type 0 does
// for hiding: `ShowHeadCardTypeTip` checks the type only when showing, and `ShowCardsTips` turns
// away only negative ones.
void DZPK_StickyPanel::CleanPlayerTips(int iTablePos) {
  ShowOffLineTips(iTablePos, false);
  ShowLookStateTips(iTablePos, false);
  ShowReadyTips(iTablePos, false);
  ShowHeadCardTypeTip(iTablePos, false, 0);
  ShowCardsTips(iTablePos, false, 0);
}

void DZPK_StickyPanel::CleanAll(int iTablePos) {
  CleanPlayerTips(iTablePos);
  // This also cancels the demand's timer, so that timer will no longer show the seat's name again.
  ShowDemandType(iTablePos, false, 0, 0);
  ShowPlayerWinMoney(iTablePos, false, 0);
}

void DZPK_StickyPanel::ShowReadyTips(int iTablePos, bool bVisible) {
  if (iTablePos >= 0) ShowAt(m_pSpriReadyOk.at(iTablePos), bVisible, Def::g_ptReadyOK.at(iTablePos));
}

void DZPK_StickyPanel::ShowLookStateTips(int iTablePos, bool bVisible) {
  if (iTablePos >= 0) ShowAt(m_pSpriLookTip.at(iTablePos), bVisible, Def::g_ptSpriteLook.at(iTablePos));
}

void DZPK_StickyPanel::ShowOffLineTips(int iTablePos, bool bVisible) {
  if (iTablePos >= 0) ShowAt(m_pSpriOffLineTips.at(iTablePos), bVisible, Def::g_ptPointInfo.at(iTablePos));
}

// The old demand and its timer go first, so a new demand gets its full 2.5 s, and hiding needs
// nothing more.
void DZPK_StickyPanel::ShowDemandType(int iTablePos, bool bVisible, int iType, int iPoint) {
  if (iTablePos < 0) return;
  HideDemand(iTablePos);
  if (!bVisible) return;

  const Ref<UILabel> label = m_pLableDemandType[iTablePos];
  if (label && iType >= kBets && iType <= kGivesUp) {
    const std::string key = fmt::format("demand_type_{}", iType);
    ShowAt(label, true, Def::g_ptSpriteDemandType[iTablePos]);
    // Only the text of a bet is given the points; for the other types `iPoint` has no effect.
    label->SetText(iType == kBets ? dzpk::TextOf(key, iPoint) : dzpk::TextOf(key));
    label->SetFontSize(kDemandFontSize);
    label->SetColor(iType == kPasses ? kPassColor : kBetColor);
  }
  // The timer's number is the seat plus 1, which `OnTimer` turns back. It is started even when no
  // label was shown, so the name is shown again in that case too.
  dzpk::Timers().RestartTimer(iTablePos + 1, kDemandMs, {this, &DZPK_StickyPanel::OnTimer});
}

// Called by `OnTimer` as well, which makes each demand timer end after one tick.
void DZPK_StickyPanel::HideDemand(int pos) {
  dzpk::Timers().DestroyTimer(pos + 1, {this, &DZPK_StickyPanel::OnTimer});
  Hide(m_pLableDemandType.at(pos));
  Hide(m_pSpriteClueBK[pos]);
  Hide(m_pSpriteDemandType[pos]);
  Hide(m_pLableTypePoint[pos]);
}

void DZPK_StickyPanel::OnTimer(uint32_t iTimerID) {
  // Timer 1 is seat 0, and timer `kSeats` the last seat. Other numbers would lead outside the
  // arrays.
  if (iTimerID < 1 || iTimerID > dzpk::kSeats) return;
  const int pos = iTimerID - 1;
  HideDemand(pos);
  dzpk::Controller().ShowUserNickName(pos, true);
}

void DZPK_StickyPanel::ShowCardsTips(int iTablePos, bool bVisible, int iCardsType) {
  // A negative type is refused even for hiding, so a caller that hides the mark must pass 0 or
  // more.
  if (iTablePos < 0 || iCardsType < 0) return;
  const Ref<UISprite> background = m_pSprCardTypeBk.at(iTablePos);
  const Ref<UILabel> label = m_pLableCardType[iTablePos];
  if (!background || !label) return;
  // The parent is the `CardTypeObj` node that holds both background and label, so they move
  // together. It lies 136 above the seat's look mark.
  ShowAt(background->gameObject->Parent(), bVisible, Def::g_ptSpriteLook[iTablePos] + kTypeTipOffset);
  background->SetVisible(bVisible);
  label->SetVisible(bVisible);
  if (!bVisible) return;
  label->SetText(dzpk::TextOf(fmt::format("card_type_{}", iCardsType)));
  label->SetWidth(kTypeTipWidth);
  label->SetFontSize(kTypeTipFontSize);
  label->SetColor(kTypeTipColor);
}

void DZPK_StickyPanel::ShowHeadCardTypeTip(int iTablePos, bool bVisible, int iCardType) {
  // A hand too low for the pay table leaves the mark as it is. Hiding works with any type.
  if (iTablePos < 0 || (bVisible && iCardType < Judge::TYPE_THREE_CARDS)) return;
  const Ref<GameObject> mark = m_pCaiJinTip.at(iTablePos);
  ShowAt(mark, bVisible, Def::g_ptSpriteDemandType[iTablePos] + kJackpotOffset);
  if (!mark || !bVisible) return;
  dzpk::FadeOut(*mark->Find("ImgCaijinBg"), kJackpotFlashSeconds, 0, kJackpotFlashAlpha);
  const Ref<UISprite> name = mark->Find<UISprite>("ImgCardType");
  if (!name) return;
  name->SetSpriteName(fmt::format("kxdz_head_caijin_{}", iCardType));
  // Types from `TYPE_SAME_SEQUENCE_CARDS` up have their name 5 further to the left.
  name->gameObject->SetLocalPosition(iCardType >= Judge::TYPE_SAME_SEQUENCE_CARDS ? kLongNamePlace : kShortNamePlace);
}

// Both labels are hidden first, so a win never stands beside an earlier loss. The sign picks the
// label and is always written: 50 gives "+50", -30 gives "-30", and 0 counts as won and gives
// "+0".
void DZPK_StickyPanel::ShowPlayerWinMoney(int iTablePos, bool bVisible, int iMoney) {
  if (iTablePos < 0) return;
  const auto& [won, lost] = m_pLableWinMoney.at(iTablePos);
  Hide(won);
  Hide(lost);
  const Ref<UILabel> label = iMoney >= 0 ? won : lost;
  if (!bVisible || !label) return;
  label->SetVisible(true);
  label->SetText(fmt::format("{:+}", iMoney));
}

void DZPK_StickyPanel::CleanPlayerWinMoney() {
  for (int pos = 0; pos < dzpk::kSeats; ++pos) ShowPlayerWinMoney(pos, false, 0);
}

void DZPK_StickyPanel::ShowPlayerSpeak(int iTablePos, bool bVisible, const std::string& szTxt) {
  if (iTablePos < 0 || !m_pNodeSpeak.at(iTablePos)) return;
  m_pNodeSpeak[iTablePos]->SetActive(bVisible);
  if (bVisible) m_pNodeSpeak[iTablePos]->Get<TweenGroup>()->Play();
}

// Null as long as the effect layer isn't bound, so callers have to check.
Ref<DZPK_AniCardType> DZPK_StickyPanel::GetCardTypeAnimCom() const {
  return m_effectLayer ? m_effectLayer->Get<DZPK_AniCardType>() : nullptr;
}

// The two effects share one layer, and this and `SetYinhEffectVisible` each turn one on and the
// other off. With `false` the layer itself is turned off, so the other effect, though set active,
// stays unseen beneath it.
void DZPK_StickyPanel::SetCardTypeEffectVisible(bool bVisible) {
  m_effectLayer->SetActive(bVisible);
  m_cardTypeeffect->SetActive(bVisible);
  m_fireworkeffect->SetActive(!bVisible);
}

void DZPK_StickyPanel::SetYinhEffectVisible(bool bVisible) {
  m_effectLayer->SetActive(bVisible);
  m_fireworkeffect->SetActive(bVisible);
  m_cardTypeeffect->SetActive(!bVisible);
}

// Win and defeat exclude each other: `false` shows the defeat picture. `PlayYinhLoseAnim` is the
// mirror image.
void DZPK_StickyPanel::PlayYinhWinAnim(bool bPlay) {
  GameObject& win = *m_fireworkeffect->Find("YinhWin");
  win.SetActive(bPlay);
  m_fireworkeffect->Find("YinhDefeat")->SetActive(!bPlay);
  // The tweens are restarted only once the object has been activated, so each showing begins at
  // their start.
  dzpk::Replay<PositionTween>(win);
  dzpk::Replay<AlphaTween>(win);
}

void DZPK_StickyPanel::PlayYinhLoseAnim(bool bPlay) {
  m_fireworkeffect->Find("YinhDefeat")->SetActive(bPlay);
  m_fireworkeffect->Find("YinhWin")->SetActive(!bPlay);
  // The defeat picture has two parts, and each fades on its own.
  dzpk::Replay<AlphaTween>(*m_fireworkeffect->Find("YinhDefeat/YinhDefeat_1"));
  dzpk::Replay<AlphaTween>(*m_fireworkeffect->Find("YinhDefeat/YinhDefeat_2"));
}
