#pragma once

#include <cstdint>

// The game's one source of chance, for the main thread.
class Random {
 public:
  static void Seed(uint64_t seed);

  // Never `high`, unless the two are equal.
  static int Range(int low, int high);
  // Both ends included.
  static float Range(float low, float high);
};
