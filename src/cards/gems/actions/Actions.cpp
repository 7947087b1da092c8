/*
 * Works out where an object is, how it is turned and how large it is while an action runs. Moves,
 * turns, scalings and the parabola record their starting value in `StartAction`, not when they are
 * made, so that in a sequence they go on from where the action before left the object. Each update
 * derives the new value from that start and the clock, so rounding errors don't add up over the
 * frames.
 */
#include "cards/gems/actions/Actions.h"

#include "engine/core/Clock.h"

void ActBase::StartAction() {
  m_fTime = 0;
  m_iState = ST_RUN;
}

bool ActBase::Advance(float dt) {
  if (m_iState != ST_RUN) return false;
  // Capped at the duration, and `Rate` gives exactly 1 once the state is `ST_END`. An action with
  // a duration of 0 thus ends at its first update without a division by zero.
  m_fTime = std::min(m_fTime + dt, m_duration);
  if (m_fTime >= m_duration) m_iState = ST_END;
  return true;
}

Vec3 ActBase::Position(bool isLocal) const {
  return isLocal ? m_gameObject->LocalPosition() : m_gameObject->Position();
}

void ActBase::Place(Vec3 position, bool isLocal) const {
  isLocal ? m_gameObject->SetLocalPosition(position) : m_gameObject->SetPosition(position);
}

ActCallBack::ActCallBack(Action call) : ActCallBack(Value(), [call](GameObject&, const Value&) { call(); }) {}

void ActCallBack::StartAction() {
  m_fTime = 0;
  // Set before the call: if the callback adds this same action again, it is reset to `ST_NO`,
  // which setting the end afterwards would undo.
  m_iState = ST_END;
  m_actCallBackFunc(*m_gameObject, m_objData);
}

void ActInterval::OnUpdate(float dt) {
  if (Advance(dt)) OnUpdateRate(Rate());
}

void ActMoveTo::StartAction() {
  ActBase::StartAction();
  m_ptInitPos = Position(m_isLocal);
}

void ActMoveTo::OnUpdateRate(float fRate) { Place(Lerp(m_ptInitPos, m_ptEndPos, fRate), m_isLocal); }

void ActRotateTo::StartAction() {
  ActBase::StartAction();
  m_rotInit = m_isLocal ? m_gameObject->LocalEuler() : m_gameObject->Euler();
}

void ActRotateTo::OnUpdateRate(float fRate) {
  const Vec3 angles = Lerp(m_rotInit, m_rotEnd, fRate);
  m_isLocal ? m_gameObject->SetLocalEuler(angles) : m_gameObject->SetEuler(angles);
}

void ActScaleTo::StartAction() {
  ActBase::StartAction();
  m_scaleInit = m_gameObject->LocalScale();
}

void ActScaleTo::OnUpdateRate(float fRate) { m_gameObject->SetLocalScale(Lerp(m_scaleInit, m_scaleEnd, fRate)); }

void ActParabolaMove::StartAction() {
  ActBase::StartAction();
  m_ptInitPos = Position(m_isLocal);
}

void ActParabolaMove::OnUpdate(float) {
  Advance(Clock::Delta());
  // `Advance` may just have ended the action, so one with a duration of 0 never moves the object.
  if (m_iState == ST_RUN) OnUpdate(m_fTime, m_isLocal);
}

void ActParabolaMove::OnUpdate(float fTime, bool isLocal) {
  Place(m_ptInitPos + m_speed * fTime + m_ptA * fTime * fTime, isLocal);
}

ActBezierMove::ActBezierMove(Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool isLocal, float duration, Ease ease)
    : ActBase(duration), m_myBezier(startPoint, controlPoint, endPoint), m_isLocal(isLocal) {
  GetEasingFunction(ease);
}

void ActBezierMove::OnUpdate(float) {
  Advance(Clock::Delta());
  if (m_iState == ST_RUN) OnUpdateRate(Rate());
}

void ActBezierMove::OnUpdateRate(float rate) { Place(m_myBezier.GetPointAtRate(easeFunc(0, 1, rate)), m_isLocal); }
