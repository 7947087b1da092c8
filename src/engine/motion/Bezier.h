/*
 * Evaluates quadratic and cubic Bezier curves as weighted sums of their points. The weights add up
 * to 1 at each rate, so rate 0 gives the start and rate 1 the end. The classes keep a set of
 * points and hand them to the templates.
 */
#pragma once

#include "engine/core/Maths.h"

// Points on Bezier curves, of numbers or vectors. The rate isn't clamped.
template <class T>
T QuadraticBezier(float rate, const T& start, const T& control, const T& end) {
  const float rest = 1 - rate;
  // Halfway the weights are 0.25, 0.5 and 0.25, so the curve bends towards the control point
  // without reaching it.
  return rest * rest * start + 2 * rate * rest * control + rate * rate * end;
}

template <class T>
T CubicBezier(float rate, const T& start, const T& first, const T& second, const T& end) {
  const float rest = 1 - rate;
  return rest * rest * rest * start + 3 * rate * rest * rest * first + 3 * rate * rate * rest * second +
         rate * rate * rate * end;
}

class Bezier2Order {
 public:
  Vec3 m_p0{0};
  Vec3 m_p1{0};
  Vec3 m_p2{0};

  Bezier2Order() = default;
  Bezier2Order(Vec3 start, Vec3 control, Vec3 end) : m_p0(start), m_p1(control), m_p2(end) {}

  Vec3 GetPointAtRate(float r) const { return QuadraticBezier(r, m_p0, m_p1, m_p2); }
  // Uses only the numbers passed in, not the stored points.
  float GetValueAtRate(float r, float v0, float v1, float v2) const { return QuadraticBezier(r, v0, v1, v2); }
};

class Bezier3Order {
 public:
  Vec3 m_p0{0};
  Vec3 m_p1{0};
  Vec3 m_p2{0};
  Vec3 m_p3{0};

  Bezier3Order() = default;
  Bezier3Order(Vec3 start, Vec3 first, Vec3 second, Vec3 end) : m_p0(start), m_p1(first), m_p2(second), m_p3(end) {}

  Vec3 GetValueAtRate(float r) const { return CubicBezier(r, m_p0, m_p1, m_p2, m_p3); }
  float GetValueAtRate(float r, float v0, float v1, float v2, float v3) const { return CubicBezier(r, v0, v1, v2, v3); }
};
