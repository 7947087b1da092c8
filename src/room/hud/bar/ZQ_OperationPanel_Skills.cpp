/*
 * Shows the skill buttons of the operation bar and carries a press on one of them to its use, a
 * question about payment or a refusal. HandleOperationSkill asks RefusesSkill first, then
 * JudgeUseSkill, and only then chooses between ConfirmBuyProp and AskToPayForSkill. The refresh
 * methods turn the seat's guns, wings, cards and energy into locks, badges, prices and bars; they
 * read m_bIsShowNuclearPartExtend, because an open fold-out takes the place of the energy buttons.
 * UpdateSkillCdTime writes the cool-downs by which one skill blocks others.
 */
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Limits.h"
#include "models/room/Me.h"
#include "room/hud/bar/BarHandling.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "trade/guns/OwnedGear.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"

using namespace operation_bar;

namespace {

// Counted in raw bet units; the message multiplies it by Global::CLIENT_BET before the player sees
// it.
constexpr uint32_t kLeastBetForSkills = 10;
constexpr int kTimeGainGun = 1413;
constexpr int kTooFewGems = 3;  // of `JudgeUseSkill`
constexpr int kWingBar = 2;     // among the energy slots
constexpr double kWingEffectSeconds = 2;

// Gives 0 both for an unknown skill and for one with an empty price list, so callers need no check
// of their own.
int PriceOf(int skillType) {
  const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(skillType);
  return skill && !skill->m_lisPrice.empty() ? skill->m_lisPrice.front() : 0;
}

// A bar looks full only when it is.
float BarFill(int64_t energy, int64_t needed) {
  // With 95 of 100 the share is 0.95, which is cut to 0.9; 100 of 100 gives 1. A need of 0 with
  // energy of 0 or more is answered before the division.
  return energy >= needed ? 1 : std::min(static_cast<float>(energy) / needed, 0.9f);
}

// The lightning or laser of the first gun that has one, or 0.
int EquippedGunSkill(const ZQ_GamePlayerNode& seat) {
  for (const UserWeapon& gun : seat.m_equipmentWeapons) {
    const int skill = ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(gun.sPropID);
    // The first match decides even when its time is up: the result is then 0, and later guns are
    // not looked at.
    if (IsOneOf(skill, {SKILL_LIGHT, SKILL_LASER})) return seat.IsGunOverdue(gun.sPropID) ? 0 : skill;
  }
  return 0;
}

}  // namespace

int ZQ_OperationPanel::getViolentId() const {
  REPLACEABLE(this);
  return isInFreeGame ? SKILL_VIOLENT_TWO : room::Me().GetViolent();
}

int ZQ_OperationPanel::getAvatarId() const {
  REPLACEABLE(this);
  return isInFreeGame ? SKILL_THREE_SHOT : room::Me().GetAvatar();
}

bool ZQ_OperationPanel::IfFreeSkillType(int iSkillType) const {
  REPLACEABLE(this, iSkillType);
  // The two trial skills are free in every mode, the ordinary ones just during a free game.
  if (IsOneOf(iSkillType, {SKILL_FREE_TWO_SHOT, SKILL_FREE_VIOLENT_ONE})) return true;
  return isInFreeGame && IsOneOf(iSkillType, {SKILL_TWO_SHOT, SKILL_VIOLENT_ONE});
}

// The index is no slot number for the first two: RefreshVipSkill passes the distance from
// kViolent, 0 for the fury and 1 for the clone. For 3 and 4 the gun's energy decides, and anything
// else is false.
bool ZQ_OperationPanel::IfShowFreeSkill(int index) const {
  REPLACEABLE(this, index);
  const ZQ_GamePlayerNode& me = room::Me();
  if (index == 0) return me.IsHasFreeViolent();
  if (index == 1) return me.IfHasFreeAvatar();
  return IsOneOf(index, {3, 4}) && me.m_iCurSpecialGunSP >= me.m_iSpecialGunMaxSp;
}

// Takes a slot number. An id of 0 means that the skill isn't unlocked; slots other than the fury's
// and the clone's pass without a check.
bool ZQ_OperationPanel::CheckVip(int index) const {
  REPLACEABLE(this, index);
  if (index == kViolent) return getViolentId() > 0;
  return index != kClone || getAvatarId() > 0;
}

