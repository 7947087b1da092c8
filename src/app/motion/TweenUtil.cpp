#include "app/motion/TweenUtil.h"

#include "engine/widgets/UIWidget.h"

namespace {

Tween Finished(Tween tween, Ease ease, const Action& complete) { return tween.SetEase(ease).OnComplete(complete); }

}  // namespace

void TweenUtil::TweenToInt(Callback<int()> getter, Callback<void(int)> setter, int target, float duration, Ease ease,
                           Action complete) {
  TweenToLong([getter] { return getter(); }, [setter](int64_t value) { setter(value); }, target, duration, ease,
              complete);
}

Tween TweenUtil::TweenToFloat(Callback<float()> getter, Callback<void(float)> setter, float target, float duration,
                              Ease ease, Action complete) {
  return Finished(Tweens::FloatTo(getter, setter, target, duration), ease, complete);
}

Tween TweenUtil::TweenToLong(Callback<int64_t()> getter, Callback<void(int64_t)> setter, int64_t target, float duration,
                             Ease ease, Action complete) {
  return Finished(Tweens::IntegerTo(getter, setter, target, duration), ease, complete);
}

void TweenUtil::TweenLocalJump(GameObject& object, Vec3 end, float jumpPower, float duration, Ease ease,
                               Action complete, int numJumps, bool snapping) {
  Finished(Tweens::LocalJump(object, end, jumpPower, numJumps, duration, snapping), ease, complete);
}

Tween TweenUtil::TweenScale(GameObject& object, float end, float duration, Ease ease, Action complete) {
  return Finished(Tweens::Scale(object, Vec3(end), duration), ease, complete);
}

Tween TweenUtil::TweenPunchScale(GameObject& object, float duration, Vec3 punch, int vibrato, float elasticity,
                                 Ease ease, Action complete) {
  return Finished(Tweens::PunchScale(object, punch, duration, vibrato, elasticity), ease, complete);
}

void TweenUtil::TweenFadeCanvasGroup(UIRect& group, float alpha, float duration, Ease ease, Action complete) {
  TweenToFloat({&group, &UIRect::Alpha}, {&group, &UIRect::SetAlpha}, alpha, duration, ease, complete)
      .SetTarget(&group);
}

void TweenUtil::TweenFadeGraphic(UIWidget& graphic, float alpha, float duration, Ease ease, Action complete) {
  TweenFadeCanvasGroup(graphic, alpha, duration, ease, complete);
}

void TweenUtil::TweenLocalMove(GameObject& object, Vec3 end, float duration, Ease ease, Action complete) {
  Finished(Tweens::LocalMove(object, end, duration), ease, complete);
}

void TweenUtil::TweenPath(GameObject& object, const std::vector<Vec3>& points, float duration, PathType pathType,
                          PathMode pathMode, int resolution, Ease ease, Action complete) {
  Finished(Tweens::Path(object, points, duration, {.type = pathType, .resolution = resolution}), ease, complete);
}

Tween TweenUtil::TweenLocalMoveRect(GameObject& object, Vec2 end, float duration, Ease ease, Action complete) {
  return Finished(Tweens::LocalMove(object, Vec3(end, 0), duration), ease, complete);
}

void TweenUtil::TweenLocalRotate(GameObject& object, Vec3 end, float duration, RotateMode mode, Ease ease,
                                 Action complete) {
  Finished(Tweens::LocalRotate(object, end, duration, mode), ease, complete);
}

void TweenUtil::TweenLocalArc(GameObject& object, Vec2 end, float duration, Ease easeX, Ease easeY, Action complete) {
  DOLocalMoveX(object, end.x, duration).SetEase(easeX);
  Finished(DOLocalMoveY(object, end.y, duration), easeY, complete);
}

Tween TweenUtil::DOLocalMoveX(GameObject& object, float end, float duration) {
  return Tweens::MoveAxis(object, Axis::X, end, duration);
}

Tween TweenUtil::DOLocalMoveY(GameObject& object, float end, float duration) {
  return Tweens::MoveAxis(object, Axis::Y, end, duration);
}

void TweenUtil::TweenTweenerKill(std::optional<Tween> tween, bool complete) {
  if (tween) tween->Kill(complete);
}

std::optional<Tween> TweenUtil::TweenSequence(const std::vector<Tween>& tweens,
                                              const std::optional<std::vector<float>>& delays, Action complete) {
  if (tweens.empty()) return std::nullopt;
  const Tween sequence = Tweens::Sequence();
  for (size_t i = 0; i < tweens.size(); ++i) {
    sequence.Append(tweens[i]);
    if (delays && !delays->empty()) sequence.AppendInterval((*delays)[std::min(i, delays->size() - 1)]);
  }
  return sequence.OnComplete(complete);
}

void TweenUtil::TweenSequenceFunc(const std::vector<Action>& actions, const std::optional<std::vector<float>>& delays,
                                  Action complete) {
  std::vector<Tween> calls;
  for (const Action& action : actions) calls.push_back(Tweens::Delay(0, action));
  TweenSequence(calls, delays, complete);
}

void TweenUtil::TweenMaterialOffsetSequence(std::shared_ptr<Material> material, const std::vector<Vec2>& offsets,
                                            const std::vector<float>& durations, const std::vector<Ease>& eases,
                                            const std::optional<std::vector<Action>>& completes, Action complete) {
  if (!material) return;
  std::vector<Tween> steps;
  for (size_t i = 0; i < std::min({offsets.size(), durations.size(), eases.size()}); ++i) {
    const Action stepComplete = completes && i < completes->size() ? (*completes)[i] : nullptr;
    steps.push_back(Finished(Tweens::MaterialOffset(material, offsets[i], durations[i]), eases[i], stepComplete));
  }
  TweenSequence(steps, {}, complete);
}
