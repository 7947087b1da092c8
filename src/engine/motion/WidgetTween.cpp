/*
 * Moves one value of a game object between two ends over time. A tween step pays off the delay,
 * advances the factor, shapes it by the method and then the curve, and hands the result to the
 * subclass's `Apply`. The `Begin` functions share one template that starts from the present value.
 * `factor_` measures the way from `from` to `to` in either direction, so turning round needs no
 * conversion.
 */
#include "engine/motion/WidgetTween.h"

#include "engine/core/Clock.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Ease.h"
#include "engine/motion/Tint.h"

namespace {

// So that the rounding of frame times never costs a frame.
constexpr float kNearEnd = 1e-5f;

// Indexed by the enum's value, so the table must keep the order of `TweenMethod`; a value beyond
// it falls back to linear.
Ease EaseOf(TweenMethod method) {
  constexpr Ease kEases[] = {Ease::Linear,    Ease::InSine,   Ease::OutSine,
                             Ease::InOutSine, Ease::InBounce, Ease::OutBounce};
  return size_t(method) < std::size(kEases) ? kEases[size_t(method)] : Ease::Linear;
}

template <class Kind, class T>
Ref<Kind> BeginFromCurrent(GameObject& object, float seconds, const T& target) {
  // A tween already on the object keeps its `method`, `ignoreTimeScale` and `group`; only what is
  // set here starts afresh.
  const Ref<Kind> tween = object.GetOrAdd<Kind>();
  tween->from = tween->Current();
  tween->to = target;
  tween->duration = seconds;
  tween->delay = 0;
  tween->style = TweenStyle::Once;
  tween->curve = nullptr;
  tween->finished.Clear();
  // This shows `from` at once, so both ends and the curve must be set before it.
  tween->Replay();
  // Shows the target without waiting; `finished` still comes with the next tween step, so a
  // listener added after `Begin` hears it.
  if (seconds <= 0) tween->SetFactor(1);
  return tween;
}

}  // namespace

void WidgetTween::Play(bool forward) {
  forward_ = forward;
  SetEnabled(true);
}

void WidgetTween::ResetToBeginning() {
  waited_ = 0;
  SetFactor(forward_ ? 0 : 1);
}

void WidgetTween::Replay() {
  PlayForward();
  ResetToBeginning();
}

void WidgetTween::SetFactor(float factor) {
  factor_ = Clamp01(factor);
  Show();
}

void WidgetTween::OnDisable() { waited_ = 0; }

void WidgetTween::TweenUpdate() {
  const float seconds = SpendOnDelay(ignoreTimeScale ? Clock::UnscaledDelta() : Clock::Delta());
  if (seconds < 0) return;
  const bool ended = Advance(seconds);
  Show();
  if (!ended) return;
  // Disabled before the listeners run, so that one of them can play the tween again and have it
  // stay enabled.
  SetEnabled(false);
  finished();
}

// What is left of the frame; negative while the delay lasts.
float WidgetTween::SpendOnDelay(float seconds) {
  // With 0.01 s of delay missing, a frame of 0.03 s returns 0.02 s, so no time is lost where the
  // delay ends.
  const float missing = std::max(delay - waited_, 0.f);
  waited_ += std::min(seconds, missing);
  return seconds - missing;
}

// Counts the way done in the direction of travel. From 0.75 forward, a step of 0.5 gives 1.25,
// which is one pass and a part of 0.25: a loop goes on at 0.25, while ping-pong turns round and
// stands at 0.75. Two passes in one step leave the direction as it was.
bool WidgetTween::Advance(float seconds) {
  const float step = duration > 0 ? seconds / duration : 1;
  const float done = (forward_ ? factor_ : 1 - factor_) + step;
  const bool ended = style == TweenStyle::Once && done >= 1 - kNearEnd;
  const float passes = std::floor(done);
  if (style == TweenStyle::PingPong && std::fmod(passes, 2) == 1) forward_ = !forward_;
  const float part = ended ? 1 : done - passes;
  factor_ = forward_ ? part : 1 - part;
  return ended;
}

void WidgetTween::Show() {
  // At 1 the easing is skipped, so that without a curve `Apply` sets `to` itself rather than a
  // rounded mix.
  const float progress = factor_ == 1 ? 1 : Eased(EaseOf(method), factor_);
  Apply(curve ? curve->Evaluate(progress) : progress);
}

Ref<PositionTween> PositionTween::Begin(GameObject& object, float seconds, Vec3 target) {
  return BeginFromCurrent<PositionTween>(object, seconds, target);
}
Vec3 PositionTween::Current() const { return worldSpace ? gameObject->Position() : gameObject->LocalPosition(); }
void PositionTween::SetCurrent(Vec3 position) {
  if (worldSpace) return gameObject->SetPosition(position);
  gameObject->SetLocalPosition(position);
}
void PositionTween::Apply(float progress) { SetCurrent(progress == 1 ? to : Lerp(from, to, progress)); }

Ref<ScaleTween> ScaleTween::Begin(GameObject& object, float seconds, Vec3 target) {
  return BeginFromCurrent<ScaleTween>(object, seconds, target);
}
Vec3 ScaleTween::Current() const { return gameObject->LocalScale(); }
void ScaleTween::SetCurrent(Vec3 scale) { gameObject->SetLocalScale(scale); }
void ScaleTween::Apply(float progress) { SetCurrent(progress == 1 ? to : Lerp(from, to, progress)); }

Ref<RotationTween> RotationTween::Begin(GameObject& object, float seconds, Vec3 target) {
  return BeginFromCurrent<RotationTween>(object, seconds, target);
}
Vec3 RotationTween::Current() const { return gameObject->LocalEuler(); }
void RotationTween::SetCurrent(Vec3 degrees) { gameObject->SetLocalEuler(degrees); }
// The angles are mixed as plain numbers, so going from 350 to 10 turns back through 180.
void RotationTween::Apply(float progress) { SetCurrent(progress == 1 ? to : Lerp(from, to, progress)); }

Ref<AlphaTween> AlphaTween::Begin(GameObject& object, float seconds, float target) {
  return BeginFromCurrent<AlphaTween>(object, seconds, target);
}
float AlphaTween::Current() const { return AlphaOf(*gameObject); }
void AlphaTween::SetCurrent(float alpha) { SetAlphaOf(*gameObject, alpha); }
void AlphaTween::Apply(float progress) { SetCurrent(progress == 1 ? to : Lerp(from, to, progress)); }

Ref<ColorTween> ColorTween::Begin(GameObject& object, float seconds, Color target) {
  return BeginFromCurrent<ColorTween>(object, seconds, target);
}
Color ColorTween::Current() const { return ColorOf(*gameObject); }
void ColorTween::SetCurrent(Color color) { SetColorOf(*gameObject, color); }
void ColorTween::Apply(float progress) { SetCurrent(progress == 1 ? to : Lerp(from, to, progress)); }