bool ZQ_OperationPanel::CheckSkillCD() const {
  REPLACEABLE(this);
  return room::Me().bContainLockFishStatus();
}

void ZQ_OperationPanel::RefreshSkill() {
  REPLACEABLE(this);
  RefreshVipSkill(kViolent);
  RefreshVipSkill(kClone);
  // Must follow both calls above: they write their price labels only while this is false, so
  // setting it earlier would leave a label without its price. Later refreshes skip the labels.
  setPrice = true;
  RefreshEnergySkills();
}

void ZQ_OperationPanel::RefreshVipSkill(int slot) {
  // The clone's slot follows the fury's, and so do its cards in the arrays.
  const int i = slot - kViolent;
  const int skill = slot == kViolent ? getViolentId() : getAvatarId();
  const bool onTrial = IfShowFreeSkill(i);
  m_SkillFreeSpr[i]->SetVisible(isInFreeGame || onTrial);
  if (!setPrice) m_PropPriceLabs[slot]->SetText(PriceOf(m_PropID[slot]));
  RefreshLevelBadges(slot, skill);

  // A free game outranks a trial, so its own card is counted even when a trial is open too.
  const int card = isInFreeGame ? Props::m_sc_iFreeViolentCard
                   : onTrial    ? Props::m_sc_iNewPlayerViolentCard
                                : Props::m_sc_iViolentCard;
  const int count = room::Me().GetPropNum(card + i);
  m_PropNumLabs[slot]->SetVisible(count > 0);
  if (count > 0) {
    ShowCount(slot, count);
    m_PropPriceSprs[slot]->SetVisible(false);
  }
  // While a card of this slot is in use, lock and price stay as they are. A player without the VIP
  // level who has just spent a trial card would otherwise see the lock during the running skill.
  if (!isInFreeGame && m_iPropIdInUse[slot] != 0) return;
  m_SkillLockSpr[i]->SetVisible(!CheckVip(slot));
  m_PropPriceSprs[slot]->SetVisible(count <= 0 && skill != 0 && !isInFreeGame);
}

void ZQ_OperationPanel::RefreshLevelBadges(int slot, int skill) {
  const int i = slot - kViolent;
  // The slot's own prop is the first level and any other unlocked skill the second. The gun adds
  // one for the fury, so a second-level fury reaches 3, while a locked one stays at 0.
  int level = skill == 0 ? 0 : skill == m_PropID[slot] ? 1 : 2;
  if (level > 0 && slot == kViolent && room::Me().m_bHaveViolentGun) ++level;
  m_SkillLev1Spr[i]->SetVisible(level == 1);
  m_SkillLev2Spr[i]->SetVisible(level == 2);
  // The third badge may be missing, so it is checked; the clone never gets past level 2.
  if (m_SkillLev3Spr[i]) m_SkillLev3Spr[i]->SetVisible(level == 3);
}

void ZQ_OperationPanel::RefreshEnergySkills() {
  // Comes before everything else, so that a refresh during an open fold-out can't bring a button
  // back over it.
  if (m_bIsShowNuclearPartExtend) {
    for (const int slot : kEnergySlots) Button(slot).SetActive(false);
    return;
  }
  const ZQ_GamePlayerNode& me = room::Me();
  // Without a positive maximum there is no energy to fill, so the guns aren't searched.
  const int gunSkill = me.m_iSpecialGunMaxSp > 0 ? EquippedGunSkill(me) : 0;
  for (const int slot : {kLightning, kLaser}) {
    Button(slot).SetActive(m_PropID[slot] == gunSkill);
    m_PropNumLabs[slot]->SetVisible(false);
    if (m_PropID[slot] == gunSkill) RefreshGunSkill(slot);
  }
  // The call fills the wing's bar as well as telling whether the button belongs there.
  Button(kStorm).SetActive(RefreshWingSkill());
}

// Says once for each that the time of worn gear is up, or was up on the way here.
void ZQ_OperationPanel::TellOfOverdueGear() {
  const ZQ_GamePlayerNode& me = room::Me();
  // Taking the list empties it, so gear replaced on the way here is handed over once.
  std::vector<int> overdue = std::exchange(owned_gear::replaced, {});
  const auto look = [&](int gear) {
    if (me.HaveEquipment(gear) && me.IsGunOverdue(gear)) overdue.push_back(gear);
  };
  look(me.m_iEquipGunSeatPropId);
  for (const UserWeapon& gun : me.m_equipmentWeapons) look(gun.sPropID);

  std::string names;
  for (const int gear : overdue) {
    // insert tells whether the gear is new to the set. Two new ones give one tip with both names
    // joined by "、"; gear already told of adds nothing, and without names no tip appears.
    if (toldOverdue_.insert(gear).second) names += (names.empty() ? "" : "、") + Props::getItemName(gear);
  }
  if (!names.empty()) ShowRoomTip(names + "已过期");
}

