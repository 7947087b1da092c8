#pragma once

#include <string>
#include <utility>

#include "engine/core/Clock.h"

struct LHDB_Define {
  static constexpr int WIN_TIME_LV2 = 200;  // the pay from which a group gets the big show

  // Seconds since 1970.
  static int GetSysTime() { return Clock::WallMs() / 1000; }

  template <class T>
  static void SwapTwo(T& a, T& b) {
    std::swap(a, b);
  }

  // Each level has its own set of stones.
  static std::string StonePicture(int level, int type) { return "lhdb_obj_" + std::to_string(10 * (level - 1) + type); }
};
