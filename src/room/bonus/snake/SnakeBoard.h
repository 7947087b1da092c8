#pragma once

#include <array>
#include <map>
#include <vector>

// The board of the fly snake's game: 40 cells with treasure boxes, three ladders and two snakes, which the piece
// crosses in four rolls at the most. The server names the sum of the boxes, and the client plays rolls that come to it.
namespace snake_board {

inline constexpr int kCells = 40;
inline constexpr int MAX_INDEX = kCells - 1;
inline constexpr int kRolls = 4;
inline constexpr int kNearTheEnd = 33;  // beyond it the snake's head wakes before each roll
inline constexpr double kSecondsToWake = 2;

// By cell: the worth of its box, or the cell to which it leads, negated.
inline constexpr std::array<int, kCells> steps{0,   0, 200,  0, 0,   -12,  0,   0,   0,    -27, 3000, 0,   0,   0,
                                               500, 0, 0,    0, -33, 5000, 0,   0,   1000, 0,   -10,  0,   300, 0,
                                               0,   0, 4000, 0, 0,   2000, -20, 800, 0,    0,   0,    8000};

using Rolls = std::vector<int>;

// All that can be rolled, by the sum of its boxes. Those that carry the piece beyond the last cell are left out: the
// board has no way back, and the others come to every sum.
const std::map<int, std::vector<Rolls>>& AllRolls();

// So many boxes do these rolls open.
int CountBoxes(const Rolls& rolls);

}  // namespace snake_board
