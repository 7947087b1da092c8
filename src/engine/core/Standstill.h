#pragma once

#include "engine/core/ListenerList.h"

// The time between two simulated frames, in which the main thread waits for the clock's holds.
class Standstill {
 public:
  // What the holds may be waiting for, such as a server on the main thread. It is called at least once in every
  // standstill, and again and again until the holds are gone.
  static Event<>& Work();
  // Has the work called again at once. Any thread may ask.
  static void Wake();
};
