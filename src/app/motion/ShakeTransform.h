#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

// Makes its object tremble about its place for a while. The shake runs on the common task runner, so it ends even if
// the object is hidden meanwhile.
class ShakeTransform : public Component {
 public:
  Vec3 _startPos{0};  // in the world
  float _timer = 0;
  Vec3 _randomPos{0};
  float _time = 1;
  float _distance = 0.3f;
  float _delayBetweenShakes = 0;  // seconds; with 0 the object moves in every frame
  Action mOnShakeComplete;

  // Replaces a shake that is still running, and its callback. With a callback, the object ends at scale 1.
  void Begin(Action onShakeComplete = {});

  void Awake() override;

 private:
  Routine Shake();

  RoutineHandle shaking_;
};
