/*
 * Answers what a seat's gun statuses allow, cost and change, and moves statuses between the active
 * set and a sleeping one. The answers are computed from the sets on each call, so there is no
 * cached result to refresh after a change. Removing with pause set copies a status to the sleeping
 * set, and CheckSleepStatus brings the sleepers back once the seat's money covers a shot at their
 * level. Both directions raise room events.
 */
#include "data/rules/Limits.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/Me.h"
#include "models/room/SeatJudging.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/ShotRecords.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace seat_judging;

namespace {

using enum ZQ_GameGlobalParam::GunStatus;
using Statuses = ZQ_GamePlayerNode::GunStatuses;
using StatusIds = std::initializer_list<int>;

constexpr StatusIds kLockStatuses = {GUNBASE_LOCKFISH_STATUS, GUNBASE_HIGHT_LOCKFISH_STATUS};
// The skills whose cost goes with the bet.
constexpr StatusIds kBetStatuses = {GUNBASE_DOUBLESHOT_STATUS,       GUNBASE_TRIBLESHOT_STATUS,
                                    GUNBASE_VIOLENT_ONE_STATUS,      GUNBASE_VIOLENT_TWO_STATUS,
                                    GUNBASE_FREE_DOUBLE_SHOT_STATUS, GUNBASE_FREE_DOUBLE_VIOLENT_STATUS};
// Searched from the top, so with two of these statuses at once the earlier row gives the shot
// type.
constexpr std::pair<int, int> kSpecialShots[] = {{GUNBASE_LIGHT_SHOT_STATUS, UdpNewShotReqDef::kLightning},
                                                 {GUNBASE_LASER_SHOT_STATUS, UdpNewShotReqDef::kLaser},
                                                 {GUNBASE_STORM_SHOT_STATUS, UdpNewShotReqDef::kStorm}};
constexpr int kPaidShots = 1;

bool HasAny(const Statuses& statuses, StatusIds ids) {
  return std::ranges::any_of(ids, [&](int id) { return statuses.contains(id); });
}

// Whether the field is true, or not 0, in every status.
bool AllHave(const Statuses& statuses, auto LogicGunStatus::*field) {
  // True for an empty set, so a gun without statuses may shoot, change guns and use cards and
  // skills, and its shots are paid.
  return std::ranges::all_of(statuses, [&](const auto& entry) { return entry.second.*field != 0; });
}

// The first status whose level isn't 0, in the map's order, decides. A negative one gives the base
// level; a positive one is added to it, plus 1 for the violent gun. Levels of 0 and 2 thus give
// GUN_LEVEL + 2, or + 3 with that gun. Without a positive level the violent gun adds nothing.
int GunLevelOf(const Statuses& statuses, bool hasViolentGun) {
  for (const auto& [id, status] : statuses) {
    if (status.iGunLevelMuch < 0) break;
    if (status.iGunLevelMuch > 0) return ZQ_GamePlayerNode::GUN_LEVEL + status.iGunLevelMuch + hasViolentGun;
  }
  return ZQ_GamePlayerNode::GUN_LEVEL;
}

}  // namespace

// One status that forbids shooting is enough, whatever the others allow.
bool ZQ_GamePlayerNode::bShot() const {
  REPLACEABLE(this);
  return AllHave(m_dicLogicGunStatus, &LogicGunStatus::bAbleShot);
}

bool ZQ_GamePlayerNode::bChangeGun() const {
  REPLACEABLE(this);
  return AllHave(m_dicLogicGunStatus, &LogicGunStatus::bAbleChangeGun);
}

bool ZQ_GamePlayerNode::bUseCard() const {
  REPLACEABLE(this);
  return AllHave(m_dicLogicGunStatus, &LogicGunStatus::bAbleCard);
}

bool ZQ_GamePlayerNode::bUseSkill() const {
  REPLACEABLE(this);
  return AllHave(m_dicLogicGunStatus, &LogicGunStatus::bAbleSkill);
}

int ZQ_GamePlayerNode::iChangeFireFreq() const {
  REPLACEABLE(this);
  int change = 0;
  // The changes add up, so statuses with opposite signs offset each other.
  for (const auto& [id, status] : m_dicLogicGunStatus) change += status.iChangeFireFreq;
  return change;
}

int ZQ_GamePlayerNode::CalculateGunLevel() const {
  REPLACEABLE(this);
  return GunLevelOf(m_dicLogicGunStatus, m_bHaveViolentGun);
}

int ZQ_GamePlayerNode::CalculateGunLevelSleep() const {
  REPLACEABLE(this);
  return GunLevelOf(m_dicLogicSleepGunStatus, m_bHaveViolentGun);
}

// A single status with an iCostOff of 0 gives the free mark, even beside statuses that cost.
int ZQ_GamePlayerNode::CalculateGunCostOff() const {
  REPLACEABLE(this);
  return AllHave(m_dicLogicGunStatus, &LogicGunStatus::iCostOff) ? kPaidShots : kFreeShotMark;
}

int ZQ_GamePlayerNode::GetShotSpecialType() const {
  REPLACEABLE(this);
  for (const auto& [status, shotType] : kSpecialShots) {
    if (m_dicLogicGunStatus.contains(status)) return shotType;
  }
  return 0;
}

bool ZQ_GamePlayerNode::bUsingLock() const {
  REPLACEABLE(this);
  return HasAny(m_dicLogicGunStatus, kLockStatuses);
}

bool ZQ_GamePlayerNode::bContainLockFishStatus() const {
  REPLACEABLE(this);
  return HasAny(m_dicLogicGunStatus, kLockStatuses);
}

