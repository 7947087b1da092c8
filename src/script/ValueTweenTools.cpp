/*
 * Builds tweens for scripts by wrapping the engine's tween factories and giving each result a
 * common finish. Tweens on an object or a material end in ForScript, which sets unscaled time, the
 * delay and the completion report. Number tweens end in ReportingNumber, where one handler serves
 * for the steps and for the end. DOCurve takes another path: it fills in a component on the object
 * and plays that. CreateAnimationCurve turns parallel key lists into a curve.
 */
#include "script/ValueTweenTools.h"

#include "engine/draw/Renderer.h"
#include "engine/motion/Curve.h"
#include "script/CustomTweenCurve.h"

namespace {

// An empty handler gives a null action, so nothing is called at completion. Otherwise the lambda
// captures copies of all three arguments, because it runs long after the references passed in here
// may have ended.
Action Report(const LuaFunction& handler, const Value& target, const Value& param) {
  if (!handler) return nullptr;
  return [=] { handler(target, param); };
}

// With `asSequence` the handler is dropped even if one was given; the sequence from CreateSequence
// carries its own. The delay and the unscaled time are set in both cases.
Tween ForScript(Tween tween, const Value& target, const LuaFunction& handler, const Value& param, bool asSequence,
                float delay) {
  return tween.SetUnscaled().SetDelay(delay).OnComplete(asSequence ? nullptr : Report(handler, target, param));
}

// The steps report 0 as second argument and this final call reports 1, so a script can tell them
// apart: a tween from 0 to 10 ends with `onUpdate(10, 1)`.
Tween ReportingNumber(Tween tween, Ease ease, const LuaFunction& onUpdate, const Value& end) {
  return tween.SetUnscaled().SetEase(ease).OnComplete(Report(onUpdate, end, 1));
}

}  // namespace

Tween ValueTweenTools::DOLocalMove(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander, Value param,
                                   Ease easeType, int loop, LoopType loopType, bool asSequence, float delay) {
  const Tween tween = Tweens::LocalMove(go, endValue, time).SetEase(easeType).SetLoops(loop, loopType);
  return ForScript(tween, go, completeHander, param, asSequence, delay);
}

Tween ValueTweenTools::DOMove(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander, Value param,
                              Ease easeType, int loop, LoopType loopType, bool asSequence, float delay) {
  const Tween tween = Tweens::Move(go, endValue, time).SetEase(easeType).SetLoops(loop, loopType);
  return ForScript(tween, go, completeHander, param, asSequence, delay);
}

Tween ValueTweenTools::DOScale(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander, Value param,
                               Ease easeType, int loop, LoopType loopType, bool asSequence, float delay) {
  const Tween tween = Tweens::Scale(go, endValue, time).SetEase(easeType).SetLoops(loop, loopType);
  return ForScript(tween, go, completeHander, param, asSequence, delay);
}

Tween ValueTweenTools::DORotation(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander, Value param,
                                  Ease easeType, int loop, LoopType loopType, bool asSequence, float delay,
                                  RotateMode rotateMode) {
  const Tween tween = Tweens::LocalRotate(go, endValue, time, rotateMode).SetEase(easeType).SetLoops(loop, loopType);
  return ForScript(tween, go, completeHander, param, asSequence, delay);
}

Tween ValueTweenTools::DOShakePosition(GameObject& go, float time, LuaFunction completeHander, Value param,
                                       float strength, int vibrato, bool asSequence, float delay) {
  return ForScript(Tweens::ShakePosition(go, Vec3(strength), time, vibrato), go, completeHander, param, asSequence,
                   delay);
}

Tween ValueTweenTools::DOSpriteFade(Renderer& spr, float endValue, float time, LuaFunction completeHander, Value param,
                                    bool asSequence, float delay) {
  // The fade runs on the material, so the renderer is named as the tween's target by hand. The
  // handler also receives the renderer, not the material.
  const Tween tween = Tweens::MaterialFade(spr.OwnMaterial(), endValue, time).SetTarget(&spr);
  return ForScript(tween, spr, completeHander, param, asSequence, delay);
}

