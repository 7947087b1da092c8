#pragma once

#include <cstdint>

#include "engine/core/Clock.h"

// Lets a layer of drops take even steps, one a frame at most, whatever the frame rate.
struct StepClock {
  static constexpr int kStepMs = 50;

  // `lastTime` is when the last step was due, and 0 before the first.
  static bool IsDue(int64_t& lastTime) {
    const int64_t now = Clock::SteadyMs();
    if (lastTime == 0) lastTime = now;
    if (now - lastTime < kStepMs) return false;
    lastTime += kStepMs;
    return true;
  }
};
