// The wheel fish: a base score of its wheel, times the sum of up to eight multipliers of its ring.

#include "data/config/ZQ_GameExtraConfig.h"
#include "localserver/Chance.h"
#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr size_t kMostMultipliers = 8;
constexpr double kChanceOfAnother = 0.6;
constexpr int kHundredths = 100;

Prize Spin(const Draw& draw) {
  const ZhuanPanFishConfig& wheel = ZQ_GameExtraConfig::Instance()->ZhuanPanFishConfig;
  const int base = draw.OneOf(wheel.baseScore);
  std::vector<int> multipliers;
  int sum = 0;
  do {
    sum += multipliers.emplace_back(draw.OneOf(wheel.multiplier));
  } while (multipliers.size() < kMostMultipliers && draw.chance.Happens(kChanceOfAnother));
  return {.total = base * sum / kHundredths, .values2 = {base}, .values3 = multipliers};
}

const FishRules kWheelFish({.type = 178, .family = Family::Show, .draw = Spin, .killerReportsEnd = true});

}  // namespace

}  // namespace localserver
