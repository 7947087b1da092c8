#pragma once

#include <cstdint>
#include <optional>
#include <vector>

// A room that suits a player, and the bet at which the gold lasts for as many shots as that room expects.
struct FitRoom {
  int type = 0;
  int bet = 0;

  // The last of the rooms whose lowest bet is unlocked and can be paid so often.
  static std::optional<FitRoom> Among(const std::vector<int>& roomTypes, int64_t unlockedBet, int64_t gold);
};
