#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

// The top of an interface. It scales itself so that 720 units fill the height of the orthographic camera below it, and
// gives itself a draw panel and the camera an event router.
class UIRoot : public Component {
 public:
  static constexpr int kHeight = 720;

  int ActiveHeight() const { return kHeight; }
  // The screen in the interface's units.
  static Vec2 ViewSize();
  static float UnitsPerPixel();

  // An active "UIRoot" with "UICamera", and below that "Anchor" and "CenterAnchor" in the middle of the screen.
  static Ref<GameObject> CreateStandard();

  void Awake() override;
};
