#pragma once

#include "room/bosses/special/IHandleKillSpecialFish.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// The lantern octopus. Its killer plays on its marquee (`ZQ_OctopusPanel`), which also pays.
class ZQ_OctopusFish : public ZQ_SpecialAnimatedFish, public IHandleKillSpecialFish {
 public:
  void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override;
};
