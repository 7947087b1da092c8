#pragma once

#include <array>
#include <vector>

// How a robot's prize is found in its bombs: so many cuts succeed, and each brings a piece. Which wire is cut plays no
// part.
struct BombPrize {
  static constexpr int kBombs = 5;

  std::vector<int> m_arrBet;             // the pieces, the smallest first
  std::array<int, kBombs> m_arrOrder{};  // in which the bombs are cut, the great one last

  static BombPrize Of(int total);
};
