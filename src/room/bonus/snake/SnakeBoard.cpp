/*
 * Walks all rolls from the first cell, files each path under the sum of its boxes, and replays a
 * path to count the boxes it opens.
 */
#include "room/bonus/snake/SnakeBoard.h"

namespace snake_board {

namespace {

constexpr int kHighestRoll = 6;

int GoalOf(int cell) { return steps[cell] < 0 ? -steps[cell] : cell; }

void RollOn(int cell, int sum, const Rolls& rolls, std::map<int, std::vector<Rolls>>& all) {
  // A path may end early: 5, 6, 6 goes by ladders to 12 and 33, then to 39, and is filed under
  // 2000 + 8000 = 10000.
  if (std::ssize(rolls) == kRolls || cell == MAX_INDEX) {
    all[sum].push_back(rolls);
    return;
  }
  for (int roll = 1; roll <= kHighestRoll && cell + roll <= MAX_INDEX; ++roll) {
    const int next = GoalOf(cell + roll);
    Rolls longer = rolls;
    longer.push_back(roll);
    RollOn(next, sum + steps[next], longer, all);
  }
}

}  // namespace

const std::map<int, std::vector<Rolls>>& AllRolls() {
  static const auto all = [] {
    std::map<int, std::vector<Rolls>> found;
    RollOn(0, 0, {}, found);
    return found;
  }();
  return all;
}

int CountBoxes(const Rolls& rolls) {
  int cell = 0, boxes = 0;
  for (const int roll : rolls) {
    cell = GoalOf(cell + roll);
    if (steps[cell] > 0) ++boxes;
  }
  return boxes;
}

}  // namespace snake_board
