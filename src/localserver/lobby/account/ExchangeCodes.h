#pragma once

#include <string>

namespace localserver {

struct Caller;

// The code by which the operator recognises a player. A new one is drawn when its time is up.
struct BindCode {
  std::string code;
  int64_t expiresAt = 0;  // Unix seconds

  int SecondsLeft() const;
};

const BindCode& CurrentBindCode(Caller& caller);

}  // namespace localserver
