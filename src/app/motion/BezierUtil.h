#pragma once

#include "engine/motion/BezierMover.h"

namespace Framework::Components {

class BezierMove : public BezierMover {
 public:
  enum class Event { Complete };
  using EventCallback = Callback<void(Event)>;

  void Init(Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool local, float seconds, Ease ease,
            EventCallback callback);
};

}  // namespace Framework::Components

class BezierUtil {
 public:
  using BezierMove = Framework::Components::BezierMove;

  // Always a further move; of several on one object, the last places it.
  static void Add(GameObject& go, Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool isLocal, float duration,
                  BezierMove::Ease ease, BezierMove::EventCallback callback = {});
};
