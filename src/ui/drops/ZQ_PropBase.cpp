/*
 * Keeps what the drops have in common: where a reward appears, where it flies, and the status that
 * ends it.
 */
#include "ui/drops/ZQ_PropBase.h"

#include "engine/reflect/Replaceable.h"

namespace Drops {

void ZQ_PropBase::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  m_parent = &parent;
  m_vAppearPos = vAppearPos;
  m_dropPropObj = nullptr;
  m_iDropPropStatus = PROP_NORMAL;
  m_iPropId = iPropId;
  m_iPropNum = iPropNum;
}

void ZQ_PropBase::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent, Vec3 aimPos) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent, aimPos);
  // Virtual, so a kind's own set-up runs first and may choose an aim, which the next line
  // replaces.
  SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  AimAt(aimPos);
}

// At a parent scale of 2, place 400 becomes 200 under the parent.
void ZQ_PropBase::AimAt(Vec2 place) { m_vAimPos = {place / Vec2(m_parent->LocalScale()), 0}; }

void ZQ_PropBase::Destroy() {
  REPLACEABLE(this);
  if (m_dropPropObj) m_dropPropObj->Destroy();
  m_dropPropObj = nullptr;
  m_iDropPropStatus = DESTROY;
}

}  // namespace Drops