void ZQ_OperationPanel::RefreshGunSkill(int slot) {
  const int i = slot - kLightning;
  const ZQ_GamePlayerNode& me = room::Me();
  const bool full = me.m_iCurSpecialGunSP >= me.m_iSpecialGunMaxSp;
  m_GunSkillBarSpr[i]->SetFillAmount(BarFill(me.m_iCurSpecialGunSP, me.m_iSpecialGunMaxSp));
  // The exchange returns the flag of this slot as it was and raises it, so the price is written at
  // the first refresh of each slot only.
  if (!std::exchange(slot == kLightning ? setSpr11 : setSpr12, true))
    m_PropPriceLabs[slot]->SetText(PriceOf(m_PropID[slot]));
  // Full energy makes the skill free: the price gives way to the free mark, whose sprites for the
  // guns come after the two of fury and clone.
  m_PropPriceSprs[slot]->SetVisible(!full);
  m_propBtnEff[i]->SetActive(full);
  m_SkillFreeSpr[2 + i]->SetVisible(full);
  m_gunSkillBarEff[i]->SetActive(false);
}

// Shows the skill of the seat's wings, and tells whether there is one.
bool ZQ_OperationPanel::RefreshWingSkill() {
  const ZQ_GamePlayerNode& me = room::Me();
  if (Global::IsCaiShenRoom() || Global::IsFreeMatchRoom() || Global::IsMatchRoom()) return false;
  const int wing = me.m_iEquipGunSeatPropId;
  if (ZQ_WingProfiles::GetWingActiveSkill(wing) != SKILL_STORM || me.IsGunBaseOverdue(wing)) return false;
  // Widened before it is multiplied: 3000 a bet at a bet of 1,000,000 needs 3,000,000,000, which
  // doesn't fit in 32 bits.
  const int64_t needed = int64_t{ZQ_WingProfiles::GetWingActiveSkillEngergyBet(wing)} * me.m_iCurBetValue;
  m_GunSkillBarSpr[kWingBar]->SetFillAmount(BarFill(me.iWeaponFuncEnergy, needed));
  m_propBtnEff[kWingBar]->SetActive(me.iWeaponFuncEnergy >= needed);
  return true;
}

void ZQ_OperationPanel::HandleOperationSkill(int iSkillType) {
  REPLACEABLE(this, iSkillType);
  // A question would outlast the awaited answer, and be paid for again. The storm asks none and awaits none.
  if (room::Me().m_bAlreadyUseSkillReq && iSkillType != SKILL_STORM) return;
  const bool free = IfFreeSkillType(iSkillType);
  // A free skill that would have to be bought has no free uses left, so it is refused instead of
  // being offered for gems.
  if (free && IsShowBuyTip(iSkillType)) return ShowRoomTip("免费次数已用完");
  if (RefusesSkill(iSkillType)) return;

  std::string content;
  const int verdict = room::Me().JudgeUseSkill(iSkillType, isInFreeGame, content);
  // The verdict counts before the price, so no payment is asked for a skill that couldn't be used
  // anyway.
  if (verdict == 0 && (free || !IsShowBuyTip(iSkillType))) return ConfirmBuyProp();
  // What follows is a question or a refusal; automatic use would otherwise run into it again.
  StopAuto(m_iLastPropClick);
  if (verdict == 0) return AskToPayForSkill();
  verdict == kTooFewGems ? OfferGems() : ShowRoomTip(content);
}

