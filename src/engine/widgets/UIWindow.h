#pragma once

#include "engine/scene/Component.h"

// What lies behind a window, and keeps presses from the scene.
class UIBackdrop : public Component {
 public:
  // Whether a window is open that has one.
  static bool CoversScene();

  void OnEnable() override;
  void OnDisable() override;
};

// Marks what closes its window when it is pressed, so that Escape presses it, too.
class UICloseButton : public Component {};
// For what closes its window, or folds it, only at times.
void LetEscapePress(GameObject& button, bool let);
