#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

class TrailRenderer;

// The elf princess of the forest. When she dies, only smoke is left of her.
class ZQ_ForestElfPrincess : public ZQ_StandbyEffFish {
 public:
  Ref<TrailRenderer> trailEff;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
};
