/*
 * Handles the clicks on the own seat's controls: the bet picker, chat, automatic fire, changing
 * the gun or exchanging power, and the arrow tip. OnClick sends each click on, and an open picker
 * gets it before the other controls do. In the picker a row passes its bet on through ChangeBet,
 * while OnChangeBet writes the new bet beside the gun. TryAutoFire and StopAutoFire keep isAuto,
 * the sprite and the gun's fire signal in step. Hiding often happens through a delayed call, so
 * code that shows something again has to cancel the call still waiting.
 */
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/Me.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/energy/ZQ_PowerExchangePanel.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/chat/ZQ_ChatPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr int kRowHeight = 56;
constexpr int kMostRowsShown = 6;
constexpr int kPickerWidth = 200;
// Also the time for which a closed picker stays active; OnClick tells that state from an open
// picker by the pending call.
constexpr double kPickerFadeSeconds = 0.3;
constexpr double kBetUpSeconds = 3;
constexpr double kArrowSeconds = 5;
constexpr int kLeastVipForAutoFire = 2;

void OpenPowerExchange() { ZQ_UIMediator::Instance()->PowerExchangePanel()->Display(); }

// Automatic fire takes a month card or a VIP level, except on the account's first day.
bool MayFireAutomatically(const ZQ_GamePlayerNode& player) {
  return Global::g_iMonthCardRemainDays >= 1 || Global::g_iRegisterDays <= 1 ||
         player.m_iVipLev >= kLeastVipForAutoFire;
}

bool UsesSkill(const ZQ_GamePlayerNode& player) {
  return player.bContainVIPSkillStatus() || player.bContainGunSkillStatus();
}

}  // namespace

void ZQ_PlaneInfoPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  hideWeizhiAni();  // what the controls open stands in the marker's place
  // While fading out the picker is still active, so ActiveSelf alone would swallow clicks for
  // another 0.3 seconds. The pending call shows that it is closing, and the click goes on to the
  // buttons below.
  const bool pickerFadesOut = IsPending(&ZQ_PlaneInfoPanel::HideGunBetSelectPanel);
  // With the picker open, a click on a different control goes no further than closing it, because
  // this returns before the buttons are compared.
  if (gunBetSelect->ActiveSelf() && !pickerFadesOut) return PressInPicker(go);
  if (go.Is(jiuJiBtn)) return HandleJiuJi();
  if (go.Is(change_bet_btn)) return PressChangeBet();
  if (go.Is(chat_btn)) return PressChat();
  if (go.Is(auto_btn)) return PressAutoFire();
  if (go.Is(changeGun_btn)) {
    // One button serves both kinds of room. The operate buttons fold in afterwards even when
    // ExchangePower or ChangeGun refused with a tip.
    globalParam()->IsPowerRoom() ? ExchangePower() : ChangeGun();
    return HideOperateButton();
  }
  // The range check has to come first, since the own slot is used as an index into m_weizhi.
  if (ZQ_GameTableItem::IsRoomSeat(OwnSlot()) && go.Is(m_weizhi[OwnSlot()])) PressOwnGun();
}

void ZQ_PlaneInfoPanel::PressInPicker(GameObject& go) {
  // Closes whatever was hit; the loop then looks for a row, and without one the bet stays as it
  // is.
  HideGunBetSelect();
  for (const GunBetItem& item : gunBetItems) {
    if (!go.Is(item.gunBetBg)) continue;
    ChangeBet(item.betValue);
    // Marks the chosen row at once instead of waiting for OnChangeBet. The rows are rewritten in
    // place, so the reference to the item stays valid.
    return SetGunBetText(room::Me().GetBetList(globalParam()->IsPowerRoom()), item.betValue);
  }
}

void ZQ_PlaneInfoPanel::PressChangeBet() {
  if (!Global::bCanChangeBet()) return;
  const ZQ_GamePlayerNode& me = room::Me();
  const bool inPowerRoom = globalParam()->IsPowerRoom();
  if (Global::IsCaiShenRoom() && Global::g_iHBRState != 0) return ShowRoomTip("当前处于特殊状态中，暂无法切换炮倍");
  // A highest bet equal to the match minimum leaves nothing to choose, so it is refused too: with
  // a minimum of 100, a highest bet of 100 gets the tip and 101 opens the picker.
  if (m_bIsInMatchRoom && int64_t{me.m_iCurMaxBetValue()} <= ZQ_MatchProfiles::GetMatchConf()->m_iMatchChangeBetMin) {
    return ShowRoomTip("只有使用最高倍炮才可以进行比赛哦！");
  }
  if (me.m_bSupport) return;
  if (inPowerRoom && tableItem()->m_iSpecialSceneStatus >= 1) {
    return ShowRoomTip("召唤模式不能切换倍率，发射子弹不消耗魔法石");
  }
  // A power room has its own bet list and its own current bet. PressInPicker asks for the list
  // with the same flag, so both work on the same rows.
  ShowGunBetSelect(me.GetBetList(inPowerRoom), inPowerRoom ? me.m_iPetBet : me.m_iCurBetValue);
}

