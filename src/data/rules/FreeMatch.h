#pragma once

#include <algorithm>

// The free match, as the client and the local server both go by it.
namespace rules::free_match {

inline constexpr int kLeastGunBet = 50;
inline constexpr int kShots = 1500;
// Who reaches so many points for the first time that day is given gems.
inline constexpr int kPointsForGems = 1600;
inline constexpr int kGemsForPoints = 20;

// The day's first attempt is free. Each one after it costs gems, and raises the result by more percent.
inline constexpr int kMostMoreAttempts = 3;
inline constexpr int kGemsForMore = 20;
inline constexpr int kBonusOfEach = 2;
inline constexpr int kHighestBonus = 6;

constexpr int BonusAfter(int attempts) { return std::min(kHighestBonus, attempts * kBonusOfEach); }

}  // namespace rules::free_match
