#pragma once

#include <algorithm>
#include <utility>

#include "localserver/Calendar.h"
#include "net/records/lobby/PresentRecords.h"

namespace localserver {

// The wrong guesses at a password, in a row. The last of those that are allowed locks it for a while.
struct Mistakes {
  static constexpr int kAllowed = 5;

  int inARow = 0;
  int64_t lockedUntil = 0;  // Unix seconds

  int SecondsLocked() const { return std::max<int64_t>(lockedUntil - calendar::Now(), 0); }
  void Count(bool wasRight) {
    inARow = wasRight ? 0 : inARow + 1;
    if (inARow == kAllowed) *this = {.lockedUntil = calendar::Now() + kSecondsOfLock};
  }
};

// What may happen only so often in a minute.
struct Pace {
  int64_t minute = 0;
  int count = 0;

  bool Admits(int mostAMinute) {
    constexpr int kSecondsAMinute = 60;
    const int64_t now = calendar::Now() / kSecondsAMinute;
    if (std::exchange(minute, now) != now) count = 0;
    return ++count <= mostAMinute;
  }
};

}  // namespace localserver
