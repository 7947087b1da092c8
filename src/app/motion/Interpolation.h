#pragma once

#include "engine/core/Maths.h"

// The way from one point of a fish's track to the next.
class IInterpolation {
 public:
  virtual ~IInterpolation() = default;
  virtual Vec3 GetInterpolate(float percent, Vec3 startPos, Vec3 endPos) const = 0;
};

class LinearInterpolator final : public IInterpolation {
 public:
  Vec3 GetInterpolate(float percent, Vec3 startPos, Vec3 endPos) const override {
    return Lerp(startPos, endPos, Clamp01(percent));
  }
};

// Keeps the start's height, and runs on past either end. With its control point halfway, the curve is a straight line.
class QuadraticBezierInterpolator final : public IInterpolation {
 public:
  Vec3 GetInterpolate(float percent, Vec3 startPos, Vec3 endPos) const override {
    return Lerp(startPos, Vec3(endPos.x, startPos.y, endPos.z), percent);
  }
};
