#pragma once

#include <string>
#include <string_view>

#include "net/records/lobby/PresentRecords.h"

namespace localserver {

// The password that guards an account's presents and its safe box, apart from that of its login.
struct SecondPassword {
  static constexpr int kMistakesAllowed = 5;  // in a row; the last of them locks it

  std::string hash;  // empty while none is set
  int mistakes = 0;
  int64_t lockedUntil = 0;  // Unix seconds

  bool IsSet() const { return !hash.empty(); }
  int SecondsLocked() const;
  // Also ends a lock.
  void Set(std::string_view password);
  // Counts the mistakes, so a handler that was given a wrong one returns, and doesn't throw.
  SecondPasswordResult Check(std::string_view password);
};

}  // namespace localserver
