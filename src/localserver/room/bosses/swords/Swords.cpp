// The sword of the seven stars. Its win is up to seven strokes, the last of which its show splits into tenths.

#include <algorithm>

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kMostStrokes = 7;
constexpr int kPerStroke = 200;

Prize Strokes(const Draw& draw) {
  const int total = draw.Between(200, 1600, Prize::kStep);
  const int strokes = std::clamp(total / kPerStroke, 1, kMostStrokes);
  std::vector<int> multiples = draw.Split(total / Prize::kStep, strokes);
  for (int& multiple : multiples) multiple *= Prize::kStep;
  return {.total = total, .values1 = {strokes}, .values2 = multiples};
}

const FishRules kSevenStars({.type = 1590, .family = Family::Show, .draw = Strokes});

}  // namespace

}  // namespace localserver
