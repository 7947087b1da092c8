/*
 * Holds what the drops have in common: the copied record, the borrowed body and the status.
 * SetDropPropInfo starts a life and Destroy ends it, after which the same object can be set up
 * again.
 */
#include "room/drops/ZQ_PropBase.h"

#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"

void ZQ_PropBase::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  m_iDropPropStatus = PROP_NORMAL;
  m_iPos = generalInfo.iPos;
  m_bSelf = m_iPos == room::OwnSeat();
  _playerGuid = generalInfo.PlayerGuid;
  m_iShotId = generalInfo.iShotId;
  m_iClickId = generalInfo.iClickId;
  m_iPropId = generalInfo.iPropId;
  m_iPropNum = generalInfo.iPropNum;
  m_bIsKilledBySpeFish = generalInfo.bIsKilledBySpeFish;
  m_iKillerID = generalInfo.iKillerID;
  m_bIsFalseProp = generalInfo.bIsFalseProp;
  m_bIsFromInfull = generalInfo.m_bIsFromInfull;

  m_parent = &parent;
  // Only forgets the reference. Destroy must have returned the last body by now, or the pool would
  // lose it.
  m_dropPropObj = nullptr;
  m_vAppearPos = generalInfo.position;
  m_vAimPos = vAimPos;
  m_vAimGLPos = generalInfo.EndPos;
}

Ref<ZQ_GamePlayerNode> ZQ_PropBase::Receiver() const {
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(m_iPos);
  return player && (_playerGuid.empty() || _playerGuid == player->Guid()) ? player : nullptr;
}

// Clearing the body keeps a second call from returning it twice. The DESTROY status is what lets
// the container collect the drop.
void ZQ_PropBase::Destroy() {
  REPLACEABLE(this);
  if (m_dropPropObj) ZQ_GameContain::Instance()->ReturnGameObject(m_key, m_dropPropObj);
  m_dropPropObj = nullptr;
  m_bSelf = false;
  m_iDropPropStatus = DESTROY;
}

Vec3 ZQ_PropBase::ScatteredPlace(int radius) const {
  return m_vAppearPos + Vec3{Random::Range(-radius, radius), Random::Range(-radius, radius), 0};
}
