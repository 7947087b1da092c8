/*
 * Gathers value, transform, path and fade tweens behind static calls with plain parameters, along
 * with thin wrappers that chain settings onto a `Tween` handle. Some of the starting calls return
 * that handle, which can then go to `SetEase`, `SetComplete`, `Append` or `Insert`. Those that
 * return `void` have to be given their settings up front, since the caller holds nothing to change
 * afterwards. A sequence comes back as an `optional`, the same form that the kill calls accept.
 * The class keeps no state of its own.
 */
#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/motion/Tweens.h"

class UIRect;
class UIWidget;

// How a path would turn an object that looks along it. `TweenPath` turns nothing, so all three move alike.
enum class PathMode { Full3D = 1, TopDown2D, Sidescroller2D };

// Value tweens in one call, for scripts. All are linear unless told otherwise.
class TweenUtil {
 public:
  static float easeInSine(float start, float end, float value) { return Easing::easeInSine(start, end, value); }
  static float easeOutSine(float start, float end, float value) { return Easing::easeOutSine(start, end, value); }
  static float easeInOutSine(float start, float end, float value) { return Easing::easeInOutSine(start, end, value); }
  // The curve is applied once, to the fraction, and both components share the result, so the point
  // stays on the straight line from `start` to `end`. An eased fraction of 0.25 between (0, 0) and
  // (8, 4) gives (2, 1).
  static Vec2 easeInSine(Vec2 start, Vec2 end, float value) { return Lerp(start, end, Eased(Ease::InSine, value)); }
  static Vec2 easeOutSine(Vec2 start, Vec2 end, float value) { return Lerp(start, end, Eased(Ease::OutSine, value)); }
  static Vec2 easeInOutSine(Vec2 start, Vec2 end, float value) {
    return Lerp(start, end, Eased(Ease::InOutSine, value));
  }

  // No handle comes back, so `complete` has to be given here and can't be added through
  // `SetComplete` later.
  static void TweenToInt(Callback<int()> getter, Callback<void(int)> setter, int target, float duration,
                         Ease ease = Ease::Linear, Action complete = {});
  static Tween TweenToFloat(Callback<float()> getter, Callback<void(float)> setter, float target, float duration,
                            Ease ease = Ease::Linear, Action complete = {});
  // Getter, setter and target are all 64-bit, so a total such as 3000000000, which a 32-bit `int`
  // can't hold, passes through the signature unchanged.
  static Tween TweenToLong(Callback<int64_t()> getter, Callback<void(int64_t)> setter, int64_t target, float duration,
                           Ease ease = Ease::Linear, Action complete = {});
  static void TweenLocalJump(GameObject& object, Vec3 end, float jumpPower, float duration, Ease ease = Ease::Linear,
                             Action complete = {}, int numJumps = 1, bool snapping = false);
  static Tween TweenScale(GameObject& object, float end, float duration, Ease ease = Ease::Linear,
                          Action complete = {});
  // The duration comes before the vector here, and `vibrato` and `elasticity` come before the
  // ease. A caller who wants another ease has to write out both, 10 and 1 for the defaults.
  static Tween TweenPunchScale(GameObject& object, float duration, Vec3 punch, int vibrato = 10, float elasticity = 1,
                               Ease ease = Ease::Linear, Action complete = {});
  static void TweenFadeCanvasGroup(UIRect& group, float alpha, float duration, Ease ease = Ease::Linear,
                                   Action complete = {});
  static void TweenFadeGraphic(UIWidget& graphic, float alpha, float duration, Ease ease = Ease::Linear,
                               Action complete = {});
  static void TweenLocalMove(GameObject& object, Vec3 end, float duration, Ease ease = Ease::Linear,
                             Action complete = {});
  static void TweenPath(GameObject& object, const std::vector<Vec3>& points, float duration,
                        PathType pathType = PathType::Linear, PathMode pathMode = PathMode::Full3D, int resolution = 10,
                        Ease ease = Ease::Linear, Action complete = {});
  // Unlike `TweenLocalMove`, this returns the handle, so the move can become part of a sequence.
  static Tween TweenLocalMoveRect(GameObject& object, Vec2 end, float duration, Ease ease = Ease::Linear,
                                  Action complete = {});
  static void TweenLocalRotate(GameObject& object, Vec3 end, float duration,
                               RotateMode mode = RotateMode::FastBeyond360, Ease ease = Ease::Linear,
                               Action complete = {});
  // The two eases bend the way.
  static void TweenLocalArc(GameObject& object, Vec2 end, float duration, Ease easeX = Ease::Linear,
                            Ease easeY = Ease::Unset, Action complete = {});
  // These two keep the default ease.
  static Tween DOLocalMoveX(GameObject& object, float end, float duration);
  // Another ease is set through the handle, as in `SetEase(DOLocalMoveY(object, 40, 0.5f), ease)`.
  static Tween DOLocalMoveY(GameObject& object, float end, float duration);

  static Tween SetEase(Tween tween, Ease ease) { return tween.SetEase(ease); }
  static Tween SetEaseAnimationCurve(Tween tween, std::shared_ptr<Curve> curve) { return tween.SetCurve(curve); }
  static Tween SetComplete(Tween tween, Action complete) { return tween.OnComplete(complete); }
  static Tween Append(Tween sequence, Tween tween) { return sequence.Append(tween); }
  static Tween Insert(Tween sequence, float position, Tween tween) { return sequence.Insert(position, tween); }
  // The parameter has the type that `TweenSequence` returns, so its result can be handed over as
  // it is, even when an empty list gave no sequence.
  static void TweenSequenceKill(std::optional<Tween> sequence, bool complete = false) {
    TweenTweenerKill(sequence, complete);
  }
  static void TweenTweenerKill(std::optional<Tween> tween, bool complete = false);

  // One after another. Each, the last too, is followed by the delay of its index, or else by the last delay.
  // An empty list gives nothing, and never completes.
  static std::optional<Tween> TweenSequence(const std::vector<Tween>& tweens,
                                            const std::optional<std::vector<float>>& delays = {}, Action complete = {});
  // Unlike `TweenSequence`, this gives no handle, so the run can't be passed to
  // `TweenSequenceKill`.
  static void TweenSequenceFunc(const std::vector<Action>& actions,
                                const std::optional<std::vector<float>>& delays = {}, Action complete = {});
  // An offset that lacks its duration or its ease is left out.
  static void TweenMaterialOffsetSequence(std::shared_ptr<Material> material, const std::vector<Vec2>& offsets,
                                          const std::vector<float>& durations, const std::vector<Ease>& eases,
                                          const std::optional<std::vector<Action>>& completes = {},
                                          Action complete = {});
};
