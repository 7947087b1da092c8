/*
 * Holds fixed vectors and one shared scratch vector.
 */
#pragma once

#include "engine/core/Maths.h"

// Vectors that scripts and panels use as fixed values.
class ZQ_ConstData {
 public:
  static inline const Vec3 V_X_POINT_THREE{0.3f, 0, 0};
  static inline const Vec3 V_HALF{0.5f, 0.5f, 0.5f};
  static inline const Vec3 V_Z_180{0, 0, 180};
  static inline const Vec3 V_Z_360{0, 0, 360};
  static inline const Vec3 V_Z_POINT_FOUR{0, 0, 0.4f};
  static inline const Vec3 V_Z_JX{1, 1, -1};
  static inline Vec3 V_TEMP{0, 0, 0};

  // Overwrites V_TEMP as well, so whoever reads that directly sees the latest call; the returned
  // copy stays as it is.
  static Vec3 getV3(float x, float y, float z) { return V_TEMP = {x, y, z}; }
};
