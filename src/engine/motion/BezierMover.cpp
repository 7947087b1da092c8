/*
 * Moves a game object along a quadratic curve, frame by frame. `Begin` stores the move and
 * switches it on, `Update` turns the time passed into a rate for `OnUpdate`, and `OnComplete` ends
 * it with the callback.
 */
#include "engine/motion/BezierMover.h"

#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"

BezierMover::EasingFunction BezierMover::EasingOf(Ease ease) {
  constexpr std::array kFunctions{linear,     easeInQuad,  easeOutQuad,  easeInOutQuad,
                                  easeInSine, easeOutSine, easeInOutSine};
  // The functions stand in the order of `Ease`. A negative value becomes a huge `size_t` and so
  // falls back to the first, too.
  return kFunctions[size_t(ease) < kFunctions.size() ? size_t(ease) : 0];
}

void BezierMover::Begin(Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool local, float seconds, Ease ease,
                        MoveEndFunc callback) {
  REPLACEABLE(this, startPoint, controlPoint, endPoint, local, seconds, ease, callback);
  myBezier = {startPoint, controlPoint, endPoint};
  endCallback = std::move(callback);
  GetEasingFunction(ease);
  tmpTime = 0;
  duration = seconds;
  isLocal = local;
  startEnable = true;
}

void BezierMover::GetEasingFunction(Ease ease) {
  REPLACEABLE(this, ease);
  easeFunc = EasingOf(ease);
}

void BezierMover::OnUpdate(float rate, bool local) {
  REPLACEABLE(this, rate, local);
  const Vec3 point = myBezier.GetPointAtRate(easeFunc(0, 1, rate));
  if (local) return gameObject->SetLocalPosition(point);
  gameObject->SetPosition(point);
}

void BezierMover::OnComplete() {
  REPLACEABLE(this);
  startEnable = false;
  endCallback();
  // The callback may have begun the next move on this very component.
  if (!startEnable && !IsGone()) DestroyComponent();
}

void BezierMover::Update() {
  REPLACEABLE(this);
  if (!startEnable) return;
  // Capping gives exactly `duration` in the last frame, which the comparison below relies on: 0.98
  // + 0.05 of 1 second becomes 1.
  tmpTime = std::min(tmpTime + Clock::Delta(), duration);
  OnUpdate(duration > 0 ? tmpTime / duration : 1, isLocal);
  if (tmpTime == duration) OnComplete();
}
