// The mech warrior: its treasures, its energy cells and, with all four of them, a roller's bonus add up to the prize.

#include "localserver/Chance.h"
#include "localserver/room/bosses/GameNotices.h"
#include "room/bonus/mech/Treasures.h"

namespace localserver {

namespace {

using namespace mech_treasures;

const std::vector<int> kWeights = {30, 25, 18, 12, 8, 5, 2};
constexpr int kFewestTreasures = 4;
constexpr int kMostTreasures = 8;
const std::vector<int> kChancesOfCells = {30, 26, 20, 12, 12};  // by their count
constexpr int kAllCells = 4;
constexpr int kLeastBonus = 100;
constexpr int kMostBonus = 2000;

Prize OpenHolds(const Draw& draw) {
  Prize prize;
  for (int left = draw.Between(kFewestTreasures, kMostTreasures); left > 0; --left) {
    const int treasure = draw.chance.Weighted(kWeights);
    prize.values1.push_back(treasure + 1);
    prize.total += kPoints[treasure];
  }
  const int cells = draw.chance.Weighted(kChancesOfCells);
  const int bonus = cells == kAllCells ? TotalByDoublings(kLeastBonus, kMostBonus)(draw).total : 0;
  prize.values3 = {cells, bonus};
  prize.total += cells * kCellPoints + bonus;
  return prize;
}

const FishRules kMechWarrior(
    {.type = 490, .family = Family::Game, .draw = OpenHolds, .notices = MechWarriorNotices, .pace = {.closing = 18}});

}  // namespace

}  // namespace localserver
