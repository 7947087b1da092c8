#include "app/util/CrossUtil.h"

namespace {

double Cross(glm::dvec2 a, glm::dvec2 b) { return a.x * b.y - a.y * b.x; }

}  // namespace

Vec2 CrossUtil::GetCrossPoint(Vec2 vecPoint1, Vec2 vecPoint2, Vec2 vecPoint3, Vec2 vecPoint4, bool& bIsCross) {
  const glm::dvec2 first = vecPoint2 - vecPoint1;
  const glm::dvec2 second = vecPoint4 - vecPoint3;
  bIsCross = Cross(first, second) != 0;
  if (!bIsCross) return Vec2(0);
  Vec2 point = glm::dvec2(vecPoint1) + first * (Cross(vecPoint3 - vecPoint1, second) / Cross(first, second));
  // A point on an upright or level line must have exactly its coordinate.
  if (second.x == 0) point.x = vecPoint3.x;
  if (second.y == 0) point.y = vecPoint3.y;
  return point;
}
