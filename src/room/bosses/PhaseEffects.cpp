/*
 * Finds the effect nodes for the phases of a fish and switches them on and off. FindEffectsOf has
 * to run first, since it stores the body and the control that later calls read. With a control the
 * setters work on its lists, and without one on the single nodes that the getters found. Getters
 * and setters are virtual, so a fish can bring its own nodes or its own way of showing them.
 */
#include "room/bosses/PhaseEffects.h"

#include "app/motion/TransforUtil.h"
#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/fish/ZQ_FishEffControl.h"

void ShowEffect(const Ref<GameObject>& effect, bool shown) {
  if (effect) effect->SetActive(shown);
}

void ShowRenderer(const Ref<Renderer>& renderer, bool shown) {
  if (renderer) renderer->SetVisible(shown);
}

void ShowEffects(const std::vector<Ref<GameObject>>& effects, bool shown) {
  for (const Ref<GameObject>& effect : effects) ShowEffect(effect, shown);
}

Ref<GameObject> HiddenEffect(GameObject& body, const std::string& name) {
  Ref<GameObject> effect = TransforUtil::GetBone(name, &body, true);
  ShowEffect(effect, false);
  return effect;
}

void RestartEffect(const Ref<GameObject>& effect, bool shown) {
  if (effect) shown ? effect->Restart() : effect->SetActive(false);
}

void RestartEffects(const std::vector<Ref<GameObject>>& effects) {
  for (const Ref<GameObject>& effect : effects) RestartEffect(effect);
}

void PhaseEffects::FindEffectsOf(GameObject& body) {
  // Body and control are stored before the getters run, because SingleNode reads both. Each node
  // is likewise stored before its setter, which switches that very member. A node listed for both
  // swimming and standing by ends up off, since the standby list is switched later.
  body_ = &body;
  m_effControl = body.Get<ZQ_FishEffControl>();
  m_effAppear = GetAppearEff();
  SetAppearEffShow(false);
  m_effSwim = GetSwimEff();
  SetSwimEffShow(true);
  m_effStandby = GetStandbyEff();
  SetStandbyEffShow(false);
  m_effDead = GetDeadEff();
  SetDeadEffShow(false);
}

Ref<GameObject> PhaseEffects::LeaveEffect() const {
  // Null without a control or with an empty list; RestartEffect passes over that.
  return m_effControl && !m_effControl->lisLeaveEff.empty() ? m_effControl->lisLeaveEff.front() : nullptr;
}

void PhaseEffects::ShowOnlyLeaveEffect() {
  RestartEffect(LeaveEffect());
  SetStandbyEffShow(false);
  SetAppearEffShow(false);
  SetSwimEffShow(false);
}

Ref<GameObject> PhaseEffects::SingleNode(std::string_view name) const {
  // Null when there is a control, even if the body has such a child, so lists and nodes don't
  // compete.
  return body_ && !m_effControl ? body_->Find(name) : nullptr;
}

Ref<GameObject> PhaseEffects::GetAppearEff() {
  REPLACEABLE(this);
  return SingleNode("eff_appear");
}

Ref<GameObject> PhaseEffects::GetStandbyEff() {
  REPLACEABLE(this);
  return SingleNode("eff_standby");
}

Ref<GameObject> PhaseEffects::GetDeadEff() {
  REPLACEABLE(this);
  return SingleNode("eff_dead");
}

Ref<GameObject> PhaseEffects::GetSwimEff() {
  REPLACEABLE(this);
  return SingleNode("eff_swim");
}

void PhaseEffects::SetAppearEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  m_effControl ? ShowEffects(m_effControl->lisAppearEff, bShow) : ShowEffect(m_effAppear, bShow);
}

void PhaseEffects::SetSwimEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  m_effControl ? ShowEffects(m_effControl->lisSwimEff, bShow) : ShowEffect(m_effSwim, bShow);
}

void PhaseEffects::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  m_effControl ? ShowEffects(m_effControl->lisStandbyEff, bShow) : ShowEffect(m_effStandby, bShow);
}

void PhaseEffects::SetDeadEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  m_effControl ? ShowEffects(m_effControl->lisDeadEff, bShow) : ShowEffect(m_effDead, bShow);
}
