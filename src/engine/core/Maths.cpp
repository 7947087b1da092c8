/*
 * Converts between Euler angles, directions and quaternions, and does checked number conversion
 * and integer division. Vectors too short to have a direction become zero, which the look rotation
 * relies on to spot unusable input.
 */
#include "engine/core/Maths.h"

#include <cmath>
#include <stdexcept>

namespace {

constexpr float kShortest = 1e-5f;

float FullTurnDegrees(float radians) {
  constexpr float kRoundingNoise = 1e-4f;  // without it an unturned axis could read 360
  const float degrees = glm::degrees(radians);
  // An angle of -90 reads 270, while -0.00005 reads 0.
  return degrees < -kRoundingNoise ? degrees + 360 : std::max(degrees, 0.f);
}

template <class Vector>
Vector UnitOrZero(Vector vector) {
  const float length = glm::length(vector);
  return length > kShortest ? vector / length : Vector(0);
}

void CheckDivisor(int64_t dividend, int64_t divisor) {
  if (divisor == 0) throw std::domain_error("division by zero");
  // The negated minimum doesn't fit into 64 bits, and the remainder overflows with it.
  if (divisor == -1 && dividend == INT64_MIN) throw std::range_error("quotient out of range");
}

}  // namespace

Quat FromEuler(Vec3 degrees) {
  const Vec3 radians = glm::radians(degrees);
  return glm::angleAxis(radians.y, kUp) * glm::angleAxis(radians.x, kRight) * glm::angleAxis(radians.z, kForward);
}

Vec3 ToEuler(Quat rotation) {
  const glm::mat3 axes = glm::mat3_cast(rotation);
  // The third column is the turned z axis, and its horizontal length is the cosine of x. As that
  // is never negative, x stays between -90 and 90 before wrapping.
  const float cosX = std::hypot(axes[2].x, axes[2].z);
  const float x = std::atan2(-axes[2].y, cosX);
  // Looking straight up or down, y and z turn about the same axis; y takes it all.
  const bool upright = cosX < 1e-4f;
  const float y = upright ? std::atan2(-axes[0].z, axes[0].x) : std::atan2(axes[2].x, axes[2].z);
  const float z = upright ? 0 : std::atan2(axes[0].y, axes[1].y);
  return {FullTurnDegrees(x), FullTurnDegrees(y), FullTurnDegrees(z)};
}

Quat LookRotation(Vec3 forward, Vec3 up) {
  const Vec3 z = Normalized(forward);
  if (z == Vec3(0)) return {1, 0, 0, 0};
  Vec3 x = Normalized(glm::cross(up, z));
  // Here up is parallel to z or has no direction. Looking steeply up uses backward as the
  // substitute and looking steeply down uses forward, so that x still points right.
  if (x == Vec3(0)) x = Normalized(glm::cross(std::abs(z.y) > 0.9f ? -z.y * kForward : kUp, z));
  return glm::quat_cast(glm::mat3(x, glm::cross(z, x), z));
}

Vec2 Normalized(Vec2 vector) { return UnitOrZero(vector); }
Vec3 Normalized(Vec3 vector) { return UnitOrZero(vector); }

Color Lerp(const Color& from, const Color& to, float t) {
  return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}

int ToInt(double number) {
  // Written as a negation so that NaN, which fails every comparison, throws too. 2147483647.9
  // passes because the cast cuts it to the maximum.
  if (!(number > INT32_MIN - 1.0 && number < INT32_MAX + 1.0)) throw std::range_error("number out of range");
  return static_cast<int>(number);
}

int64_t ToInt64(double number) {
  // The upper bound is exclusive because a double can't hold INT64_MAX exactly, but can hold 2 to
  // the 63rd.
  if (!(number >= -0x1p63 && number < 0x1p63)) throw std::range_error("number out of range");
  return static_cast<int64_t>(number);
}

// Rounding precedes the range check, so 2147483647.5 throws.
int RoundToInt(double number) { return ToInt(std::nearbyint(number)); }

int64_t Divide(int64_t dividend, int64_t divisor) {
  CheckDivisor(dividend, divisor);
  return dividend / divisor;
}

int64_t Remainder(int64_t dividend, int64_t divisor) {
  CheckDivisor(dividend, divisor);
  return dividend % divisor;
}
