#pragma once

#include "engine/core/Clock.h"

// The server counts pets and ships by the calendar, the aquarium by its own steps. This tells what the steps have
// missed.
class ClockChange {
 public:
  // The seconds by which the clock on the wall has jumped since the last call: the machine has slept, or somebody has
  // set the clock, maybe back.
  int TakeSeconds() {
    const int seconds = (Ahead() - knownMs_) / 1000;
    knownMs_ += seconds * 1000;
    return seconds;
  }

 private:
  static int64_t Ahead() { return Clock::WallMs() - Clock::SteadyMs(); }

  int64_t knownMs_ = Ahead();
};
