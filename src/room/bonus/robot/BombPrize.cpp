/*
 * Divides a robot's prize into one piece for each cut that succeeds, and shuffles the order of the
 * bombs. The size of the prize sets how many pieces there may be, from none to five.
 */
#include "room/bonus/robot/BombPrize.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Random.h"

namespace {

constexpr int kRound = 100;

struct Cuts {
  int upTo;
  int fewest;
  int most;
};
constexpr Cuts kCuts[] = {{299, 0, 0},  {499, 1, 1},  {1000, 1, 2}, {1499, 2, 2},
                          {2000, 2, 3}, {3000, 3, 4}, {5000, 4, 4}, {INT32_MAX, 5, 5}};

std::vector<int> SplitAtRandom(int total, int parts) {
  std::vector<float> weights;
  for (int i = 0; i < parts; ++i) weights.push_back(Random::Range(0.f, 1.f));
  const float sum = std::max(std::reduce(weights.begin(), weights.end()), 1e-6f);
  std::vector<int> pieces;
  for (const float weight : weights) pieces.push_back(static_cast<int>(double(weight) / sum * total));
  // Each piece was cut down to an integer, so a few units may be missing; one piece takes them, to
  // keep the sum equal to `total`.
  const int lack = total - std::reduce(pieces.begin(), pieces.end());
  (lack >= 0 ? pieces.front() : pieces.back()) += lack;
  return pieces;
}

// Whole hundreds, but for the last.
void Round(std::vector<int>& pieces) {
  std::ranges::sort(pieces);
  int carry = 0;
  for (int& piece : pieces) {
    // Turns 330 and 770 into 300 and 800; a piece below 100 is raised to 100 at the last one's
    // expense.
    const int round = std::max(piece / kRound * kRound, kRound);
    carry += piece - round;
    piece = round;
  }
  pieces.back() += carry;
}

}  // namespace

BombPrize BombPrize::Of(int total) {
  BombPrize prize;
  std::iota(prize.m_arrOrder.begin(), prize.m_arrOrder.end(), 0);
  // Place 4 is left out of the shuffle.
  for (int last = kBombs - 2; last > 0; --last) {
    std::swap(prize.m_arrOrder[last], prize.m_arrOrder[Random::Range(0, last + 1)]);
  }
  const auto row = std::ranges::find_if(kCuts, [&](const Cuts& cuts) { return total <= cuts.upTo; });
  const int successes = Random::Range(row->fewest, row->most + 1);
  if (successes == 0) return prize;
  prize.m_arrBet = SplitAtRandom(total, successes);
  if (successes > 1) Round(prize.m_arrBet);
  return prize;
}
