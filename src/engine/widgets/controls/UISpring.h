#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"

// Glides a draw panel's content to a place while it is enabled, and disables itself on arrival.
class UISpring : public Component {
 public:
  Vec3 target{0};
  float strength = 10;  // the greater, the sooner
  Event<> onFinished;

  // Uses the object's spring, or adds one. Earlier listeners are dropped.
  static Ref<UISpring> Begin(GameObject& panel, Vec3 target, float strength);

 private:
  void TweenUpdate() override;
};
