#pragma once

#include "engine/widgets/UIProgressBar.h"

// A progress bar that follows the pointer, pressed on its own collider or on that of its background or thumb.
class UISlider : public UIProgressBar {
 public:
  Event<> onDragFinished;

  void Awake() override;

 private:
  class Grip;
};
