/*
 * Keeps the state that thrown props share: the thrower, the target, the number of steps so far and
 * whether the prop is finished. SetSupportInfo begins a throw and may be called again on a used
 * object, so it resets the status and the step count along with the rest. Update only counts, and
 * a status of DESTROY tells the owner that the object can be put aside.
 */
#include "room/skills/support/ZQ_SupportBase.h"

#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"

void ZQ_SupportBase::SetSupportInfo(const SupportGeneralInfo& supportGeneralInfo, GameObject& parent) {
  REPLACEABLE(this, supportGeneralInfo, parent);
  m_parent = &parent;
  m_iPos = supportGeneralInfo.iPos;
  m_status = NORMAL;
  m_bSelf = IsOwnSeat(m_iPos);
  m_iCurFrame = 0;
  m_aimPos = supportGeneralInfo.position;
  m_iPropId = supportGeneralInfo.iPropId;
  m_iPower = supportGeneralInfo.iPower;
  m_type = supportGeneralInfo.supportType;
}

bool ZQ_SupportBase::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  return false;
}

void ZQ_SupportBase::SetBodyLayer(int layer) {
  REPLACEABLE(this, layer);
  if (m_body) m_body->SetLayerOfTree(layer);
}

void ZQ_SupportBase::Update() {
  REPLACEABLE(this);
  ++m_iCurFrame;
}

void ZQ_SupportBase::Destroy() {
  REPLACEABLE(this);
  m_status = DESTROY;
  if (m_body) m_body->Destroy();
}

ZQ_SupportBase::SUPPORT_STATUS ZQ_SupportBase::GetStatus() const {
  REPLACEABLE(this);
  return m_status;
}

ZQ_SupportBase::SupportClassType ZQ_SupportBase::GetClassType() const {
  REPLACEABLE(this);
  return m_type;
}

Ref<GameObject> ZQ_SupportBase::ShowPooled(const std::string& key, Vec3 place) const {
  const Ref<GameObject> object = ZQ_GameContain::Instance()->GetGameObject(key);
  if (!object) return nullptr;
  object->SetParent(m_parent, Keep::Local);
  object->SetLocalPosition(place);
  // Shown last, so that it never appears at the place of its previous use.
  object->SetActive(true);
  return object;
}
