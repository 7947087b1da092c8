/*
 * Small calculations without state of their own: random draws, placement, sides of a line and byte
 * sizes. The draws share the engine's generator, so seeding it here affects its other users too.
 */
#include "app/util/MathUtil.h"

#include "engine/core/Random.h"
#include "engine/core/Strings.h"

void MathUtil::SetRandomSeed(int seed) { Random::Seed(uint32_t(seed)); }

int MathUtil::RandInt(int min, int max) { return Random::Range(min, max); }

float MathUtil::RandFloat(float min, float max) { return Random::Range(min, max); }

Vec3 MathUtil::GetRandPointInDistance(Vec3 point, float minDistance, float maxDistance) {
  const int angle = RandInt(0, 360);
  const float distance = RandFloat(minDistance, maxDistance);
  // Turns an offset along x about the y axis, so the height stays that of the point.
  return point + FromEuler({0, angle, 0}) * Vec3(distance, 0, 0);
}

// Sorted here, since std::clamp is undefined for limits in the wrong order.
float MathUtil::Clamp(float value, float a, float b) { return std::clamp(value, std::min(a, b), std::max(a, b)); }

// Three items 10 apart stand at -10, 0 and 10.
float MathUtil::DivisionValue(int count, int index, float space) { return index * space + (1 - count) * space * 0.5f; }

bool MathUtil::CheckIfPointOnTheLineRight(Vec2 point, Vec2 p1, Vec2 p2) {
  if (p1.y == p2.y) return false;
  // Compares with the line's x at the point's height: for a line from (0, 0) to (2, 2) and y = 1
  // that is 1.
  return point.x > -(point.y * (p2.x - p1.x) + (p1.x * p2.y - p1.y * p2.x)) / (p1.y - p2.y);
}

bool MathUtil::CheckIfPointOnTheLineTop(Vec2 point, Vec2 p1, Vec2 p2) {
  // Swapping the axes turns "above" into "right of".
  return CheckIfPointOnTheLineRight({point.y, point.x}, {p1.y, p1.x}, {p2.y, p2.x});
}

std::string MathUtil::ByteToString(uint64_t n) { return str::Join(ByteToStringSplit(n), ""); }

std::vector<std::string> MathUtil::ByteToStringSplit(uint64_t n) {
  if (n < ONE_KB) return {std::to_string(n), "B"};
  if (n < ONE_MB) return {std::to_string(n / ONE_KB), "KB"};
  if (n < ONE_GB) return {std::to_string(n / ONE_MB), "MB"};
  return {std::to_string(n / ONE_GB), "GB"};
}
