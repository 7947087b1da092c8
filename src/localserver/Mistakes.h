#pragma once

#include <algorithm>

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

}  // namespace localserver
