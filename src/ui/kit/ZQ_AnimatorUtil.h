#pragma once

#include <string>

class StateAnimator;

// Questions about an animator's clips. A missing animator and an empty name give 0 or false.
class ZQ_AnimatorUtil {
 public:
  static float GetClipLength(StateAnimator* ani, const std::string& name);
  static bool IsContainClip(StateAnimator* ani, const std::string& name);
  static int GetClipCount(StateAnimator* ani);
  // Whether the state of that name is the current one, and runs forward.
  static bool ClipIsPlaying(StateAnimator* ani, const std::string& name);
};
