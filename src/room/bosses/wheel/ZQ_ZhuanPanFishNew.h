#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// The wheel fish. Its killer plays the wheel (`ZQ_ZhuanPanFishPanel`), which also pays.
class ZQ_ZhuanPanFishNew : public ZQ_SpecialAnimatedFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleDrop(int64_t iExtraMoney) override;
};
