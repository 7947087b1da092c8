/*
 * Starts tweens on game objects from a common set of options and marks them as moves, so that they
 * can be found and stopped by object. Some get their kind here, with hooks for setting out and for
 * punches; the others come from `Tweens`. All of them pass through `AsMove`, which ties the tween
 * to its object and applies the options. `Has`, `Stop` and `StopBelow` then search the list of all
 * tweens for live ones with that mark.
 */
#include "engine/motion/Moves.h"

#include "engine/motion/TweenState.h"

namespace {

using namespace tween_kind;

void SetOut(TweenState& state) {
  const Vec3 way = state.to - state.from;
  // A speed overrides the time given: 10 units at speed 5 take 2 seconds.
  if (state.speed > 0) state.duration = glm::length(way) / state.speed;
  // A move to where the object already stands has no direction to face.
  if (state.path.faceAhead && way != Vec3(0)) WriteRotation(state, LookRotation(way));
}

constexpr TweenKind kMove{ReadPlace, WritePlace, SetOut};

// The swing is done in the parent's space, where writing and reading a position are exact.
void AmountToParentSpace(TweenState& state) {
  const Ref<GameObject> parent = state.object->Parent();
  if (!parent || state.path.space == Space::Local) return;
  // The parent's own position is the origin of its space, so converting the point at that offset
  // from it yields the amount as an offset along the parent's axes.
  state.to = Vec4(parent->PointToLocal(parent->Position() + Vec3(state.to)), 0);
}

// `to` holds the amount of the punch, not a destination. The factor is 0 at both ends, so the
// object finishes where it began.
void ShowPunch(TweenState& state, float progress) { Swing(state, state.to * Easing::punch(1, progress)); }

constexpr TweenKind kPositionPunch{ReadPosition, WritePosition, AmountToParentSpace, ShowPunch};
constexpr TweenKind kScalePunch{ReadScale, WriteScale, nullptr, ShowPunch};

Tween AsMove(Tween tween, GameObject& object, const MoveOptions& options) {
  TweenState* state = TweenState::Of(tween);
  // Without a state there is nothing to mark, and the caller gets an empty handle.
  if (!state) return {};
  state->isMove = state->hasObject = true;
  state->object = &object;
  state->speed = options.speed;
  state->path = {.space = options.space, .faceAhead = options.faceAhead};
  return tween.SetEase(options.ease)
      .SetDelay(options.delay)
      .SetLoops(options.loops, options.loopType)
      .SetUnscaled(options.unscaled)
      .OnComplete(options.onComplete);
}

Tween StartMove(const TweenKind& kind, GameObject& object, Vec3 to, const MoveOptions& options) {
  return AsMove(TweenState::Start(kind, object, to, options.time).Handle(), object, options);
}

// Killed tweens may still be in the list, so the mark alone isn't enough.
bool IsMove(const TweenState& state) { return state.isMove && state.IsAlive(); }

}  // namespace

Tween Moves::MoveTo(GameObject& object, Vec3 position, const MoveOptions& options) {
  return StartMove(kMove, object, position, options);
}

Tween Moves::ScaleTo(GameObject& object, Vec3 scale, const MoveOptions& options) {
  return AsMove(Tweens::Scale(object, scale, options.time), object, options);
}

Tween Moves::ScaleAdd(GameObject& object, Vec3 amount, const MoveOptions& options) {
  // The amount goes in as if it were the target, and `SetRelative` then makes it count from the
  // present scale.
  return ScaleTo(object, amount, options).SetRelative();
}

Tween Moves::RotateTo(GameObject& object, Vec3 degrees, const MoveOptions& options) {
  return AsMove(Tweens::Rotate(object, degrees, options.time), object, options);
}

Tween Moves::RotateBy(GameObject& object, Vec3 turns, const MoveOptions& options) {
  // Counted in full turns: 0.5 is 180 degrees.
  return AsMove(Tweens::Rotate(object, turns * 360.f, options.time, RotateMode::LocalAxisAdd), object, options);
}

Tween Moves::PunchPosition(GameObject& object, Vec3 amount, const MoveOptions& options) {
  // Replaces the ease from the options, since `Easing::punch` already shapes the progress and
  // expects it even.
  return StartMove(kPositionPunch, object, amount, options).SetEase(Ease::Linear);
}

Tween Moves::PunchScale(GameObject& object, Vec3 amount, const MoveOptions& options) {
  return StartMove(kScalePunch, object, amount, options).SetEase(Ease::Linear);
}

Tween Moves::FadeTo(GameObject& object, float alpha, const MoveOptions& options) {
  return AsMove(Tweens::Fade(object, alpha, options.time), object, options);
}

Tween Moves::ValueTo(GameObject& owner, float from, float to, Callback<void(float)> set, const MoveOptions& options) {
  // The owner isn't changed by this; it only lets `Has` and the stopping functions find the tween,
  // while the values go to `set`.
  return AsMove(Tweens::Float(from, to, options.time, std::move(set)), owner, options);
}

bool Moves::Has(const GameObject& object) {
  return std::any_of(TweenState::All().begin(), TweenState::All().end(),
                     [&](const TweenState* state) { return IsMove(*state) && state->object == &object; });
}

void Moves::Stop(const GameObject& object) {
  for (TweenState* state : TweenState::All()) {
    if (IsMove(*state) && state->object == &object) state->Kill();
  }
}

void Moves::StopBelow(const GameObject& root) {
  for (TweenState* state : TweenState::All()) {
    // The mark is checked first because only moves are sure to have an object to ask.
    if (IsMove(*state) && state->object->IsBelow(root)) state->Kill();
  }
}
