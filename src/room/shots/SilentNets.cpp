/*
 * Sets up and collides the nets that send no hit report. One is past its collision from the start,
 * while the others collide once and only clear a refused shot.
 */
#include "room/shots/SilentNets.h"

#include "engine/reflect/Replaceable.h"

void ZQ_VirtualNet::SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) {
  REPLACEABLE(this, netGeneral, parent);
  ZQ_NetBase::SetNetInfo(netGeneral, parent);
  // Must follow the base call, which sets `NORMAL`. Ageing starts at once, so the tenth
  // `UpdateNet` destroys the net.
  m_iNetStatus = HAVE_COLLISION;
  m_iNetClassType = ZQ_GameGlobalParam::NET_VIRTUAL;
}

bool ZQ_GainSkillNet::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  if (!Collide()) return false;
  TakeRefusal();
  return true;
}

void ZQ_HurtSkillNet::SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) {
  REPLACEABLE(this, netGeneral, parent);
  ZQ_NetBase::SetNetInfo(netGeneral, parent);
  m_iNetClassType = ZQ_GameGlobalParam::NET_HURT_SKILL;
  m_iTargetPos = netGeneral.iTargetPos;
}

std::string ZQ_HurtSkillNet::GetAssetKey() const {
  REPLACEABLE(this);
  return "Game/skill_net/prefab/skill_net_" + std::to_string(m_iNetType);
}
