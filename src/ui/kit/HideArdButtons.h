#pragma once

#include "engine/scene/Component.h"

// Scenes may carry it. Hiding the system's buttons is the host layer's business on this build.
class HideArdButtons : public Component {
 public:
  void TurnImmersiveModeOn() {}

  void OnApplicationFocus(bool focused) override {
    if (focused) TurnImmersiveModeOn();
  }
};
