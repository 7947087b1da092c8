/*
 * Decides what a click on a prop does, and buys what is missing. The seat judges a use first: a
 * usable prop is requested from the server, while one that isn't held goes to HandleBuyProp, which
 * buys at once or asks, and ConfirmBuyProp then acts for the slot in m_iLastPropClick. The rest is
 * automatic use: the clock's step calls AutoUseProp, which clicks the button for the player, and
 * SetUseEffById takes the server's verdict and may begin or end it.
 */
#include "data/profiles/ZQ_ShopProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/host/Preferences.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/BarHandling.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "room/shows/ClearOfShows.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace operation_bar;

namespace {

constexpr int kLockCard = Props::m_sc_iLockFishCardID;
constexpr int kFreezeCard = Props::m_sc_iLockScreenCardID;
constexpr int kNukeCard = Props::m_sc_iNukeCardID;
// The index is the slot, which works because kLock, kFreeze and kGourd are 0, 1 and 2.
constexpr std::array<int, 3> kRegularProps{kLockCard, kFreezeCard, Props::m_sc_iGourdID};  // by slot

constexpr int64_t kMostGoldForArtifacts = 999'999'999;
constexpr uint32_t kLeastBetForBuying = 30;
constexpr int64_t kMsUntilGunIsIdle = 3000;

// What the seat answers to a use, and to a purchase.
enum UseVerdict { kUsable, kNoneHeld, kRefused, kRefusedSilently, kVipTooLow };
// Both enums are compared with the plain numbers that the Judge methods return, so the order of
// the names carries the meaning: 1 is kNoneHeld for a use but kTooFewGems for a purchase.
enum BuyVerdict { kAffordable, kTooFewGems, kBadMoment };

int PriceOf(int propId) {
  const auto goods = ZQ_ShopProfiles::GetSysBuyAttri(propId);
  return goods ? goods->m_iBuyPrice : 0;
}

std::string NameOf(int propId) {
  const auto prop = Props::GetPropDes(propId);
  return prop ? prop->GetPropName() : "";
}

}  // namespace

void ZQ_OperationPanel::UpdatePropNum() {
  REPLACEABLE(this);
  for (const int slot : {kLock, kFreeze, kGourd}) {
    const int prop = m_PropID[slot] = GetPropID(slot, true);
    const int count = room::Me().GetPropNum(prop);
    const bool cooling = m_arrPropCdTime[slot] > 0;
    // With two cards the label reads 2 and no price shows. With none the price shows, unless the
    // slot is cooling down, when the mask takes its place. If there are cards, the mask stays as
    // StepCoolDown has set it.
    m_PropNumLabs[slot]->SetVisible(count > 0);
    m_PropPriceSprs[slot]->SetVisible(count <= 0 && !cooling);
    count > 0 ? ShowCount(slot, count) : m_PropMaskSprs[slot]->SetVisible(cooling);

    const int price = PriceOf(prop);
    // A price is written when it differs from the last one, which starts at 0, and no longer once
    // setPropPrice is true.
    if (!setPropPrice && std::exchange(propPriseArray[slot], price) != price) m_PropPriceLabs[slot]->SetText(price);
  }
}

int ZQ_OperationPanel::GetPropID(int iIndex, bool bIsBinding) const {
  REPLACEABLE(this, iIndex, bIsBinding);
  return iIndex >= kLock && iIndex <= kGourd ? kRegularProps[iIndex] : -1;
}

bool ZQ_OperationPanel::IsArtifactProp(int iPropID) const {
  REPLACEABLE(this, iPropID);
  return IsOneOf(iPropID, {kNukeCard, Props::m_sc_iLuckyPotionID, Props::m_sc_iBronzeGunBase, Props::m_sc_iSliveGunBase,
                           Props::m_sc_iGoldGunBase, Props::m_sc_iWhiteGoldGunBase});
}

// Like the next method, it shows a tip with the reason when it refuses.
bool ZQ_OperationPanel::RefusesArtifact(int propId) const {
  if (room::Me().getMoney() <= kMostGoldForArtifacts || !IsArtifactProp(propId)) return false;
  ShowRoomTip("当前金币过多，无法使用神器");
  return true;
}

bool ZQ_OperationPanel::RefusesInRoomTask() const {
  if (tableItem()->m_iErLangTaskState < 1) return false;
  ShowRoomTip("房间任务中无法使用该道具");
  return true;
}

