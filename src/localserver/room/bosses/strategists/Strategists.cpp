// The strategists of water and of thunder. The second's win is up to eight multiples. Each
// is a section of his show, which splits it into tenths.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kPerSection = 150;

Prize Bolts(const Draw& draw) {
  const int total = draw.Between(200, 1200, Prize::kStep);
  const int sections = total / kPerSection;
  std::vector<int> multiples = draw.Split(total / Prize::kStep, sections);
  for (int& multiple : multiples) multiple *= Prize::kStep;
  return {.total = total, .values1 = {sections}, .values2 = multiples};
}

const FishRules kOfWater({.type = 1586, .family = Family::Show, .draw = TotalBetween(200, 800)});
const FishRules kOfThunder({.type = 1587, .family = Family::Show, .draw = Bolts});

}  // namespace

}  // namespace localserver
