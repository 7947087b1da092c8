#pragma once

#include "engine/scene/GameObject.h"

class BoxCollider;
class Camera;
class UIScrollView;

// What lies under a screen point.
struct UIHit {
  Ref<GameObject> object;        // the topmost with an enabled box collider
  Ref<UIScrollView> scrollView;  // the one that a drag or the wheel would move

  static UIHit At(Vec2 pixel, const Camera& camera);
  // In its object's space. A collider that was given no size covers its object's widget, or else those below it.
  static Rect AreaOf(const BoxCollider& collider);
  // Where a screen point lies on an object's plane, in that object's space; nothing when it is seen edge on.
  static std::optional<Vec2> PointIn(const GameObject& object, Vec2 pixel, const Camera& camera);
};