void ZQ_OperationPanel::HandleOperationProp(int iPropId) {
  REPLACEABLE(this, iPropId);
  if (RefusesArtifact(iPropId)) return;
  ZQ_GamePlayerNode& me = room::Me();
  std::string content;
  const int verdict = me.JudgeUseProp(iPropId, content);
  // This comes before the count, so a player whose level is too low gets the offer even without a
  // nuke in hand.
  if (verdict == kVipTooLow)
    return OfferVip("[ffff00]VIP3[ffffff]解锁核弹功能。", ZQ_GameGlobalParam::g_iNBombNeedVipLev);
  // A missing nuke ends here and never reaches HandleBuyProp below.
  if (iPropId == kNukeCard && me.GetPropNum(kNukeCard) < 1) return ShowRoomTip("道具数量不足");
  if (IsOneOf(iPropId, {kFreezeCard, Props::m_sc_iGourdID, kNukeCard}) && RefusesInRoomTask()) return;

  switch (verdict) {
    case kUsable:
      iPropId == kNukeCard ? ZQ_UIMediator::Instance()->SelectPanel()->Display() : me.UsePropReq(iPropId, 0);
      break;
    case kNoneHeld:
      HandleBuyProp(iPropId);
      break;
    case kRefused:
      // Otherwise a later step would click the slot again and repeat the tip.
      StopAuto(m_iLastPropClick);
      ShowRoomTip(content);
      break;
    // Automatic use stays on here, so a later step tries again.
    case kRefusedSilently:
      return;
  }
  PlayButtonSound();
}

void ZQ_OperationPanel::HandleUseLuckyPotion() {
  REPLACEABLE(this);
  if (RefusesArtifact(Props::m_sc_iLuckyPotionID)) return;
  std::string content;
  if (room::Me().JudgeUseLuckyPotion(content) != kUsable) {
    HandleNuclearPartExtend(false);
    return ShowRoomTip(content);
  }
  room::Me().UsePropReq(Props::m_sc_iLuckyPotionID, 0);
  PlayButtonSound();
}

void ZQ_OperationPanel::HandleBuyProp(int iPropId) {
  REPLACEABLE(this, iPropId);
  if (LacksBet(room::Me(), kLeastBetForBuying)) {
    StopAuto(m_iLastPropClick);
    return ShowRoomTip(fmt::format("解锁{}倍炮后才能购买道具！", kLeastBetForBuying * Global::CLIENT_BET));
  }
  std::string content;
  const int verdict = room::Me().JudgeBuyProp(iPropId, content);
  // A purchase that needs no question goes ahead before the next line, which ends the slot's
  // automatic use. Without that line a question, the offer of gems or a refusal could come back
  // with later steps.
  if (verdict == kAffordable && !IsShowBuyTip(iPropId)) return ConfirmBuyProp();
  SetUseEffById(iPropId, false);
  switch (verdict) {
    case kAffordable:
      return AskToPay(fmt::format("是否花费{}个钻石\n购买{}", PriceOf(iPropId), NameOf(iPropId)));
    case kTooFewGems:
      return OfferGems();
    case kBadMoment:
      return ShowRoomTip(content);
  }
}

bool ZQ_OperationPanel::IsShowBuyTip(int iPropType) const {
  REPLACEABLE(this, iPropType);
  for (const int slot : {kLock, kFreeze, kGourd}) {
    if (iPropType == kRegularProps[slot]) return m_bShowBuyPropTip[slot];
  }
  for (const int slot : {kViolent, kClone}) {
    if (iPropType != (slot == kViolent ? getViolentId() : getAvatarId())) continue;
    // The cards' numbers are taken to lie in pairs: for the clone, 4 - 3 adds 1, so its card must
    // follow the violent one in all three kinds used below.
    const auto lacks = [&](int violentCard) { return room::Me().GetPropNum(violentCard + slot - kViolent) < 1; };
    // A card in hand needs no question. In the free game and for a free skill its lack raises one
    // in any case; otherwise the player's saved choice can silence it.
    if (isInFreeGame) return lacks(Props::m_sc_iFreeViolentCard);
    if (IfFreeSkillType(iPropType)) return lacks(Props::m_sc_iNewPlayerViolentCard);
    return lacks(Props::m_sc_iViolentCard) && m_bShowBuyPropTip[slot];
  }
  if (IsOneOf(iPropType, {SKILL_LIGHT, SKILL_LASER})) {
    return room::Me().m_iCurSpecialGunSP < room::Me().m_iSpecialGunMaxSp;  // full power pays for it
  }
  return !IsOneOf(iPropType, {SKILL_STORM, kNukeCard});
}

// Automatic use goes on clicking while the question is up, so each answer returns to the slot that asked.
void ZQ_OperationPanel::AskToPay(const std::string& question) {
  const auto answer = [this](void (ZQ_OperationPanel::*method)()) {
    // If the lock asks and the clone's automatic use clicks meanwhile, m_iLastPropClick goes from
    // 0 to 4. The captured 0 makes the answer count for the lock again.
    return MessageCallBack(this, [this, method, slot = m_iLastPropClick] {
      m_iLastPropClick = slot;
      (this->*method)();
    });
  };
  ZQ_AlertPanel::GetInstance()->Display(question, "", answer(&ZQ_OperationPanel::ConfirmBuyProp), true, {},
                                        kAlertSeconds, {}, m_iLastPropClick < kRegularSlots,
                                        answer(&ZQ_OperationPanel::OnSelectNoTipAgain), false, false);
}

