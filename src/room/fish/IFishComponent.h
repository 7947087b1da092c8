#pragma once

#include <cstdint>

class IFishEntity;
struct FishGeneralInfo;

// A part of a component fish, which lives as long as the fish does.
class IFishComponent {
 public:
  virtual ~IFishComponent() = default;

  // At the start of every life.
  virtual void OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) = 0;
  // When the body has been bound.
  virtual void OnFishLoaded() = 0;
  virtual void OnLogicUpdate() = 0;
  // Every frame.
  virtual void OnMonoUpdate() = 0;
  virtual void OnDestroy() = 0;
  // Only from a fish that forwards its death.
  virtual void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) = 0;
};
