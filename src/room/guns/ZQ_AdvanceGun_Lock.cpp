// Locking on to a fish, and finding it again after a break.

#include <algorithm>

#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/guns/FishLock.h"
#include "room/guns/ZQ_AdvanceGun.h"
#include "room/shows/ClearOfShows.h"

namespace {

constexpr int kTouchRadius = 50;  // pixels
// Have an aim point for each gun of a seat.
constexpr int kMultipleLockFish[] = {FishTypes::g_iRuinKingKong, FishTypes::g_iMachineRobotFish};
// Stands for no slot, no gun, no list index and no gold value. 0 can't do that, because it is a
// valid slot and a valid index.
constexpr int kNone = -1;

const FishEntities& LiveFish() { return ZQ_GameContain::Instance()->GetFishs(); }

bool HasIds(const IFishEntity& fish, int mainId, int subId) {
  const FishEntityData data = fish.GetFishEntityData();
  return data.MainID == mainId && data.SubID == subId;
}

}  // namespace

// Fires only when each condition in turn holds. Sleeping statuses are woken before the lock test,
// so a lock status that wakes lets the same call go on. A call that has no target, or finds that
// it has lost it, at most picks the next one; the shot waits for a later call.
bool ZQ_AdvanceGun::JudgeAutoAttack() {
  REPLACEABLE(this);
  if (!m_bSelf || (tableItem()->m_bNewerGuiding && tableItem()->m_bNewerPause)) return false;
  room::Me().CheckSleepStatus();
  if (!room::Me().bContainLockFishStatus()) {
    // This branch runs on each call without a lock status. SaveLock copies only a lock that is
    // set, so the repeats don't wipe the saved one.
    m_fishBase = nullptr;
    SaveLock();
    return false;
  }
  if (ClearOfShows::AutoFireRests()) {
    StopAttackAnimations();
    return false;
  }
  if (!IsCanShot()) return false;
  if (!m_fishBase) {
    OnAimFishNull();
    return false;
  }
  if (!IsTargetLockable()) {
    OnFishCanNotBeLock();
    return false;
  }
  FireAtTarget();
  return true;
}

// Fish are pooled: while the gun couldn't fire, its target may have died and come back as another fish.
bool ZQ_AdvanceGun::IsTargetLockable() {
  const ZQ_GamePlayerNode& me = room::Me();
  return HasIds(*m_fishBase, me.m_iLockFishMainId.at(m_iVirtualPos), me.m_iLockFishSubId[m_iVirtualPos]) &&
         FishLockUtil::IsFishStatusCanBeLock(*m_fishBase);
}

void ZQ_AdvanceGun::FireAtTarget() {
  Begin3dGunAttack(false);  // again, after a rest
  const Ref<IFishAutoFireInfo> points = m_fishBase->GetFishPrefabInfo()->GetInfo<IFishAutoFireInfo>();
  const int index = points->GetAutoFireIndex();
  // Kept beside the ids so that SaveLock can store the aim point together with the lock.
  room::Me().m_iLockFishTarget.at(m_iVirtualPos) = index;
  FireSendMsg(ScreenPointOf(points->GetAutoFirePos(index)), true, false);
}

// Sets the pointer and the ids together, because IsTargetLockable later compares the fish with
// these ids. The aim point is left to the callers and to FireAtTarget.
void ZQ_AdvanceGun::LockOn(IFishEntity& fish, ZQ_GamePlayerNode& seat) {
  const FishEntityData data = fish.GetFishEntityData();
  m_fishBase = &fish;
  seat.m_iLastLockFishGunIndex = m_iVirtualPos;
  seat.m_iLockFishMainId.at(m_iVirtualPos) = data.MainID;
  seat.m_iLockFishSubId[m_iVirtualPos] = data.SubID;
}

void ZQ_AdvanceGun::SaveLock() {
  ZQ_GamePlayerNode& me = room::Me();
  const int gun = m_iVirtualPos;
  // A main id of 0 means no lock. Without this test a second call would overwrite the saved lock
  // with the zeros written below.
  if (me.m_iLockFishMainId.at(gun) != 0) {
    me.m_iLastLockFishMainId[gun] = me.m_iLockFishMainId[gun];
    me.m_iLastLockFishSunId[gun] = me.m_iLockFishSubId[gun];
    me.m_iLastLockFishTarget[gun] = me.m_iLockFishTarget[gun];
  }
  me.m_iLockFishMainId[gun] = me.m_iLockFishSubId[gun] = me.m_iLockFishTarget[gun] = 0;
  me.m_iLastLockFishGunIndex = kNone;
}

