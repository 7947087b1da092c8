#pragma once

#include "room/bosses/special/IHandleKillSpecialFish.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// The water strategist as an older fish, for the scripts, which alone make one.
class ZQ_WaterZhuGeLiang : public ZQ_SpecialAnimatedFish, public IHandleKillSpecialFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetAppearEffShow(bool bShow) override;
  void SetStandbyEffShow(bool bShow) override;
  void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override;

 private:
  void StartLeaving();
};