bool ZQ_GamePlayerNode::bLockSpeedSlow() const {
  REPLACEABLE(this);
  return m_iVipLev >= rules::kSlowingLockVipLevel && bUsingLock();
}

bool ZQ_GamePlayerNode::bUsingSkill() const {
  REPLACEABLE(this);
  return HasAny(m_dicLogicGunStatus, kBetStatuses);
}

bool ZQ_GamePlayerNode::bContainVIPSkillStatus() const {
  REPLACEABLE(this);
  return HasAny(m_dicLogicGunStatus, kBetStatuses);
}

bool ZQ_GamePlayerNode::bUsingViolent() const {
  REPLACEABLE(this);
  return gun_status::HasAny(m_dicLogicGunStatus, gun_status::IsViolent);
}

// The two kinds have to come from the same group, both free or both from the lists below. A free
// double shot with only GUNBASE_VIOLENT_ONE_STATUS beside it gives false.
bool ZQ_GamePlayerNode::bUsingAllSkill() const {
  REPLACEABLE(this);
  const Statuses& active = m_dicLogicGunStatus;
  if (active.contains(GUNBASE_FREE_DOUBLE_SHOT_STATUS) && active.contains(GUNBASE_FREE_DOUBLE_VIOLENT_STATUS))
    return true;
  return HasAny(active, {GUNBASE_DOUBLESHOT_STATUS, GUNBASE_TRIBLESHOT_STATUS}) &&
         HasAny(active, {GUNBASE_VIOLENT_ONE_STATUS, GUNBASE_VIOLENT_TWO_STATUS});
}

bool ZQ_GamePlayerNode::bContainGunSkillStatus() const {
  REPLACEABLE(this);
  return m_bStormShotStatus || gun_status::HasAny(m_dicLogicGunStatus, gun_status::IsSkillShot);
}

bool ZQ_GamePlayerNode::bContainLuckyPotionStatus() const {
  REPLACEABLE(this);
  return m_dicLogicGunStatus.contains(GUNBASE_LUCKY_POTION_STATUS);
}

// Raises no event for a status that isn't active, so the methods below can pass whole lists
// without checking first.
void ZQ_GamePlayerNode::RemoveStatus(int iStatus, bool pause) {
  REPLACEABLE(this, iStatus, pause);
  const LogicGunStatus* status = m_dicLogicGunStatus.Find(iStatus);
  if (!status) return;
  // Copied before the erase, since the pointer leads into the active set. The copy keeps the
  // remaining frames, which CheckSleepStatus reports when the status returns.
  if (pause) m_dicLogicSleepGunStatus[iStatus] = *status;
  m_dicLogicGunStatus.erase(iStatus);
  room::Raise(ZQ_GameUdpGunCommand::REMOVE_GUN_STATUS, Value::ListOf(m_iTableNumExtra, iStatus));
}

void ZQ_GamePlayerNode::ClearNoMoneyStatus(bool pause) {
  REPLACEABLE(this, pause);
  for (const int status : kLockStatuses) RemoveStatus(status, pause);
}

void ZQ_GamePlayerNode::RemoveBetStatus(bool pause) {
  REPLACEABLE(this, pause);
  for (const int status : kBetStatuses) RemoveStatus(status, pause);
}

void ZQ_GamePlayerNode::ClearBetStatus(bool pause) {
  REPLACEABLE(this, pause);
  RemoveBetStatus(pause);
  PauseAutoSkill();
}

// PauseAutoSkill works on the room's panel and not on a seat, so clearing another seat's statuses
// must leave it alone. The overload without a seat index pauses in any case.
void ZQ_GamePlayerNode::ClearBetStatus(int seatIndex, bool pause) {
  REPLACEABLE(this, seatIndex, pause);
  RemoveBetStatus(pause);
  if (seatIndex == room::OwnSeat()) PauseAutoSkill();
}

void ZQ_GamePlayerNode::ClearAllStatus(bool clear, bool pause) {
  REPLACEABLE(this, clear, pause);
  if (!clear) return;
  ClearNoMoneyStatus(pause);
  ClearBetStatus(pause);
}

void ZQ_GamePlayerNode::CheckClearBetStatus(bool clear, bool pause) {
  REPLACEABLE(this, clear, pause);
  if (clear) ClearBetStatus(pause);
}

void ZQ_GamePlayerNode::PauseAutoSkill() {
  REPLACEABLE(this);
  if (const auto bar = ZQ_OperationPanel::OfRoom()) {
    for (const int slot : ZQ_OperationPanel::kAutoSlots) bar->SetAutoEffByIndex(slot, false, true);
  }
}

// Wakes the sleeping statuses together or not at all. The price is the bet times the level that
// the sleeping set gives: with a bet of 100 and a level of 3, 299 leaves them asleep and 300 wakes
// them.
void ZQ_GamePlayerNode::CheckSleepStatus() {
  REPLACEABLE(this);
  if (m_dicLogicSleepGunStatus.empty()) return;
  const SeatPurse purse = SeatPurse::Of(*this);
  if (purse.money < purse.bet * CalculateGunLevelSleep()) return;
  // The set is emptied before the loop, so a status that Add turns down is dropped without an
  // event and doesn't wait for another try.
  for (const auto& [id, status] : std::exchange(m_dicLogicSleepGunStatus, {})) {
    if (!m_dicLogicGunStatus.Add(id, status)) continue;
    room::Raise(ZQ_GameUdpGunCommand::APPEAR_GUN_STATUS, Value::ListOf(m_iTableNumExtra, id, status.iCurRemainFrame));
  }
}
