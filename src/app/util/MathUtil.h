#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Maths.h"

class MathUtil {
 public:
  static constexpr uint64_t ONE_KB = 1024;
  static constexpr uint64_t ONE_MB = 1024 * ONE_KB;
  static constexpr uint64_t ONE_GB = 1024 * ONE_MB;

  static void SetRandomSeed(int seed);
  // Never `max`, unless the two are equal.
  static int RandInt(int min, int max);
  static float RandFloat(float min, float max);
  // In the level plane around the point.
  static Vec3 GetRandPointInDistance(Vec3 point, float minDistance, float maxDistance);

  // The limits may come in either order.
  static float Clamp(float value, float a, float b);
  // Where item `index` stands, of `count` that are `space` apart and centred on 0.
  static float DivisionValue(int count, int index, float space);

  // Of the line through `p1` and `p2`. False on the line, and for a line that has no such side.
  static bool CheckIfPointOnTheLineRight(Vec2 point, Vec2 p1, Vec2 p2);
  static bool CheckIfPointOnTheLineTop(Vec2 point, Vec2 p1, Vec2 p2);

  // "3MB": whole units, cut.
  static std::string ByteToString(uint64_t n);
  // {"3", "MB"}
  static std::vector<std::string> ByteToStringSplit(uint64_t n);

  // Null is equal to null only.
  template <class T>
  static bool CheckIfListEquals(const std::vector<T>* list1, const std::vector<T>* list2) {
    return list1 && list2 ? *list1 == *list2 : list1 == list2;
  }
};
