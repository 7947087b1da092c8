#pragma once

#include "net/Wire.h"

// Reply 257.
struct WeekCardInfoResDef {
  enum ShowType { kNewcomerOnSale = 1, kNewcomerHeld, kRegular };

  int32_t iShowType = 0;
  int32_t iLeftDays = 0;
  std::array<int32_t, 2> iUnused{};
  std::array<int32_t, 5> iPropIds{};
  std::array<int32_t, 5> iPropNums{};
};
WIRE_SIZE(WeekCardInfoResDef, 56);

// In reply 27: what the week card brings today. The two above 0 are followed by a `WeekRewardDef`.
enum WeekRewardType { kNoNewcomerNoble = -2, kNoSilverNoble, kWeekRewardCollected, kNewcomerReward, kSilverReward };
