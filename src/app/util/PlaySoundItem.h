#pragma once

#include <string>

#include "engine/scene/Component.h"

// Plays a sound when its object is enabled. A delayed one plays even if the object is gone by then.
class PlaySoundItem : public Component {
 public:
  bool PlayOnce = false;
  float DelayTime = 0;
  std::string AudioItemKey;

  void OnEnable() override;

 private:
  bool _played = false;
};
