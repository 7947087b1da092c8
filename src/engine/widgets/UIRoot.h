#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

// The top of an interface. It scales itself so that 720 units fill the height of the orthographic camera below it, and
// gives itself a draw panel and the camera an event router.
class UIRoot : public Component {
 public:
  static constexpr int kHeight = 720;

  int ActiveHeight() const { return activeHeight_; }
  // Another number of units for the screen's height, until the next root wakes. Throws unless it is positive.
  void SetHeight(int height);
  // The screen in the interface's units.
  static Vec2 ViewSize();
  static float UnitsPerPixel();

  // An active "UIRoot" with "UICamera", and below that "Anchor" and "CenterAnchor" in the middle of the screen.
  static Ref<GameObject> CreateStandard();

  void Awake() override;

 private:
  static inline int activeHeight_ = kHeight;
};
