#pragma once

#include <cstdint>
#include <string>

// What the screens share that lead to the rooms.
namespace lobby_home {

// How long an entrance waits for a loading screen that leaves late.
inline float EntranceDelay(bool isDelayed) { return isDelayed ? 2 : 0; }

// Jackpots are for show: they climb from somewhere in the upper half of their range, and start over at its top.
inline constexpr double kJackpotTick = 0.05;
int64_t DrawJackpotStart(int64_t least, int64_t most);
int64_t JackpotStep(int64_t least, int64_t most);
std::string JackpotText(int64_t shownGold);

}  // namespace lobby_home
