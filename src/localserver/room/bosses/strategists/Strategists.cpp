// The strategists of water and of thunder. The second's win is up to eight multiples, each a section of his show.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kStep = 10;  // his show splits a multiple into tenths
constexpr int kPerSection = 150;

Prize Bolts(const Draw& draw) {
  const int total = draw.Between(200, 1200, kStep);
  const int sections = total / kPerSection;
  std::vector<int> multiples = draw.Split(total / kStep, sections);
  for (int& multiple : multiples) multiple *= kStep;
  return {.total = total, .values1 = {sections}, .values2 = multiples};
}

const FishRules kOfWater({.type = 1586, .family = Family::Show, .draw = TotalBetween(200, 800, kStep)});
const FishRules kOfThunder({.type = 1587, .family = Family::Show, .draw = Bolts});

}  // namespace

}  // namespace localserver
