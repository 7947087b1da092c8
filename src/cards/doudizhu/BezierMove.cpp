/*
 * Starts a flight in one call: a mover is added to the object and at once given its points, time,
 * easing and end callback.
 */
#include "cards/doudizhu/BezierMove.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"

void KXDDZ::Game::BezierMove::AddBezierMove(GameObject& go, Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint,
                                            bool isLocal, float duration, Ease ease, MoveEndFunc endCallback) {
  REPLACEABLE(go, startPoint, controlPoint, endPoint, isLocal, duration, ease, endCallback);
  go.Add<BezierMove>()->Begin(startPoint, controlPoint, endPoint, isLocal, duration, ease, endCallback);
}