// When it refuses, it ends the automatic use and says why.
bool ZQ_OperationPanel::RefusesSkill(int skill) {
  const ZQ_GamePlayerNode& me = room::Me();
  const int64_t leastBetForTrial = ZQ_GlobalInfoProfiles::m_iFreeCardSplitMinGunBet;
  std::string reason;
  // The first reason that fits is the one told. A missing skill comes before a low bet, so a
  // player who lacks both is offered the VIP level first.
  if (tableItem()->m_iSpecialSceneCross == 1) {
    reason = "秘境即将开始，暂时无法使用";
  } else if (!tableItem()->m_bPlayAppearAnimOver) {
    reason = "播放出场动画中，暂时无法使用";
  } else if (skill < 1) {
    m_iLastPropClick == kViolent ? OfferVip("[ffff00]VIP2[ffffff]可解锁1级狂暴技能。", rules::kViolentOneVipLevel)
                                 : OfferVip("[ffff00]VIP4[ffffff]可解锁1级分身技能。", rules::kTwoShotVipLevel);
  } else if (skill == SKILL_FREE_TWO_SHOT && me.m_iCurMaxBetValue_Sever < leastBetForTrial) {
    reason = fmt::format("解锁{}倍炮后才能使用！", leastBetForTrial * Global::CLIENT_BET);
  } else if (!IsOneOf(skill, {SKILL_FREE_TWO_SHOT, SKILL_FREE_VIOLENT_ONE}) && LacksBet(me, kLeastBetForSkills)) {
    reason = fmt::format("解锁{}倍炮后才能使用技能！", kLeastBetForSkills * Global::CLIENT_BET);
  } else {
    return false;
  }
  StopAuto(m_iLastPropClick);
  // The reason is empty after a VIP offer, which has already spoken for itself.
  if (!reason.empty()) ShowRoomTip(reason);
  return true;
}

void ZQ_OperationPanel::AskToPayForSkill() {
  constexpr std::pair<int, const char*> kNames[] = {
      {kViolent, "狂暴"}, {kClone, "分身"}, {kLightning, "闪电"}, {kLaser, "激光"}};
  for (const auto& [slot, name] : kNames) {
    if (slot != m_iLastPropClick) continue;
    const char* price = slot == kViolent || slot == kClone ? "\n（期间每炮花费也成倍增加）" : "";
    // The amount is read from the button's label, so the question names the same price as the
    // button.
    AskToPay(fmt::format("是否花费{}个钻石\n使用{}技能？{}", m_PropPriceLabs[slot]->Text(), name, price));
  }
}

// Takes milliseconds. The full length is kept beside the time left because the mask shows the
// share of one in the other.
void ZQ_OperationPanel::BeginCoolDown(int slot, int time) { m_arrPropCdTime[slot] = fullCoolDowns_[slot] = time; }

// Violent and clone exclude the gun's skills for as long as they last, and the other way round. Of the gun's skills
// only one works at a time.
void ZQ_OperationPanel::UpdateSkillCdTime(int iSkillType) {
  REPLACEABLE(this, iSkillType);
  const int time = GetActiveSkillCDTime(iSkillType, IsSkillInTimeGain(iSkillType));
  if (const int slot = GetIndex(iSkillType); slot == kViolent || slot == kClone) {
    // The plus turns the enumerators into int, so that all three elements of the list have one
    // type.
    for (const int blocked : {slot, +kLightning, +kLaser}) BeginCoolDown(blocked, time);
    const bool onTrial = IsOneOf(iSkillType, {SKILL_FREE_TWO_SHOT, SKILL_FREE_VIOLENT_ONE});
    // Records the card that RefreshVipSkill looks for while the skill runs; the clone's id is the
    // base plus 1.
    m_iPropIdInUse[slot] = (onTrial ? Props::m_sc_iNewPlayerViolentCard : Props::m_sc_iViolentCard) + slot - kViolent;
  }
  if (IsOneOf(iSkillType, {SKILL_LIGHT, SKILL_LASER})) {
    for (const int blocked : {kLightning, kLaser}) BeginCoolDown(blocked, time);
  } else if (iSkillType == SKILL_STORM) {
    BeginCoolDown(kStorm, time);
  } else {
    return;
  }
  // Reached after lightning, laser or storm. A skill that isn't unlocked gets no cool-down, since
  // it shows a lock instead.
  if (getViolentId() > 0) BeginCoolDown(kViolent, time);
  if (getAvatarId() > 0) BeginCoolDown(kClone, time);
}

