/*
 * Holds the easing shapes as plain functions of progress, in one table that `Eased` indexes by the
 * enum. Ease-outs and in-outs are mostly derived from the ease-ins by the templates `Mirrored` and
 * `InOut`. The named functions of `Easing` shape the progress through that table and then
 * interpolate between two numbers, apart from `clerp` and `punch`, which compute their results
 * themselves.
 */
#include "engine/motion/Ease.h"

#include <numbers>

#include "engine/core/Maths.h"

namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr float kOvershoot = 1.70158f;
// `InOut` halves its shape, which would halve the overshoot as well. The larger constant makes up
// for that, so that `InOutBack` also goes about 0.1 past its ends.
constexpr float kWideOvershoot = kOvershoot * 1.525f;
constexpr float kSwingPeriod = 0.3f;

using Shape = float (*)(float);

template <int exponent>
float InPower(float t) {
  float power = t;
  for (int i = 1; i < exponent; ++i) power *= t;
  return power;
}

float InSine(float t) { return 1 - std::cos(t * kPi / 2); }
float OutSine(float t) { return std::sin(t * kPi / 2); }
float InOutSine(float t) { return (1 - std::cos(t * kPi)) / 2; }
// Starts at 2^-10, about 0.001, rather than at exactly 0.
float InExpo(float t) { return std::exp2(10 * (t - 1)); }
// Defined only up to 1, beyond which the root is of a negative number.
float InCirc(float t) { return 1 - std::sqrt(1 - t * t); }
// Negative at first: at 0.5 it is about -0.09, so the value backs away before it sets off.
float InBack(float t) { return t * t * ((kOvershoot + 1) * t - kOvershoot); }
float InWideBack(float t) { return t * t * ((kWideOvershoot + 1) * t - kWideOvershoot); }

// The swing halves with every 0.1 of `t`, but is never quite gone. Callers therefore treat the
// ends apart.
float DyingSwing(float t, float phase) { return std::exp2(-10 * t) * std::sin((t - phase) * 2 * kPi / kSwingPeriod); }
// The phase of a quarter period makes the sine -1 at the start, where the sum is then 0. Without
// the special case the end would be about 1.0005.
float OutElastic(float t) { return t == 0 || t == 1 ? t : 1 + DyingSwing(t, kSwingPeriod / 4); }

// Four parabolas that meet at 1. `middle` is where a hop is farthest from 1, in units of 1 / 2.75,
// and `top` is the value there. At 1 / 2.75 the second hop gives 0.25 + 0.75, just where the first
// one ends.
float OutBounce(float t) {
  const auto hop = [t](float middle, float top) { return 7.5625f * InPower<2>(t - middle / 2.75f) + top; };
  if (t < 1 / 2.75f) return hop(0, 0);
  if (t < 2 / 2.75f) return hop(1.5f, 0.75f);
  if (t < 2.5f / 2.75f) return hop(2.25f, 0.9375f);
  return hop(2.625f, 0.984375f);
}

float Spring(float t) {
  // Above 1 the power below would have a negative base and give no number.
  t = Clamp01(t);
  const float swing = std::sin(t * kPi * (0.2f + 2.5f * InPower<3>(t))) * std::pow(1 - t, 2.2f);
  // Runs past 1 on the way, to about 1.05 at 0.5, and settles at exactly 1 as both the swing and
  // the extra factor vanish.
  return (swing + t) * (1 + 1.2f * (1 - t));
}

// Makes an ease-out of an ease-in, and the other way round.
template <Shape shape>
float Mirrored(float t) {
  return 1 - shape(1 - t);
}

template <Shape in>
float InOut(float t) {
  // Runs the ease-in at double speed and half height, then its mirror image. With `InPower<2>`,
  // 0.25 gives 0.125 and 0.75 gives 0.875.
  return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

// clang-format off
constexpr Shape kShapes[] = {  // in the order of `Ease`
    Mirrored<InPower<2>>, Clamp01,
    InSine,               OutSine,              InOutSine,
    InPower<2>,           Mirrored<InPower<2>>, InOut<InPower<2>>,
    InPower<3>,           Mirrored<InPower<3>>, InOut<InPower<3>>,
    InPower<4>,           Mirrored<InPower<4>>, InOut<InPower<4>>,
    InPower<5>,           Mirrored<InPower<5>>, InOut<InPower<5>>,
    InExpo,               Mirrored<InExpo>,     InOut<InExpo>,
    InCirc,               Mirrored<InCirc>,     InOut<InCirc>,
    Mirrored<OutElastic>, OutElastic,           InOut<Mirrored<OutElastic>>,
    InBack,               Mirrored<InBack>,     InOut<InWideBack>,
    Mirrored<OutBounce>,  OutBounce,            InOut<Mirrored<OutBounce>>,
    Spring,
};
// clang-format on
static_assert(std::size(kShapes) == size_t(Ease::Spring) + 1);

float Between(Ease ease, float from, float to, float t) { return Lerp(from, to, Eased(ease, t)); }

}  // namespace

