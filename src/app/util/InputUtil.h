#pragma once

#include <map>

#include "engine/input/Input.h"

// Keys with a memory of when they were last seen going down and up.
class InputUtil {
 public:
  static bool GetKeyDown(Key key);
  static bool GetKeyUp(Key key);
  // True when it happens now, and happened before within `validPeriod` seconds of real time.
  static bool GetDoubleKeyDown(Key key, float validPeriod);
  static bool GetDoubleKeyUp(Key key, float validPeriod);
  // `shakeValue` is a squared acceleration.
  static bool GetShake(float shakeValue);

 private:
  static inline std::map<Key, double> lastDown_;
  static inline std::map<Key, double> lastUp_;
};
