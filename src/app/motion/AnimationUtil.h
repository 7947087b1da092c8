#pragma once

#include <string>

#include "engine/scene/Routine.h"

class ClipPlayer;

// Routines that play a clip and call back in the first frame that finds it stopped, by its end or from outside. If the
// player is destroyed meanwhile, they end without the call.
class AnimationUtil {
 public:
  static Routine PlayAndWaitForAnimFinish(Ref<ClipPlayer> player, Action onFinish);
  static Routine PlayAndWaitForAnimFinish(Ref<ClipPlayer> player, std::string clipName, Action onFinish);
};
