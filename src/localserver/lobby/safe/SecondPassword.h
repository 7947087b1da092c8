#pragma once

#include <string>
#include <string_view>

#include "localserver/Limits.h"

namespace localserver {

// The password that guards an account's presents and its safe box, apart from that of its login.
struct SecondPassword {
  std::string hash;  // empty while none is set
  Mistakes guesses;

  bool IsSet() const { return !hash.empty(); }
  int SecondsLocked() const { return guesses.SecondsLocked(); }
  // Also ends a lock.
  void Set(std::string_view password);
  // Counts the mistakes, so a handler that was given a wrong one returns, and doesn't throw.
  SecondPasswordResult Check(std::string_view password);
};

}  // namespace localserver
