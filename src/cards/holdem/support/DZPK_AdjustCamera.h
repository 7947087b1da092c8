#pragma once

#include "engine/scene/Component.h"

// Widens its camera's view on a screen that is narrower than the table was drawn for, so that all of it shows.
class DZPK_AdjustCamera : public Component {
 public:
  float stand_width = 1280;
  float stand_height = 720;
  float dirvice_width = 0;
  float dirvice_height = 0;

  void Start() override;
};
