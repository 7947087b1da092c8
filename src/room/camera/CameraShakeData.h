#pragma once

#include <memory>

#include "engine/core/Maths.h"

class Curve;

// One sample of a shake.
struct ShakeTransInfo {
  Vec3 position{0};
  Vec3 rotation{0};   // degrees
  float percent = 0;  // its weight, which the service gives it
};

// A request to shake the cameras, evenly and for a time. Whoever makes it keeps it, and cancels it by showing it again.
class CameraShakeData {
 public:
  float duration = 0;
  float Magnitude = 0;  // 0 to 5

  CameraShakeData() = default;
  explicit CameraShakeData(float duration) : duration(duration) {}
  virtual ~CameraShakeData() = default;

  float GetDuration() const { return duration; }
  // `currentTime` counts from when it was queued.
  virtual ShakeTransInfo CalculateShakeData(float currentTime) const;
};

// Its strength follows a curve from time 0 to 1. It starts out as the usual shake, which dies away in two seconds.
class CurveCameraShakeData : public CameraShakeData {
 public:
  std::shared_ptr<Curve> ShakeCurve = FadingCurve();

  CurveCameraShakeData() : CurveCameraShakeData(2) {}
  explicit CurveCameraShakeData(float duration) : CameraShakeData(duration) { Magnitude = 1; }

  static std::shared_ptr<Curve> FadingCurve();
  ShakeTransInfo CalculateShakeData(float currentTime) const override;
};

// Lasts until it is cancelled, and is as strong at any frame rate.
class TimelineCameraShakeData : public CameraShakeData {
 public:
  TimelineCameraShakeData() : CameraShakeData(-1) {}

  ShakeTransInfo CalculateShakeData(float currentTime) const override;
};

// Swings along one line, and sways.
class PosAndRotateShakeData : public TimelineCameraShakeData {
 public:
  float Duration = 0;
  float Speed = 0;
  float RotationDamper = 0;  // 1: no sway
  Vec3 StartDirection{0};    // the service draws these two
  float RandomStart = 0;

  ShakeTransInfo CalculateShakeData(float currentTime) const override;
};

// What the service and the shakes that drive themselves have in common.
namespace camera_shake {

Vec3 RandomDirection();
// Angles that wander smoothly as `u` grows.
Vec3 Sway(float u);
// Where in the noise a shake begins.
float RandomNoiseStart();

}  // namespace camera_shake
