/*
 * Draws what a special fish pays. The builders keep their bounds by value and return a function,
 * which takes its luck from the Draw that it is called with.
 */
#include "localserver/room/bosses/Prize.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "localserver/Chance.h"

namespace localserver {

Prize Prize::OfBursts(std::vector<int> bursts) {
  // Braced members are initialised in order, so the sum is taken before the list is moved away.
  return {.total = std::reduce(bursts.begin(), bursts.end()), .bursts = std::move(bursts)};
}

int Draw::Between(int least, int most, int step) const {
  // The upper bound of the range is exclusive, hence the 1: from 100 to 400 by tens there are 31
  // choices.
  return least + step * chance.Range(0, (most - least) / step + 1);
}

int Draw::OneOf(const std::vector<int>& choices) const { return choices.at(chance.Range(0, choices.size())); }

std::vector<int> Draw::Split(int total, int parts) const {
  constexpr int kLeastWeight = 100;
  std::vector<int> split(parts);
  for (int& weight : split) weight = Between(kLeastWeight, 2 * kLeastWeight);
  int weightLeft = std::reduce(split.begin(), split.end());
  int spare = total - parts;
  for (int& part : split) {
    // Each part takes its weight's share of what is left, so the last takes the whole rest and the
    // sum is exact: 10 by weights of 100 and 150 gives 4 and 6.
    const int share = int64_t{spare} * part / weightLeft;
    weightLeft -= part;
    spare -= share;
    part = 1 + share;
  }
  return split;
}

PrizeDraw TotalBetween(int least, int most, int step) {
  return [=](const Draw& draw) { return Prize{.total = draw.Between(least, most, step)}; };
}

PrizeDraw TotalByDoublings(int least, int most, int step) {
  return [=](const Draw& draw) {
    // The added step gives the greatest total a range of its own before the rounding down.
    const double total = least * std::pow(double(most + step) / least, draw.chance.Fraction());
    return Prize{.total = std::min(static_cast<int>(total), most) / step * step};
  };
}

PrizeDraw Bursts(int leastTotal, int mostTotal, int fewest, int most) {
  return [=](const Draw& draw) {
    const int total = draw.Between(leastTotal, mostTotal, Prize::kStep);
    return Prize::OfBursts(draw.Split(total, draw.Between(fewest, most)));
  };
}

PrizeDraw TotalWithBlast(int leastTotal, int mostTotal, int blast) {
  return [=](const Draw& draw) {
    return Prize{.total = draw.Between(leastTotal, mostTotal, Prize::kStep), .bursts = {blast}};
  };
}

PrizeDraw Sections(int leastTotal, int mostTotal, int perSection, int mostSections, int step) {
  return [=](const Draw& draw) {
    const int total = draw.Between(leastTotal, mostTotal, Prize::kStep);
    const int sections = std::clamp(total / perSection, 1, mostSections);
    // Splitting steps instead of points keeps the sections whole: 350 by hundreds makes 3 sections
    // out of 35 tens.
    std::vector<int> values = draw.Split(total / step, sections);
    for (int& value : values) value *= step;
    return Prize{.total = total, .values1 = {sections}, .values2 = values};
  };
}

Prize TimesItsBase(const Draw& draw) { return {.total = draw.base * draw.Between(1, 3), .values1 = {draw.base}}; }

}  // namespace localserver
