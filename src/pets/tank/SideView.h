#pragma once

#include "engine/scene/Component.h"

class SpriteRenderer;

// Shows a body that swims in three dimensions by one picture of its right side. It stands beside the `SpriteRenderer`,
// which faces the camera; it mirrors and pitches the picture by the heading, and lets far water tint it.
class SideView : public Component {
 public:
  float steepest = 35;  // degrees by which the nose may rise or dip
  float roll = 0;       // degrees on top of that, for clips to animate
  bool turns = true;    // false for one that looks the same from every side

  void Start() override;

 private:
  void LateUpdate() override;

  Ref<SpriteRenderer> picture_;
  Vec2 fullSize_{0};
  float side_ = 0;    // 1 when it heads to the right, -1 to the left; 0 before its first frame
  float facing_ = 0;  // follows `side_`, and narrows the picture as it passes 0
  float pitch_ = 0;
};