void ZQ_PlaneInfoPanel::PressChat() {
  if (!Global::GetGameChatsvisible()) return ShowRoomTip("聊天功能关闭，请在设置中开启");
  PlayButtonSound();
  ZQ_UIMediator::Instance()->ChatPanel()->ShowPanel(true);
  ZQ_OperationPanel::FoldWarheadsIn();
  HideOperateButton();
}

void ZQ_PlaneInfoPanel::PressAutoFire() {
  if (isAuto) return HandleClickGun();
  HideOperateButton();
  TryAutoFire();
  // TryAutoFire may have refused, so the effect follows isAuto instead of being switched on
  // outright.
  UpdateAutoGunText(isAuto);
}

// Asks for the right to fire automatically, then for money, then for match shots. A refusal opens
// a panel or gives a tip and returns before anything has changed; only after the last check are
// the gun, the sprite and isAuto switched on together.
void ZQ_PlaneInfoPanel::TryAutoFire() {
  const ZQ_GamePlayerNode& me = room::Me();
  const ZQ_GameGlobalParam& room = *globalParam();
  if (!MayFireAutomatically(me)) {
    ZQ_AristocraticGiftPanel::GetInstance()->Display(Global::g_iMonthCardRemainDays, me.m_iInfullCount, {}, false);
    return;
  }
  if (me.getMoney() < 1) {
    if (room.IsPowerRoom()) return OpenPowerExchange();
    ZQ_UIMediator::Instance()->InfullPanel()->ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::PoChan, {});
    return;
  }
  // The two kinds of match count their remaining shots in separate fields, so each room type is
  // tested against its own counter.
  if ((room.m_bIsMatchRoom && me.m_iMatchLeftShotNum < 1) ||
      (room.m_bIsFreeMatchRoom && me.m_iFreeMatchLeftShotNum < 1)) {
    return ShowRoomTip("不在比赛状态，无法使用自动开炮");
  }
  Raise(ZQ_GunMediator::ATUO_FIRE, true);
  shootAuto_spr->SetVisible(true);
  isAuto = true;
}

void ZQ_PlaneInfoPanel::PressOwnGun() {
  if (room::Me().m_iWaitFireSkillShot != 0) HandleClickGun();
  // Hands the inactive button to OnClick, so that a click on the gun does what the button would do
  // in this kind of room.
  if (!changeGun_btn->ActiveSelf()) OnClick(*changeGun_btn);
}

// Sizes the picker to the number of bets, up to six rows; further ones are reached by scrolling.
// Three bets give a rise of 112, a background 223 high, a clip region 174 high centred at 56, and
// a grid starting at 117. Nine bets are treated as six rows: 280, 391, 342 centred at 140, and
// 285.
void ZQ_PlaneInfoPanel::ShowGunBetSelect(const std::vector<int>& gunBets, int showBet) {
  REPLACEABLE(this, gunBets, showBet);
  const int count = gunBets.size();
  // The difference is negative when an earlier list was longer; CreateGunBetItem then makes
  // nothing.
  CreateGunBetItem(count - std::ssize(gunBetItems));
  // Surplus rows are hidden and kept for a later, longer list, so gunBetItems never shrinks here.
  for (int i = 0; i < std::ssize(gunBetItems); ++i) gunBetItems[i].gunBetBg->SetVisible(i < count);
  SetGunBetText(gunBets, showBet);

  const int rows = std::min(count, kMostRowsShown);
  const int rise = kRowHeight * (rows - 1);
  gunBetBg->SetHeight(kRowHeight * rows + 55);
  gunBetView->clipRegion = Vec4(0, rise / 2, kPickerWidth, kRowHeight * rows + 6);
  gunBetGrid->gameObject->SetLocalPosition({0, rise + 5, 0});
  gunBetGrid->Reposition();

  gunBetSelect->SetActive(true);
  // The list may be shorter than when it was last scrolled.
  gunBetView->gameObject->Get<UIScrollView>()->RestrictWithinBounds(true);
  // A picker reopened within 0.3 seconds of closing still has its hide waiting. Left alone, it
  // would switch the open picker off.
  CancelLater(&ZQ_PlaneInfoPanel::HideGunBetSelectPanel);
  m_gunBetTweenAlpha->PlayForward();
  m_gunBetTweenScale->PlayForward();
}

