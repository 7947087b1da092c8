#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The panda of the bamboo grove. `ZQ_PandaFishPanel` shows and pays its prize, whoever has killed it.
class ZQ_PandaFish : public ZQ_StandbyEffFish {
 public:
  void HandleDrop(int64_t iExtraMoney) override;
};
