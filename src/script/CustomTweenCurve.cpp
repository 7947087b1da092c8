/*
 * Moves an object by one tween that runs from 0 to 1. play ends an earlier run, puts the object at
 * pBegin and starts the tween; each progress value becomes a point in PathPoint, Place applies it
 * with the scale, and the script's update callback follows. PathPoint and Place both read m_fTime,
 * so it has to be set before them.
 */
#include "script/CustomTweenCurve.h"

#include "engine/motion/Bezier.h"
#include "engine/motion/Tweens.h"

constexpr float kParabolaReach = 1.5f;

Vec3 CustomTweenCurve::calcBezierPoint1(float t, Vec3 p0, Vec3 p1) { return (1 - t) * p0 + t * p1; }

Vec3 CustomTweenCurve::calcBezierPoint2(float t, Vec3 p0, Vec3 p1, Vec3 p2) { return QuadraticBezier(t, p0, p1, p2); }

Vec3 CustomTweenCurve::calcBezierPoint3(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) {
  return CubicBezier(t, p0, p1, p2, p3);
}

// At t = 1, u is 1.5, so the path ends at p0 + 2.25 p1 + 1.5 p2 and not at p2. From (0, 0) with p1
// = (0, -4) and p2 = (2, 6) it passes (1.5, 2.25) at t = 0.5 and ends at (3, 0).
Vec3 CustomTweenCurve::calcParabolaPoint(float t, Vec3 p0, Vec3 p1, Vec3 p2) {
  const float u = kParabolaReach * t;
  return {Vec2(p0 + (u * u * p1 + u * p2)), 0};
}

void CustomTweenCurve::init() {
  // Takes x alone, and the scale becomes uniform: an object at (2, 1, 1) begins at (2, 2, 2).
  if (fBeginScale == 0) fBeginScale = gameObject->LocalScale().x;
  if (fEndScale == 0) fEndScale = gameObject->LocalScale().x;
  m_pBeginScale = Vec3(fBeginScale);
  m_pEndScale = Vec3(fEndScale);
  m_bInit = true;
}

void CustomTweenCurve::play() {
  if (!m_bInit) init();
  FinishRun();
  // Comes after FinishRun, whose completion may move the object, and before the tween, so that the
  // object waits at pBegin during the delay.
  reset(true);
  m_pTweener = Tweens::Float(0, 1, fDuration, {this, &CustomTweenCurve::OnProgress})
                   .SetEase(pEase)
                   .SetCurve(customCurve)
                   .SetDelay(m_fDelay)
                   .SetTarget(this)
                   .OnComplete({this, &CustomTweenCurve::OnArrival});
}

void CustomTweenCurve::FinishRun() {
  // The handle is emptied before the kill, so a play from the completion callback finds no run to
  // finish and doesn't recurse.
  std::exchange(m_pTweener, {}).Kill(true);
  m_pTweener.Kill();  // one that the completion may have started
}

void CustomTweenCurve::reset(bool bShow) {
  m_fTime = 0;
  m_bPause = false;
  Place(pBegin);
  SetVisible(bShow);
}

void CustomTweenCurve::togglePause() {
  if (!m_pTweener) return;
  m_bPause = !m_bPause;
  if (m_bPause) return m_pTweener.Pause();
  m_pTweener.Play();
}

void CustomTweenCurve::stop(bool bComplete) {
  if (!m_pTweener) return;
  m_bPause = false;
  m_fTime = 0;
  std::exchange(m_pTweener, {}).Kill(bComplete);
}

void CustomTweenCurve::SetUpdateCallback(LuaFunction func, Value param) {
  onUpdate = std::move(func);
  m_oUpdateParam = std::move(param);
}

void CustomTweenCurve::SetComplateCallBack(LuaFunction func, Value param) {
  onComplete = std::move(func);
  m_oComplateParam = std::move(param);
}

Vec3 CustomTweenCurve::PathPoint() const {
  switch (iType) {
    case kLine:
      return calcBezierPoint1(m_fTime, pBegin, pEnd);
    case kQuadratic:
      return calcBezierPoint2(m_fTime, pBegin, pC1, pEnd);
    case kCubic:
      return calcBezierPoint3(m_fTime, pBegin, pC1, pC2, pEnd);
    case kParabola:
      return calcParabolaPoint(m_fTime, pBegin, pC1, pEnd);
    default:
      return Vec3(0);
  }
}

void CustomTweenCurve::Place(Vec3 point) {
  if (iPosType == kWorldSpace) {
    gameObject->SetPosition(point);
  } else {
    gameObject->SetLocalPosition(point);
  }
  // Before the first play the scales aren't set up, so a reset moves the object and leaves its
  // scale alone.
  if (m_bInit) gameObject->SetLocalScale(Lerp(m_pBeginScale, m_pEndScale, m_fTime));
}

void CustomTweenCurve::OnProgress(float progress) {
  m_fTime = progress;
  Place(PathPoint());
  if (m_oUpdateParam.IsNothing()) {
    onUpdate(gameObject, m_fTime);
  } else {
    onUpdate(gameObject, m_fTime, m_oUpdateParam);
  }
}

void CustomTweenCurve::OnArrival() {
  m_bPause = false;
  m_fTime = 0;
  const LuaFunction call = onComplete;  // it may replace itself
  if (m_oComplateParam.IsNothing()) {
    call(gameObject);
  } else {
    call(gameObject, m_oComplateParam);
  }
}
