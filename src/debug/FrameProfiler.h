#pragma once

#include <string>

// While it is enabled and its log is on, appends a line for each frame to `logFile`: the frame's number, and the
// milliseconds that its logic, tweens, animation and layout took.
class FrameProfiler {
 public:
  static inline std::string logFile;
  static inline bool logging = false;

  static void Enable();
};