void ZQ_OperationPanel::Offer(const std::string& text, const MessageCallBack& confirm) {
  ShowAlert(text, {.confirmed = confirm, .closable = true});
}

void ZQ_OperationPanel::OfferVip(const std::string& text, int level) {
  const int missing = ZQ_VipProfiles::GetCrgeNum(level) - room::Me().m_iInfullCount;
  Offer(fmt::format("{}\n再消耗{}点券即可升级VIP{}", text, missing, level), {this, &ZQ_OperationPanel::ShowVipPanel});
}

void ZQ_OperationPanel::OfferGems() { Offer("钻石数量不足，请前往补充", {this, &ZQ_OperationPanel::ShowCrgeGemPanel}); }

void ZQ_OperationPanel::ConfirmBuyProp() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  // Slots 0, 1, 2 and 5 buy their prop and leave without the sound below. Skills are requested
  // directly and sound when the request has gone out. Any other slot, and -1, ends in the default
  // and does nothing.
  switch (m_iLastPropClick) {
    case kLock:
    case kFreeze:
    case kGourd:
    case kNuke:
      return BuyIfUsable(m_PropID[m_iLastPropClick]);
    case kViolent:
      if (!UseSkill(getViolentId(), me.m_bHaveViolentGun)) return;
      ZQ_UIMediator::Instance()->GameTipPanel()->OnTipOperation(ZQ_GameTipPanel::kUsedFury);
      break;
    case kClone:
      if (!UseSkill(getAvatarId(), 0)) return;
      ZQ_UIMediator::Instance()->GameTipPanel()->OnTipOperation(ZQ_GameTipPanel::kUsedClone);
      break;
    case kLightning:
    case kLaser:
      if (!UseSkill(m_PropID[m_iLastPropClick], 0)) return;
      break;
    case kStorm:
      me.UseWeaponsFuncReq(SKILL_STORM);
      break;
    default:
      return;
  }
  PlayButtonSound();
}

// It and the next method judge anew: the question may have been open until the gold was gone, or a tide came near.
bool ZQ_OperationPanel::UseSkill(int skill, int extra) {
  if (RefusesSkill(skill)) return false;
  std::string refusal;
  const bool isRefused = room::Me().JudgeUseSkill(skill, isInFreeGame, refusal) != 0;
  isRefused ? ShowRoomTip(refusal) : room::Me().UseSkillReq(skill, extra);
  return !isRefused;
}

void ZQ_OperationPanel::BuyIfUsable(int propId) {
  ZQ_GamePlayerNode& me = room::Me();
  std::string refusal;
  // kNoneHeld doesn't stop the purchase, as a missing prop is what it is for. After a refused use
  // the second judge isn't asked, so the text stays that of the first.
  const bool isRefused = me.JudgeUseProp(propId, refusal) == kRefused || me.JudgeBuyProp(propId, refusal) == kBadMoment;
  isRefused ? ShowRoomTip(refusal) : me.BuyProp(propId);
}

std::string ZQ_OperationPanel::NoTipKey(int slot) const {
  // Slot 3 of user 42 gives NoTipAgainforBuyPorp342. The spelling is part of what is saved on the
  // device, so changing it would bring declined questions back.
  return fmt::format("NoTipAgainforBuyPorp{}{}", slot, room::Me().m_iUserID);
}

void ZQ_OperationPanel::OnSelectNoTipAgain() {
  REPLACEABLE(this);
  // The slot may be -1 or beyond the five, neither of which has a choice to save.
  if (m_iLastPropClick < 0 || m_iLastPropClick >= kRegularSlots) return;
  m_bShowBuyPropTip[m_iLastPropClick] = false;
  Preferences::SetInt(NoTipKey(m_iLastPropClick), 1);
  Preferences::Save();
}

void ZQ_OperationPanel::ShowVipPanel() {
  REPLACEABLE(this);
  ZQ_VipPanel::GetInstance()->Display(room::Me().m_iInfullCount, {});
}

void ZQ_OperationPanel::ShowCrgeGemPanel() {
  REPLACEABLE(this);
  ZQ_UIMediator::Instance()->InfullPanel()->ShowRedGemCrgeNew(ZQ_InfullPanel::GemCrgeType::Skill, {});
}

bool ZQ_OperationPanel::IsAnswerAwaited() const {
  const ZQ_GamePlayerNode& me = room::Me();
  return me.m_bAlreadyUsePropReq || me.m_bAlreadyUseSkillReq || me.m_bSpendingRedGem;
}

