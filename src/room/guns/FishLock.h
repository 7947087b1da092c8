#pragma once

#include <map>
#include <vector>

#include "engine/core/Object.h"

class IFishEntity;
struct FishEntityData;

using FishEntities = std::vector<Ref<IFishEntity>>;

// How a gun picks its next target.
class IFishLock {
 public:
  virtual ~IFishLock() = default;
  // Empty when none can be locked.
  virtual Ref<IFishEntity> GetOneFishToLockOn(const FishEntities& allFishEntityList) = 0;
};

// These two take the later of equal fish, and avoid those that another gun of the own seat has.
class LockOnTheHighestGoldValueFish : public Object, public IFishLock {
 public:
  static Ref<LockOnTheHighestGoldValueFish> Current();
  Ref<IFishEntity> GetOneFishToLockOn(const FishEntities& allFishEntityList) override;
};

class LockOnTheLowestGoldValueFish : public Object, public IFishLock {
 public:
  static Ref<LockOnTheLowestGoldValueFish> Current();
  Ref<IFishEntity> GetOneFishToLockOn(const FishEntities& allFishEntityList) override;
};

// Takes the first fish of the best kind.
class LockFishByType : public Object, public IFishLock {
 public:
  static Ref<LockFishByType> Current();
  Ref<IFishEntity> GetOneFishToLockOn(const FishEntities& allFishEntityList) override;
  // The groups are by `TbFishBaseConfig::FishKindEnum`.
  bool GetTargetFish(const std::map<int, FishEntities>& groupDict, Ref<IFishEntity>& fishEntity);
};

class FishLockUtil {
 public:
  static bool IsFishStatusCanBeLock(IFishEntity& entity);
  // What a fish is worth as a target. `bTaskEffct` lets the running match task count.
  static int GetFishLockGold(const FishEntityData& fishEntityData, bool bTaskEffct);
};