// A negative number from a script becomes a huge `size_t`, so one comparison catches both ends of
// the range.
float Eased(Ease ease, float t) { return size_t(ease) < std::size(kShapes) ? kShapes[size_t(ease)](t) : Clamp01(t); }

float Easing::clerp(float from, float to, float t) {
  // From 350 to 10 the turn is -340, which becomes 20, so halfway is 360: the result isn't
  // wrapped. Only one full turn is corrected, enough for angles that both lie within 0 to 360.
  float turn = to - from;
  if (turn < -180) {
    turn += 360;
  } else if (turn > 180) {
    turn -= 360;
  }
  return from + turn * t;
}

// Without a phase the swing begins at 0. Its first peak is near 0.075, at about 0.59 of the
// amplitude.
float Easing::punch(float amplitude, float t) { return t == 0 || t == 1 ? 0 : amplitude * DyingSwing(t, 0); }

float Easing::linear(float from, float to, float t) { return Between(Ease::Linear, from, to, t); }
float Easing::spring(float from, float to, float t) { return Between(Ease::Spring, from, to, t); }
// This and `elastic` are the ease-outs; the table's other bounces and elastics have no name here.
float Easing::bounce(float from, float to, float t) { return Between(Ease::OutBounce, from, to, t); }
float Easing::elastic(float from, float to, float t) { return Between(Ease::OutElastic, from, to, t); }
float Easing::easeInQuad(float from, float to, float t) { return Between(Ease::InQuad, from, to, t); }
float Easing::easeOutQuad(float from, float to, float t) { return Between(Ease::OutQuad, from, to, t); }
float Easing::easeInOutQuad(float from, float to, float t) { return Between(Ease::InOutQuad, from, to, t); }
float Easing::easeInCubic(float from, float to, float t) { return Between(Ease::InCubic, from, to, t); }
float Easing::easeOutCubic(float from, float to, float t) { return Between(Ease::OutCubic, from, to, t); }
float Easing::easeInOutCubic(float from, float to, float t) { return Between(Ease::InOutCubic, from, to, t); }
float Easing::easeInQuart(float from, float to, float t) { return Between(Ease::InQuart, from, to, t); }
float Easing::easeOutQuart(float from, float to, float t) { return Between(Ease::OutQuart, from, to, t); }
float Easing::easeInOutQuart(float from, float to, float t) { return Between(Ease::InOutQuart, from, to, t); }
float Easing::easeInQuint(float from, float to, float t) { return Between(Ease::InQuint, from, to, t); }
float Easing::easeOutQuint(float from, float to, float t) { return Between(Ease::OutQuint, from, to, t); }
float Easing::easeInOutQuint(float from, float to, float t) { return Between(Ease::InOutQuint, from, to, t); }
float Easing::easeInSine(float from, float to, float t) { return Between(Ease::InSine, from, to, t); }
float Easing::easeOutSine(float from, float to, float t) { return Between(Ease::OutSine, from, to, t); }
float Easing::easeInOutSine(float from, float to, float t) { return Between(Ease::InOutSine, from, to, t); }
float Easing::easeInExpo(float from, float to, float t) { return Between(Ease::InExpo, from, to, t); }
float Easing::easeOutExpo(float from, float to, float t) { return Between(Ease::OutExpo, from, to, t); }
float Easing::easeInOutExpo(float from, float to, float t) { return Between(Ease::InOutExpo, from, to, t); }
float Easing::easeInCirc(float from, float to, float t) { return Between(Ease::InCirc, from, to, t); }
float Easing::easeOutCirc(float from, float to, float t) { return Between(Ease::OutCirc, from, to, t); }
float Easing::easeInOutCirc(float from, float to, float t) { return Between(Ease::InOutCirc, from, to, t); }
float Easing::easeInBack(float from, float to, float t) { return Between(Ease::InBack, from, to, t); }
float Easing::easeOutBack(float from, float to, float t) { return Between(Ease::OutBack, from, to, t); }
float Easing::easeInOutBack(float from, float to, float t) { return Between(Ease::InOutBack, from, to, t); }