// While a tide comes, nothing swims that a card could serve, and the bar takes no tap that would end automatic use.
bool ZQ_OperationPanel::AutoUseWaits(int slot) const {
  if (ClearOfShows::AutoPlayRests()) return true;
  if (ZQ_UIMediator::Instance()->BullPanel()->mask_collider->gameObject->ActiveSelf()) return true;
  if (slot == kLock) return false;  // it fires by itself, which fury and clones don't
  // The newest shot counts: 3000 ms after it automatic use still goes on, and at 3001 it waits.
  return RoomNowMs() - std::ranges::max(room::Me().m_alreadyShotReqTime) > kMsUntilGunIsIdle;
}

void ZQ_OperationPanel::AutoUseProp(int iPropIndex) {
  REPLACEABLE(this, iPropIndex);
  // StepCoolDown calls this for idle slots up to 15, so the range has to be tested before the five
  // states are indexed.
  if (iPropIndex < 0 || iPropIndex >= kRegularSlots || IsAnswerAwaited()) return;
  if (m_iAutoUsePropStates[iPropIndex] != 1 || AutoUseWaits(iPropIndex)) return;
  const bool wasAsked = ZQ_AlertPanel::IsUp();
  OnClick(Button(iPropIndex));
  // Only a question that this click has raised is made to rest, not one that was up before.
  if (!wasAsked && ZQ_AlertPanel::IsUp()) ZQ_AlertPanel::GetInstance()->RestAtFirst();
}

void ZQ_OperationPanel::SetAuto(int index, bool state, bool showTip) {
  REPLACEABLE(this, index, state, showTip);
  if (state) room::Me().m_bHasAutoUseProp = true;
  m_iAutoUsePropStates.at(index) = state;
  // The wait of a long press ends with either state, so a refusal clears it too.
  if (heldSlot_ == index) heldSlot_ = -1;
  // No frame is bound for the freeze and the gourd, so the index must be one of kAutoSlots.
  // SetAutoEffByIndex filters for that, and GetIndex gives no other slot but -1.
  GameObject& frame = *m_propAutoUseEff[index];
  if (frame.ActiveSelf() == state) return;
  frame.SetActive(state);
  ShowTips(index, state, showTip);
}

void ZQ_OperationPanel::SetAutoEffByIndex(int iPropIndex, bool bAuto, bool showTip) {
  REPLACEABLE(this, iPropIndex, bAuto, showTip);
  if (std::ranges::count(kAutoSlots, iPropIndex)) SetAuto(iPropIndex, bAuto, true);
}

// Its tip takes the place of the last one, so a refusal is told after it.
void ZQ_OperationPanel::StopAuto(int slot) { SetAutoEffByIndex(slot, false, true); }

void ZQ_OperationPanel::SetUseEffById(int iPropId, bool bState) {
  REPLACEABLE(this, iPropId, bState);
  const int slot = GetIndex(iPropId);
  if (slot < 0) return;
  if (!bState) return SetAuto(slot, false, true);
  // Violent or clone in use ends the lock's automatic use. A held slot then begins its own;
  // otherwise the first use shows the tip about automatic use, and m_bHasAutoUseProp, true from
  // then on, keeps it from coming back.
  if (slot != kLock) StopAuto(kLock);
  if (slot == heldSlot_) return SetAuto(slot, true, true);
  const bool firstUse = !std::exchange(room::Me().m_bHasAutoUseProp, true);
  if (firstUse && !Global::s_bNeedNewerGuide) ZQ_UIMediator::Instance()->GameTipPanel()->ShowAutoUseTip();
}

// Folds the variants of a skill into the slot that shows them, and gives -1 for whatever has no
// automatic use, such as the freeze card.
int ZQ_OperationPanel::GetIndex(int iPropId) const {
  REPLACEABLE(this, iPropId);
  if (IsOneOf(iPropId, {SKILL_TWO_SHOT, SKILL_THREE_SHOT, SKILL_FREE_TWO_SHOT})) return kClone;
  if (IsOneOf(iPropId, {SKILL_VIOLENT_ONE, SKILL_VIOLENT_TWO, SKILL_FREE_VIOLENT_ONE})) return kViolent;
  return iPropId == kLockCard ? kLock : -1;
}

void ZQ_OperationPanel::ShowTips(int iPropIndex, bool bState, bool showTip) {
  REPLACEABLE(this, iPropIndex, bState, showTip);
  if (!showTip) return;
  const char* name = iPropIndex == kLock      ? "锁定"
                     : iPropIndex == kViolent ? "狂暴"
                     : iPropIndex == kClone   ? "分身"
                                              : "";
  ShowRoomTip(bState ? fmt::format("开启【{0}】自动使用", name) : fmt::format("关闭【{0}】自动使用", name));
}