void ZQ_PlaneInfoPanel::CreateGunBetItem(int num) {
  REPLACEABLE(this, num);
  for (int i = 0; i < num; ++i) {
    const Ref<GameObject> row = Clone(*gunBetItemObj, gunBetGrid->gameObject);
    // The sprite is kept because PressInPicker compares the clicked object with it to find the
    // row.
    gunBetItems.push_back({.gunBetBg = row->Get<UISprite>(), .betValueLab = row->Find<UILabel>("betValueLab")});
    // The number is taken after the row was added, so names start at gunBetItem1.
    row->name = fmt::format("gunBetItem{}", gunBetItems.size());
    row->SetActive(true);
    AddClick(row);
  }
}

void ZQ_PlaneInfoPanel::SetGunBetText(const std::vector<int>& gunBets, int showBet) {
  REPLACEABLE(this, gunBets, showBet);
  // The label shows the bet times this factor, while item.betValue keeps the plain bet for the
  // request. With a factor of 10, a bet of 50 reads 500 and is still sent as 50.
  const int64_t factor = CurrencyFactor();
  // A bet may have been unlocked since the rows were made.
  for (size_t i = 0; i < std::min(gunBets.size(), gunBetItems.size()); ++i) {
    GunBetItem& item = gunBetItems[i];
    const bool chosen = gunBets[i] == showBet;
    item.betValue = gunBets[i];
    item.gunBetBg->SetSpriteName(chosen ? "ptxz_btn_xz" : "ptxz_btn_wxz");
    item.betValueLab->SetText(fmt::format("{}{}[-]", chosen ? "[A42B1B]" : "[1632c0]", factor * gunBets[i]));
  }
}

// Only starts the fade; the object is switched off by the delayed call, since doing it here would
// cut the tweens short.
void ZQ_PlaneInfoPanel::HideGunBetSelect() {
  REPLACEABLE(this);
  m_gunBetTweenAlpha->PlayReverse();
  m_gunBetTweenScale->PlayReverse();
  Later(&ZQ_PlaneInfoPanel::HideGunBetSelectPanel, kPickerFadeSeconds);
}

void ZQ_PlaneInfoPanel::HideGunBetSelectPanel() {
  REPLACEABLE(this);
  gunBetSelect->SetActive(false);
}

void ZQ_PlaneInfoPanel::ChangeBet(uint32_t uMultiplyPower) {
  REPLACEABLE(this, uMultiplyPower);
  room::Me().ChangeBetReq(uMultiplyPower);
}

// Shows a changed bet at any seat whose bet background is visible. The sound and the lock concern
// the own seat alone, so the method ends early for the others.
void ZQ_PlaneInfoPanel::OnChangeBet(int iBet, int iDisplayPos) {
  REPLACEABLE(this, iBet, iDisplayPos);
  if (!ZQ_GameTableItem::IsRoomSeat(iDisplayPos) || !IsShown(*m_betBgs[iDisplayPos])) return;
  m_betLabs[iDisplayPos]->SetText(AsShown(iBet));
  m_betEffs[iDisplayPos]->Replay();
  if (iDisplayPos != OwnSlot()) return;
  PlaySound("change_bet_M");
  ShowBetLock();
}

void ZQ_PlaneInfoPanel::ShowBetLock() {
  // The lock appears when the bet in use is above the highest one allowed: 200 against a highest
  // of 100 is locked, 100 against 100 is not.
  const bool locked = room::Me().m_iCurBetValue > int64_t{room::Me().m_iCurMaxBetValue()};
  lock_spr->SetVisible(locked);
  if (!locked) return;
  const auto& sides = Global::IsEnergyRoom() ? m_vLockSprParty : m_vLockSpr;
  // In a double-sided room the result of IsRightSlot serves as the index, so entry 0 must hold the
  // left place and entry 1 the right one. Elsewhere the lock stands at the own gun's x.
  lock_spr->gameObject->SetLocalPosition(Global::IsDoubleSideRoom() ? sides[ZQ_GameTableItem::IsRightSlot(OwnSlot())]
                                                                    : Vec3(OwnGunX(), -284, 0));
}

void ZQ_PlaneInfoPanel::OnFastMatchBetUp() {
  REPLACEABLE(this);
  if (!m_fastMatchBetUp_eff) return;
  m_fastMatchBetUp_eff->SetActive(true);
  Reschedule(&ZQ_PlaneInfoPanel::HideFastMatchBetUpEff, kBetUpSeconds);
}

void ZQ_PlaneInfoPanel::HideFastMatchBetUpEff() {
  REPLACEABLE(this);
  // Drops a hide that is still waiting, so this can also be called before the three seconds are
  // over.
  CancelLater(&ZQ_PlaneInfoPanel::HideFastMatchBetUpEff);
  if (m_fastMatchBetUp_eff) m_fastMatchBetUp_eff->SetActive(false);
}

