#pragma once

#include <cstdint>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

// Space is left-handed: x right, y up, z forward. Angles are degrees.
using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Mat4 = glm::mat4;

inline constexpr Vec3 kRight{1, 0, 0};
inline constexpr Vec3 kUp{0, 1, 0};
inline constexpr Vec3 kForward{0, 0, 1};

struct Color {
  float r = 1;
  float g = 1;
  float b = 1;
  float a = 1;

  // 0xRRGGBB
  static constexpr Color Rgb(uint32_t rgb, float alpha = 1) {
    return {(rgb >> 16 & 255) / 255.f, (rgb >> 8 & 255) / 255.f, (rgb & 255) / 255.f, alpha};
  }
  Color operator*(const Color& other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
  bool operator==(const Color&) const = default;
};

struct Rect {
  float x = 0;
  float y = 0;
  float width = 0;
  float height = 0;

  bool Contains(Vec2 point) const {
    return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
  }
  bool operator==(const Rect&) const = default;
};

// Euler angles turn about z, then x, then y, and are read back between 0 and 360.
Quat FromEuler(Vec3 degrees);
Vec3 ToEuler(Quat rotation);
// The rotation that turns the z axis to `forward`; no turn for a zero vector.
Quat LookRotation(Vec3 forward, Vec3 up = kUp);
// Zero for a vector too short to have a direction.
Vec2 Normalized(Vec2 vector);
Vec3 Normalized(Vec3 vector);

// These don't clamp `t`.
template <class T>
T Lerp(const T& from, const T& to, float t) {
  return from + (to - from) * t;
}
Color Lerp(const Color& from, const Color& to, float t);

inline float Clamp01(float value) { return value > 0 ? (value < 1 ? value : 1) : 0; }

// Each throws where the result doesn't exist: a number out of range or not a number, a divisor of 0.
int ToInt(double number);  // cuts toward zero
int64_t ToInt64(double number);
int RoundToInt(double number);  // halves go to the even neighbour
int64_t Divide(int64_t dividend, int64_t divisor);
int64_t Remainder(int64_t dividend, int64_t divisor);