Tween ValueTweenTools::DOColor(std::shared_ptr<Material> mat, Color endValue, float time, LuaFunction completeHander,
                               Value param, bool asSequence, float delay) {
  return ForScript(Tweens::MaterialColor(mat, endValue, time), mat, completeHander, param, asSequence, delay);
}

Tween ValueTweenTools::Tof(float fFrom, float fTo, float fDuration, LuaFunction onUpdate, Ease easeType) {
  // The step lambda keeps its own copy of `onUpdate`, since the parameter is gone once this
  // function returns.
  const Tween tween = Tweens::Float(fFrom, fTo, fDuration, [onUpdate](float value) { onUpdate(value, 0); });
  return ReportingNumber(tween, easeType, onUpdate, fTo);
}

Tween ValueTweenTools::Toi(int iFrom, int iTo, float fDuration, LuaFunction onUpdate, Ease easeType) {
  const Tween tween = Tweens::Integer(iFrom, iTo, fDuration, [onUpdate](int64_t value) { onUpdate(value, 0); });
  return ReportingNumber(tween, easeType, onUpdate, iTo);
}

// Takes the object's existing CustomTweenCurve if there is one, so a second call on the same
// object replaces the first path instead of running beside it.
Ref<CustomTweenCurve> ValueTweenTools::DOCurve(GameObject& go, Vec3 beginPos, Vec3 controlPos1, Vec3 controlPos2,
                                               Vec3 endPos, float time, int type, int posType,
                                               LuaFunction completeHander, Value param, float delay, Ease easeType,
                                               bool isNotImmediate, std::shared_ptr<Curve> curve) {
  const Ref<CustomTweenCurve> path = go.GetOrAdd<CustomTweenCurve>();
  path->FinishRun();  // while its own path and handler are still in place
  // Finishing the earlier run can call its handler, and a script may then remove the component, so
  // it is tested before anything is written to it.
  if (!path) return nullptr;
  path->iType = type;
  path->iPosType = posType;
  path->pEase = easeType;
  path->pBegin = beginPos;
  path->pC1 = controlPos1;
  path->pC2 = controlPos2;
  path->pEnd = endPos;
  path->customCurve = std::move(curve);
  path->fDuration = time;
  path->m_fDelay = delay;
  path->SetComplateCallBack(std::move(completeHander), std::move(param));
  // With `isNotImmediate` the path is only set up, and the caller has to start it through the
  // returned component.
  if (!isNotImmediate) path->play();
  return path;
}

std::shared_ptr<Curve> ValueTweenTools::CreateAnimationCurve(int count, const std::vector<float>& times,
                                                             const std::vector<float>& values,
                                                             const std::optional<std::vector<float>>& inTangents,
                                                             const std::optional<std::vector<float>>& outTangents) {
  // Zero-filled, so a tangent list that was left out gives keys with level tangents.
  const std::vector<float> level(times.size());
  const std::vector<float>& in = inTangents ? *inTangents : level;
  const std::vector<float>& out = outTangents ? *outTangents : level;
  // All four lists are checked before any is read, because the loop below indexes them without
  // bounds checks. With a count of 3, three times and two values, the result is null. A negative
  // count matches no list, and a count of 0 with empty lists gives a curve without keys.
  for (const std::vector<float>* list : {&times, &values, &in, &out}) {
    if (std::ssize(*list) == count) continue;
    Log::Error("ValueTweenTools.CreateAnimationCurve 关键帧数量与传入参数数量不匹配，请检查参数");
    return nullptr;
  }
  auto curve = std::make_shared<Curve>();
  for (int i = 0; i < count; ++i) curve->AddKey({times[i], values[i], in[i], out[i]});
  return curve;
}

// A sequence has no animated object of its own, so the caller names in `obj` what the handler gets
// as its first argument.
Tween ValueTweenTools::CreateSequence(LuaFunction completeHander, Value param, Value obj) {
  return Tweens::Sequence().OnComplete(Report(completeHander, obj, param));
}
