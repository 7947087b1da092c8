#pragma once

#include "engine/motion/BezierMover.h"

namespace KXDDZ::Game {

using ::Bezier2Order;
using ::Bezier3Order;

// Flies an object along a curve. Every move is a component of its own, so an object may have several.
class BezierMove : public BezierMover {
 public:
  static void AddBezierMove(GameObject& go, Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool isLocal,
                            float duration, Ease ease, MoveEndFunc endCallback = {});
};

}  // namespace KXDDZ::Game
