#pragma once

#include <algorithm>
#include <cstdint>

#include "engine/core/Clock.h"

// Limits that the client and the local server both go by. The client's scripts may change its own copies of them.
namespace rules {

// Who has more is let into no room. No exchange leads above that of the energy.
inline constexpr int64_t kMostGoldInARoom = 2'000'000'000;
inline constexpr int64_t kMostEnergyInARoom = 1'000'000'000;
// Higher bets aren't unlocked with gems, but forged.
inline constexpr int kHighestBetForGems = 1000;
// Who has unlocked less can't break the piggy bank.
inline constexpr int kLeastBetForPiggyBank = 30;

constexpr int ReliefsADay(int vipLevel) { return vipLevel < 1 ? 3 : 5; }

// The VIP levels from which the grades of fury and of the split gun may be used.
inline constexpr int kViolentOneVipLevel = 2;
inline constexpr int kTwoShotVipLevel = 4;
inline constexpr int kViolentTwoVipLevel = 8;
inline constexpr int kThreeShotVipLevel = 11;
// From this one on, what a gun hits while it is locked swims more slowly for a while.
inline constexpr int kSlowingLockVipLevel = 6;
// A gun, wing or prop that is good for so many days never expires.
inline constexpr int kLeastDaysForEver = 3000;
// When it expires after so many more days. What has expired already begins anew. 0, which is never, from 2038 on: the
// fields hold no later date.
constexpr int ExpiryAfter(int64_t days, int64_t expiry, int64_t now) {
  const int64_t end = std::max(expiry, now) + days * kSecondsADay;
  return end > INT32_MAX ? 0 : std::max<int64_t>(end, 1);
}

}  // namespace rules
