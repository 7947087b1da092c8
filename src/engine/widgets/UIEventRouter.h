#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"

// Stands on an interface's camera, and turns pointer and keys into widget events for the layers that the camera sees.
// Disabling it switches that interface's input off.
class UIEventRouter : public Component {
 public:
  // Raised for every press and release, with the pressed object, or null when it was on none.
  static Event<GameObject*, bool>& AnyPress();

  // Switches every router of the scene.
  static void SetInputEnabled(bool enabled);

  // The topmost object with an enabled box collider at a screen point. What is faded out or clipped away doesn't count.
  static Ref<GameObject> HitAt(Vec2 pixel);
  // The one that a press would reach now. Right after a click, nothing else at that place takes one.
  static Ref<GameObject> TargetAt(Vec2 pixel);
  // Whether the last press may be the second half of a double click, which passes in a moment. Two must ask: what is no
  // widget, since the first half may have closed one over it, and a button that may mean something else by now. One
  // that always does is a `UISingleClick`.
  static bool IsHasty();
  // Since the last one on what hears of it, which a window's backdrop doesn't.
  static double SecondsSinceClick();
  static bool IsPointerOverUI();

  static Ref<GameObject> Hovered();
  static Ref<GameObject> Pressed();
  static Ref<GameObject> Selected();
  // `inUse` says that the player goes on in that text field. Else its form only offers it.
  static void Select(GameObject* object, bool inUse = false);
  // Answers Escape: a text field that is in use loses the focus, and else the window in front is closed as by its own
  // button, if it has one. False when nothing is open.
  static bool GoBack();
  // Tells the receivers on a button that it was clicked.
  static void Click(GameObject* button);
  // Tells the receivers on a text field that its text is complete, and presses the main button of its form.
  static void Submit(GameObject* field);
  // Where the pointer is, in an object's space.
  static Vec2 PointerIn(const GameObject& object);

  void OnEnable() override;
  void OnDisable() override;
};
