/*
 * Wraps key polling so that the time of a press or release is kept per key, which lets a second
 * one be measured against it. Presses that aren't polled through these methods leave no time
 * behind.
 */
#include "app/util/InputUtil.h"

#include "engine/core/Clock.h"
#include "engine/host/Device.h"

bool InputUtil::GetKeyDown(Key key) {
  if (Input::KeyDown(key)) lastDown_[key] = Clock::RealNow();
  return Input::KeyDown(key);
}

bool InputUtil::GetKeyUp(Key key) {
  if (Input::KeyUp(key)) lastUp_[key] = Clock::RealNow();
  return Input::KeyUp(key);
}

bool InputUtil::GetDoubleKeyDown(Key key, float validPeriod) {
  // Read first, because `GetKeyDown` overwrites it with the time of the present press.
  const double before = lastDown_[key];
  return GetKeyDown(key) && lastDown_[key] - before <= validPeriod;
}

bool InputUtil::GetDoubleKeyUp(Key key, float validPeriod) {
  const double before = lastUp_[key];
  return GetKeyUp(key) && lastUp_[key] - before <= validPeriod;
}

bool InputUtil::GetShake(float shakeValue) {
  return glm::dot(Device::acceleration, Device::acceleration) >= shakeValue;
}
