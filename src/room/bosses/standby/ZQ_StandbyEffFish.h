#pragma once

#include "room/bosses/PhaseEffects.h"
#include "room/bosses/standby/ZQ_StandbyFish.h"

// A standby fish with effects for each phase: the base of the machine fish and the room bosses.
class ZQ_StandbyEffFish : public ZQ_StandbyFish, public PhaseEffects {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void HandleRealDead() override;
};

// Its body vanishes when it dies, and only its effects stay.
class ZQ_StandbyDisAppearEffFish : public ZQ_StandbyEffFish {
 public:
  bool bTrailEffInit = false;  // its trails have been brought to where this life began

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
};

// It plays its standby clips at double speed.
class ZQ_StandbyEffFishNew : public ZQ_StandbyEffFish {
 public:
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
};
