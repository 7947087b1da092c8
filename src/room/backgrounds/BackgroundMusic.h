#pragma once

#include <string>

#include "engine/scene/Component.h"

// A background's own tune, which sounds in place of the room's for as long as the background shows.
class BackgroundMusic : public Component {
 public:
  std::string music;

  void OnEnable() override;
  void OnDisable() override;
};
