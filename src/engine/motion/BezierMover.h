#pragma once

#include "engine/motion/Bezier.h"
#include "engine/motion/Ease.h"
#include "engine/scene/Component.h"

// The base of the components that carry their object along a quadratic curve in scaled time, tell when it has arrived,
// and remove themselves. A move without a duration arrives in its first frame.
class BezierMover : public Component, public Easing {
 public:
  enum class Ease { Linear, InQuad, OutQuad, InOutQuad, InSine, OutSine, InOutSine };
  using MoveEndFunc = Action;
  using EasingFunction = Callback<float(float, float, float)>;
  using Bezier2Order = ::Bezier2Order;
  using Bezier3Order = ::Bezier3Order;

  Bezier2Order myBezier;
  MoveEndFunc endCallback;
  bool startEnable = false;
  bool isLocal = false;
  float tmpTime = 0;
  float duration = 0;
  EasingFunction easeFunc = &linear;

  // An unknown ease is linear.
  static EasingFunction EasingOf(Ease ease);

  // Replaces the move under way, whose callback is then never called.
  void Begin(Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool local, float seconds, Ease ease,
             MoveEndFunc callback = {});
  void GetEasingFunction(Ease ease);
  void OnUpdate(float rate, bool local);
  void OnComplete();

 private:
  void Update() override;
};
