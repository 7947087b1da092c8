#pragma once

#include <vector>

#include "engine/draw/Drawable.h"

class BoxCollider;
class GameObject;
class UIScrollView;

// What a widget, panel or hit area takes from the objects above it.
struct UIPlacement {
  DrawState state{.byDistance = false};
  Color tint;     // the looks of the buttons above it:
  Mat4 swell{1};  // their tint, and their scale in world space
};

// One walk over the active objects, from which both drawing and the hit search take their order.
class UISurvey {
 public:
  template <class T>
  struct Placed {
    T* component = nullptr;
    DrawState state;
  };

  // Both in the order of the tree.
  std::vector<Placed<BoxCollider>> colliders;
  std::vector<Placed<UIScrollView>> scrollViews;

  // Also tells every widget and panel its placement.
  static UISurvey Take();

 private:
  void Visit(GameObject& object, UIPlacement placement);
  void EnterRects(GameObject& object, UIPlacement& placement);
  void NoteCollider(GameObject& object, BoxCollider& collider, DrawState state);

  int visited_ = 0;
};
