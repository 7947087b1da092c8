#pragma once

#include "engine/core/Maths.h"

class CrossUtil {
 public:
  // Where the endless line through the first two points meets that through the last two; (0, 0) when they don't.
  static Vec2 GetCrossPoint(Vec2 vecPoint1, Vec2 vecPoint2, Vec2 vecPoint3, Vec2 vecPoint4, bool& bIsCross);
};
