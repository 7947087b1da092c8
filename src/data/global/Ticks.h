#pragma once

#include <cstdint>

#include "engine/core/Clock.h"

// Moments as the preferences keep them: what a calendar and a clock on the wall show, counted in steps of 100 ns from
// the start of the year 1.
namespace ticks {

inline constexpr int64_t kPerMs = 10'000;
inline constexpr int64_t kPerSecond = 1000 * kPerMs;
inline constexpr int64_t kAt1970 = 62'135'596'800 * kPerSecond;

inline int64_t Of(const DateTime& moment) { return kAt1970 + moment.UtcToUnixMs() * kPerMs; }
inline int64_t LocalNow() { return Of(Clock::LocalNow()); }
inline int64_t UtcNow() { return kAt1970 + Clock::WallMs() * kPerMs; }
inline int64_t UtcSeconds() { return UtcNow() / kPerSecond; }

// From 1 to 366.
inline int DayOfYear(const DateTime& moment) {
  return (Of(moment) - Of({moment.year})) / (kSecondsADay * kPerSecond) + 1;
}
inline int Today() { return DayOfYear(Clock::LocalNow()); }

}  // namespace ticks