void ZQ_OperationPanel::UpdatePropCdTime(int iPropId) {
  REPLACEABLE(this, iPropId);
  for (const int slot : {kLock, kFreeze, kGourd, kNuke, kBronzeWarhead, kSilverWarhead, kGoldWarhead, kWhiteGoldWarhead,
                         kPotion, kTreasureMap}) {
    if (m_PropID[slot] == iPropId) BeginCoolDown(slot, Props::GetPropUseCDTime(iPropId, IsSkillInTimeGain(iPropId)));
  }
}

int ZQ_OperationPanel::GetActiveSkillCDTime(int iSkillType, bool bTimeGain) const {
  REPLACEABLE(this, iSkillType, bTimeGain);
  const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(iSkillType);
  // Without a profile or a time the cool-down is 0, so nothing gets blocked.
  if (!skill || skill->m_lisCdTime.empty()) return 0;
  const int time = skill->m_lisCdTime.front();
  if (!bTimeGain) return time;
  // A gain of 50 turns 8000 ms into 12000. The clamp works on a double because converting a value
  // beyond int's range would be undefined.
  return static_cast<int>(std::clamp<double>((1 + skill->m_iTimeGain / 100.f) * time, INT_MIN, INT_MAX));
}

bool ZQ_OperationPanel::IsSkillInTimeGain(int iSkillType) const {
  REPLACEABLE(this, iSkillType);
  if (GetIndex(iSkillType) < 0 || globalParam()->IsPowerRoom()) return false;
  const auto& guns = room::Me().m_equipmentWeapons;
  // Just the first gun counts; the same gun further down the list gains nothing.
  return !guns.empty() && guns.front().sPropID == kTimeGainGun;
}

void ZQ_OperationPanel::OnAddSP(int iAddSP) {
  REPLACEABLE(this, iAddSP);
  ZQ_GamePlayerNode& me = room::Me();
  // Energy stops at the maximum: 95 and 50 more make 100 of 100. It is added even when neither
  // button is visible to play the effect.
  me.m_iCurSpecialGunSP = std::min(me.m_iCurSpecialGunSP + iAddSP, me.m_iSpecialGunMaxSp);
  for (const int slot : {kLightning, kLaser}) {
    if (Button(slot).ActiveSelf()) return m_gunSkillBarEff[slot - kLightning]->Restart();
  }
}

void ZQ_OperationPanel::OnAddWeaponFuncEnergy() {
  REPLACEABLE(this);
  // Gains within the two seconds of a running effect are dropped, not queued, so quick hits don't
  // restart it each time.
  if (std::exchange(m_bHasSkillPowerEffShow, true)) return;
  m_gunSkillBarEff[kWingBar]->Restart();
  Later(&ZQ_OperationPanel::FinishShowSkillPowerEff, kWingEffectSeconds);
}

void ZQ_OperationPanel::FinishShowSkillPowerEff() {
  REPLACEABLE(this);
  m_bHasSkillPowerEffShow = false;
}

Ref<GameObject> ZQ_OperationPanel::GetSPEffObj() {
  REPLACEABLE(this);
  if (const auto sorter = m_skillPowerEff[0] ? m_skillPowerEff[0]->Get<SZUIRenderQueueToWidget>() : nullptr) {
    sorter->widget = m_GunSkillBarSpr[0];
  }
  return m_skillPowerEff[0];
}

void ZQ_OperationPanel::HandleNormalSkillShow(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  if (!ZQ_GameTableItem::IsRightSlot(room::Me().m_iDisplayPos)) return;
  // A scale of 0 hides the energy buttons yet leaves them active, and being active is what OnAddSP
  // and PlaceEnergySlots go by.
  const Vec3 scale(bIsShow ? 1 : 0);
  Button(kGourd).SetActive(bIsShow);
  m_NuclearPart->SetLocalScale(scale);
  for (const int slot : kEnergySlots) {
    Button(slot).SetLocalScale(scale);
    SetAnimated(Button(slot), bIsShow);
  }
}

void ZQ_OperationPanel::OnVipLevUp() {
  REPLACEABLE(this);
  RefreshSkill();
  CheckNBomberShow();
}

void ZQ_OperationPanel::OnChangeGun() {
  REPLACEABLE(this);
  // The order matters. An open fold-out would make RefreshSkill hide every energy button, and
  // InitNBomberPanel gives places just to the buttons that RefreshSkill has left active.
  HandleNuclearPartExtend(false);
  RefreshSkill();
  InitNBomberPanel();
  UpdateRegularSkill();
}
