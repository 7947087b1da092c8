#pragma once

#include "engine/motion/BezierMover.h"
#include "engine/scene/GameObject.h"

namespace Common::UITool {

using ::Bezier2Order;
using ::Bezier3Order;

// Flies a model or an effect along a curve. An object has one at most: a second move replaces the first.
class BezierMove : public BezierMover {
 public:
  static void AddBezierMove(GameObject& go, Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool isLocal,
                            float duration, Ease ease, MoveEndFunc endCallback = {}) {
    go.GetOrAdd<BezierMove>()->Begin(startPoint, controlPoint, endPoint, isLocal, duration, ease, endCallback);
  }
};

}  // namespace Common::UITool
