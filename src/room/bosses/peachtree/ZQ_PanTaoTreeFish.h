#pragma once

#include "room/bosses/presented/RisingFish.h"

// The peach tree, which is worth the more the longer it swims. Its kill is shown by `ZQ_PanTaoTreePanel`.
class ZQ_PanTaoTreeFish : public RisingFish {
 public:
  void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override;
};