// A click on the gun folds the operate buttons in if they are out and does nothing else. Otherwise
// it ends automatic fire and brings the buttons out.
void ZQ_PlaneInfoPanel::HandleClickGun() {
  REPLACEABLE(this);
  if (operate_button_obj->ActiveSelf()) return HideOperateButton();
  StopAutoFire();
  Raise(ZQ_GunMediator::CANCEL_3D_FIRE, {});
  const int slot = SlotOf(room::OwnSeat());
  // Chat or the broke sign at the own seat keeps the buttons in. Firing has already been stopped
  // by then, so the click still has that effect.
  if (ZQ_GameTableItem::IsRoomSeat(slot) && (IsShown(*m_chatSpr[slot]) || m_pochan[slot]->ActiveSelf())) return;
  ZQ_OperationPanel::FoldWarheadsIn();
  m_buttonShowTween->Replay();
}

// Undoes what TryAutoFire switched on. HandleClickGun calls it without asking isAuto, so it must
// also work when no automatic fire is running.
void ZQ_PlaneInfoPanel::StopAutoFire() {
  REPLACEABLE(this);
  shootAuto_spr->SetVisible(false);
  isAuto = false;
  UpdateAutoGunText(false);
  Raise(ZQ_GunMediator::ATUO_FIRE, false);
}

// The parameter hides the member of the same name; the effect follows what the caller passes.
void ZQ_PlaneInfoPanel::UpdateAutoGunText(bool isAuto) {
  REPLACEABLE(this, isAuto);
  if (eff_useShootAuto) eff_useShootAuto->SetActive(isAuto);
}

void ZQ_PlaneInfoPanel::ChangeGun() {
  REPLACEABLE(this);
  if (UsesSkill(room::Me())) return ShowRoomTip("技能使用中，请稍后切换炮台！");
  ZQ_OperationPanel::FoldWarheadsIn();
  ZQ_GunSystemPanel::GetInstance()->ShowPanel();
}

void ZQ_PlaneInfoPanel::ExchangePower() {
  REPLACEABLE(this);
  const ZQ_GamePlayerNode& me = room::Me();
  // Automatic fire blocks the exchange only while shots are still out, and the same holds for the
  // skills below. With m_iCurExistsShot at 0 the exchange opens in either case.
  if (me.m_bAutoFire && me.m_iCurExistsShot > 0) return ShowRoomTip("请先关闭自动开炮，再兑换魔法石！");
  const bool busy = UsesSkill(me) || me.bContainLockFishStatus();
  if (busy && me.m_iCurExistsShot > 0) return ShowRoomTip("技能使用中，请稍后兑换魔法石！");
  OpenPowerExchange();
}

void ZQ_PlaneInfoPanel::ShowCrgeGemPanel() {
  REPLACEABLE(this);
  ZQ_OperationPanel::FoldWarheadsIn();
  ZQ_UIMediator::Instance()->InfullPanel()->ShowRedGemCrgeNew(ZQ_InfullPanel::GemCrgeType::UnlockBet,
                                                              {this, [] { room::Me().ChangeSelfBetShow(); }});
}

void ZQ_PlaneInfoPanel::HideOperateButton() {
  REPLACEABLE(this);
  // Many callers come here without knowing whether the buttons are out. Without this return, such
  // a call would use up the one showing of the arrow tip.
  if (!operate_button_obj->ActiveSelf()) return;
  operate_button_obj->SetActive(false);
  ShowArrowTip();
}

void ZQ_PlaneInfoPanel::ShowArrowTip() {
  REPLACEABLE(this);
  // The exchange sets the flag and tests its old value in one step, so the tip appears once for as
  // long as the flag stays set. OnPress reads the same flag.
  if (std::exchange(m_bAlreadyShowArrowTip, true)) return;
  hideWeizhiAni();
  PositionTween& bob = *arrow_spr->gameObject->Get<PositionTween>();
  bob.from = Vec3(OwnGunX(), -150, 0);
  // The arrow moves between y -150 and y -195 above the own gun.
  bob.to = bob.from - Vec3(0, 45, 0);
  if (globalParam()->IsPowerRoom()) arrow_spr->gameObject->Find<UILabel>("Label")->SetText("点击炮台可兑换");
  arrow_spr->gameObject->SetLocalPosition(bob.from);
  arrow_spr->SetVisible(true);
  Later(&ZQ_PlaneInfoPanel::HideArrowSpr, kArrowSeconds);
}

void ZQ_PlaneInfoPanel::HideArrowSpr() {
  REPLACEABLE(this);
  CancelLater(&ZQ_PlaneInfoPanel::HideArrowSpr);
  arrow_spr->SetVisible(false);
}