// Gives the saved lock whose fish is worth most.
int ZQ_AdvanceGun::FindSavedLocks() {
  const ZQ_GamePlayerNode& me = room::Me();
  const FishEntities& all = LiveFish();
  int best = kNone;
  for (int slot = 0; slot < ZQ_GamePlayerNode::kGuns; ++slot) {
    // Reset for each slot, so one whose fish is gone doesn't keep an index from an earlier search.
    iLastMaxGold[slot] = iLastNum[slot] = kNone;
    if (me.m_iLastLockFishMainId[slot] == 0) continue;
    const auto found = std::ranges::find_if(all, [&](IFishEntity* fish) {
      return fish && HasIds(*fish, me.m_iLastLockFishMainId[slot], me.m_iLastLockFishSunId[slot]) &&
             FishLockUtil::IsFishStatusCanBeLock(*fish);
    });
    if (found == all.end()) continue;
    iLastMaxGold[slot] = (*found)->GetFishEntityData().Gold;
    iLastNum[slot] = found - all.begin();
    // Strictly greater, so a tie stays with the lower slot: gold of 50 in slot 0 and 80 in slot 2
    // gives 2, while 80 in both gives 0.
    if (best == kNone || iLastMaxGold[slot] > iLastMaxGold[best]) best = slot;
  }
  return best;
}

// Tries the saved locks before a new fish. The lock may come from another slot of the seat; it
// goes to this gun, and its old slot is emptied so that the next search can't hand it out again.
// The index from FindSavedLocks is used at once, as it holds only while the list of fish stays
// unchanged.
void ZQ_AdvanceGun::OnAimFishNull() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  const int slot = FindSavedLocks();
  if (slot == kNone) {
    if (const Ref<IFishEntity> fish = FindNewLockFish()) LockOn(*fish, me);
    return;
  }
  LockOn(*LiveFish()[iLastNum[slot]], me);
  me.m_iLastLockFishMainId[slot] = me.m_iLastLockFishSunId[slot] = 0;
  me.m_iLockFishTarget[m_iVirtualPos] = std::exchange(me.m_iLastLockFishTarget[slot], 0);
}

// Drops the target but leaves the saved locks. With a split status the gun looks for a new fish
// right here. Otherwise it stays without one until JudgeAutoAttack reaches OnAimFishNull, which
// tries the saved locks first.
void ZQ_AdvanceGun::OnFishCanNotBeLock() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  m_fishBase = nullptr;
  me.m_iLockFishMainId.at(m_iVirtualPos) = me.m_iLockFishSubId[m_iVirtualPos] = 0;
  if (!gun_status::HasAny(me.m_dicLogicGunStatus, gun_status::IsSplit)) return;
  if (const Ref<IFishEntity> fish = FindNewLockFish()) LockOn(*fish, me);
}

void ZQ_AdvanceGun::ResetAim() {
  REPLACEABLE(this);
  // Clearing the main ids is enough to empty the slots, as FindSavedLocks skips those with 0. The
  // search below therefore goes straight to a new fish.
  room::Me().m_iLastLockFishMainId = {};
  m_fishBase = nullptr;
  if (m_bSelf && !m_dicStatus.empty() && room::Me().bContainLockFishStatus() && IsCanShot()) OnAimFishNull();
}

Ref<IFishEntity> ZQ_AdvanceGun::FindNewLockFish() {
  REPLACEABLE(this);
  return fishLockHandler ? fishLockHandler->GetOneFishToLockOn(LiveFish()) : nullptr;
}

// Locks on to the first fish in list order that the circle around the touch reaches, which need
// not be the nearest. Without a hit the current lock stays as it was.
void ZQ_AdvanceGun::JudgeAutoFireAim(Vec3 point, ZQ_GamePlayerNode& playerNode) {
  REPLACEABLE(this, point, playerNode);
  const CollisionPoint touch(ToInt(point.x), ToInt(point.y));
  for (const Ref<IFishEntity>& fish : LiveFish()) {
    const Ref<ZQ_IBumped> body = fish.As<ZQ_IBumped>();
    if (!body || !fish->CanBeLocked() || !ZQ_FishCollision::PtInCircle(body->GetCollision(), touch, kTouchRadius))
      continue;
    LockOn(*fish, playerNode);
    const Ref<IFishPrefabInfo> model = fish->GetFishPrefabInfo();
    playerNode.m_iLockFishTarget[m_iVirtualPos] = model ? model->GetInfo<IFishAutoFireInfo>()->GetAutoFireIndex() : 0;
    return;
  }
}

bool ZQ_AdvanceGun::IsMultipleLockFish(int iMainId) const {
  REPLACEABLE(this, iMainId);
  // The main id picks out a live fish and its FishID tells the kind, so an id that is no longer in
  // the list gives false.
  return std::ranges::any_of(LiveFish(), [&](const IFishEntity* fish) {
    if (!fish) return false;
    const FishEntityData data = fish->GetFishEntityData();
    return data.MainID == iMainId && std::ranges::count(kMultipleLockFish, data.FishID) > 0;
  });
}
