#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// Master Taiyi, whose prize is shown by the skills of `ZQ_TaiyiPanel`.
class ZQ_TaiYi : public ZQ_SpecialAnimatedFish {
 public:
  void HandleDrop(int64_t iExtraMoney) override;
};
