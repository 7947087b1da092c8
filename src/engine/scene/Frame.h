#pragma once

#include "engine/core/ListenerList.h"

// One frame, in its one order: input and widget events; fixed steps; first-frame steps; frame steps; routines and
// delayed calls; tweens; clips and timelines; late steps; layout; draw; end-of-frame routines; destruction.
class Frame {
 public:
  // Where the systems that are no components hook in. Each is called before the components' step of the same name.
  enum class Phase { Input, Tween, Animation, Layout, Draw };
  static Event<>& On(Phase phase);

  // Runs `work` at the start of the next frame. Any thread may ask.
  static void Post(Action work);

  static void Run();

  // With a simulated clock: lets what is under way arrive, moves the clock on, and runs a frame.
  static constexpr double kSimulatedLength = 1.0 / 30;
  static void RunSimulated(double length = kSimulatedLength);
};
