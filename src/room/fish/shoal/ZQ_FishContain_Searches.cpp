/*
 * Finds live fish in m_lisFishs by ids, type or screen position, and passes statuses, drops and
 * boss steps on to the ones found. The searches rest on two helpers: First gives one fish or null,
 * and All gives a new list that may be empty. Ids can be shared for a while by a dying fish and a
 * new one, so statuses and drops go to all matches, whereas FindFish settles for the first.
 */
#include <algorithm>

#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/bosses/forest/ZQ_ForestMedusa.h"
#include "room/bosses/snake/ZQ_FlySnakeFish.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

constexpr int kPickRadius = 50;  // pixels
constexpr int kSnakeClearsTheWater = 3;
constexpr int kSnakeAppears = 4;

// Captures the ids by value, so the predicate stays valid after this function has returned.
auto WithIds(int mainId, int subId) {
  return [=](const Ref<IFishEntity>& fish) {
    const FishEntityData data = fish->GetFishEntityData();
    return data.MainID == mainId && data.SubID == subId;
  };
}

auto OfType(int fishType) {
  return [=](const Ref<IFishEntity>& fish) { return fish->GetFishEntityData().FishID == fishType; };
}

// First in list order. Outside 3D rooms that is the order of layers and not of arrival, so among
// several matches it needn't be the oldest fish.
Ref<IFishEntity> First(const FishList& list, auto matches) {
  const auto found = std::ranges::find_if(list, matches);
  return found == list.end() ? nullptr : *found;
}

// The result is a list of its own, so callers can loop over it while m_lisFishs changes.
FishList All(const FishList& list, auto matches) {
  FishList found;
  std::ranges::copy_if(list, std::back_inserter(found), matches);
  return found;
}

}  // namespace

Ref<IFishEntity> ZQ_FishContain::FindFish(int iMainId, int iSubId) const {
  REPLACEABLE(this, iMainId, iSubId);
  return First(m_lisFishs, WithIds(iMainId, iSubId));
}

Ref<IFishEntity> ZQ_FishContain::GetFish(int mainID, int subID) const {
  REPLACEABLE(this, mainID, subID);
  return FindFish(mainID, subID);
}

FishList ZQ_FishContain::GetFishByType(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return All(m_lisFishs, OfType(iFishType));
}

FishList ZQ_FishContain::GetAllFishByType(int fishType) const {
  REPLACEABLE(this, fishType);
  return GetFishByType(fishType);
}

Ref<IFishEntity> ZQ_FishContain::GetFishByTypeOne(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return First(m_lisFishs, OfType(iFishType));
}

// A type below 1 stands for any type: with 0 the first fish with that main id is returned,
// whatever its sub id.
Ref<IFishEntity> ZQ_FishContain::GetFishByMainIDAndType(int iMainID, int iFishType) const {
  REPLACEABLE(this, iMainID, iFishType);
  return First(m_lisFishs, [=](const Ref<IFishEntity>& fish) {
    const FishEntityData data = fish->GetFishEntityData();
    return data.MainID == iMainID && (iFishType < 1 || data.FishID == iFishType);
  });
}

// Works in whole pixels and ignores z. Fish that aren't ZQ_IBumped have no collision to test and
// are never found.
FishList ZQ_FishContain::GetFishInScreenPointCircle(Vec3 screenPoint) const {
  REPLACEABLE(this, screenPoint);
  const CollisionPoint centre(ToInt(screenPoint.x), ToInt(screenPoint.y));
  return All(m_lisFishs, [=](const Ref<IFishEntity>& fish) {
    const Ref<ZQ_IBumped> target = fish.As<ZQ_IBumped>();
    return target && ZQ_FishCollision::PtInCircle(target->GetCollision(), centre, kPickRadius);
  });
}

FishList ZQ_FishContain::GetAwardFishInScreenNoBoss() const {
  REPLACEABLE(this);
  return All(m_lisFishs, [](const Ref<IFishEntity>& fish) {
    // The table's IsAwardFish is the sole test applied here.
    return TbFishBaseConfig::Instance->IsAwardFish(fish->GetFishEntityData().FishID);
  });
}

bool ZQ_FishContain::bDontSelectFish(int iFishType) {
  REPLACEABLE(iFishType);
  return iFishType == FishTypes::g_iSmallFlySnakeFish;
}

// Older fish accept any status. Component fish know only freezing, which they take as a buff, and
// other statuses pass them by without a message.
void ZQ_FishContain::AddSpeStatus(int iMainID, int iSubID, FishSpeStatus status) {
  REPLACEABLE(this, iMainID, iSubID, status);
  // A dying fish of the last tollgate may have the ids of one of this.
  for (const Ref<IFishEntity>& fish : All(m_lisFishs, WithIds(iMainID, iSubID))) {
    if (const auto older = fish.As<ZQ_FishBase>()) {
      older->AddSpeStatus(status);
    } else if (status == FREEZE_FISH_STATUS) {
      // A component fish without a buff updater simply can't be frozen.
      if (auto* buffs = fish->GetFishComponent<IFishBuffUpdater>()) buffs->AddBuff<FreezeBuff>();
    }
  }
}

// Mirrors AddSpeStatus branch by branch. A status that gains a buff there needs its removal here,
// or the component fish would keep it.
void ZQ_FishContain::RemoveSpeStatus(int iMainID, int iSubID, FishSpeStatus status) {
  REPLACEABLE(this, iMainID, iSubID, status);
  for (const Ref<IFishEntity>& fish : All(m_lisFishs, WithIds(iMainID, iSubID))) {
    if (const auto older = fish.As<ZQ_FishBase>()) {
      older->RemoveSpeStatus(status);
    } else if (status == FREEZE_FISH_STATUS) {
      if (auto* buffs = fish->GetFishComponent<IFishBuffUpdater>()) buffs->RemoveBuff<FreezeBuff>();
    }
  }
}

// The drop reaches each live fish with these ids. If there is none, nothing is stored for later.
void ZQ_FishContain::AddFishDrop(int iMainID, int iSubID, const LogicFishExtraDropInfo& dropInfo) {
  REPLACEABLE(this, iMainID, iSubID, dropInfo);
  for (const Ref<IFishEntity>& fish : All(m_lisFishs, WithIds(iMainID, iSubID))) fish->AddExtraDrop(dropInfo);
}

// Steps other than 3 and 4 do nothing. Step 3 queues the fish to leave through OutAllFish, which
// passes over the types that IsOutFastUpdate names.
void ZQ_FishContain::OnFlySnakeStep(int curStep, int Param) {
  REPLACEABLE(this, curStep, Param);
  if (curStep == kSnakeClearsTheWater) {
    OutAllFish();
  } else if (curStep == kSnakeAppears) {
    // Null if no such fish is live or if it is of another class, and the step is then skipped.
    const auto snake = GetFishByTypeOne(FishTypes::g_iFlySnakeFish).As<ZQ_FlySnakeFish>();
    if (!snake) return;
    Log::Info("Show Snake Appear");
    snake->ShowAppearAni();
  }
}

void ZQ_FishContain::OnForestMedusaElectric(uint32_t fishMainId) {
  REPLACEABLE(this, fishMainId);
  Log::Info("[OnForestMedusaElectric]");
  // The type is given along with the main id because several live fish can share a main id, and
  // the first of them needn't be the medusa.
  const auto medusa = GetFishByMainIDAndType(fishMainId, FishTypes::g_iForestMedusa).As<ZQ_ForestMedusa>();
  if (medusa) medusa->InitElectricTarget();
}
