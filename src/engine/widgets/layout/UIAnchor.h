#pragma once

#include "engine/widgets/UIWidget.h"

// Keeps its object at a side or corner of a container, or of the screen. For the screen, its parent is taken to rest in
// the middle, or where an anchor above puts it.
class UIAnchor : public Component {
 public:
  Pivot side = Pivot::Center;
  Ref<UIRect> container;
  Vec2 relativeOffset{0};  // in shares of the screen or the container
  Vec2 pixelOffset{0};     // in the interface's units
  // Then it adjusts only when it is enabled and when the screen's size changes, and others may move the object.
  bool runOnlyOnce = true;

  void Adjust();

  void OnEnable() override;

 private:
  void LayoutUpdate() override;

  Vec2 adjustedFor_{0};
};
