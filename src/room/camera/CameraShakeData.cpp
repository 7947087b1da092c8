/*
 * Turns a request's settings and age into one sample of position and rotation. The plain, curve
 * and timeline shakes jump in a new random direction at each call, while PosAndRotateShakeData
 * swings along a fixed line and turns through smooth noise.
 */
#include "room/camera/CameraShakeData.h"

#include <cmath>
#include <numbers>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Noise.h"

namespace {

constexpr float kGain = 10;
constexpr float kUsualFrame = 0.015f;
constexpr float kSwayGain = 0.1f;
constexpr float kNoiseReach = 1000;

// A longer frame counts as a usual one, or else the sea's edge would lie bare.
ShakeTransInfo Jolt(float magnitude, float frameSeconds) {
  // At magnitude 5 the jump is at most 5 * 10 * 0.015 / 2 = 0.375 long, however slow the frame.
  const float seconds = std::min(frameSeconds, kUsualFrame);
  return {.position = camera_shake::RandomDirection() * (magnitude * kGain * seconds) / 2.f};
}

}  // namespace

Vec3 camera_shake::RandomDirection() {
  // An even z and an even angle spread the directions evenly over the sphere; the root makes the
  // length 1.
  const float z = Random::Range(-1.f, 1.f);
  const float angle = Random::Range(0.f, 2 * std::numbers::pi_v<float>);
  return {Vec2(std::cos(angle), std::sin(angle)) * std::sqrt(1 - z * z), z};
}

Vec3 camera_shake::Sway(float u) {
  // Each axis reads the noise along a different line, so they do not move in step. A noise of 0.5
  // leaves just the added bias.
  const Vec3 noise{PerlinNoise(u + kNoiseReach, u + kNoiseReach), PerlinNoise(u, 0), PerlinNoise(0, u)};
  return 2.f * noise - 1.f + Vec3{0.5f, 0.3f, 0.3f};
}

float camera_shake::RandomNoiseStart() { return Random::Range(-kNoiseReach, kNoiseReach); }

ShakeTransInfo CameraShakeData::CalculateShakeData(float) const { return Jolt(Magnitude, Clock::Delta()); }

std::shared_ptr<Curve> CurveCameraShakeData::FadingCurve() { return Curve::Of({{0, 1}, {1, 0}}); }

ShakeTransInfo CurveCameraShakeData::CalculateShakeData(float currentTime) const {
  // Without a curve or a positive duration the strength is 0, which also avoids a division by
  // zero.
  const float strength = ShakeCurve && duration > 0 ? Clamp01(ShakeCurve->Evaluate(currentTime / duration)) : 0;
  return Jolt(strength * Magnitude, Clock::Delta());
}

ShakeTransInfo TimelineCameraShakeData::CalculateShakeData(float) const { return Jolt(Magnitude, kUsualFrame); }

ShakeTransInfo PosAndRotateShakeData::CalculateShakeData(float currentTime) const {
  const float swing = std::sin(Speed * currentTime) * Magnitude * kGain;
  // `Duration` only sets the pace through the noise, and 0 holds it at RandomStart. The shake's
  // end depends on the inherited `duration`, which starts as -1.
  const float progress = Duration != 0 ? currentTime / Duration : 0;
  return {
      .position = StartDirection * (swing * Clock::kFixedDelta) / 2.f,
      .rotation = camera_shake::Sway(RandomStart + Speed * progress / 10) * (swing * kSwayGain * (1 - RotationDamper))};
}
