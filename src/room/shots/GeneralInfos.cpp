/*
 * Sets used records back to their defaults, except for the fields that each method carries over.
 */
#include "room/shots/GeneralInfos.h"

#include "engine/reflect/Replaceable.h"

void ShotGeneralInfo::Rest() {
  REPLACEABLE(this);
  *this = {
      .iVirtualPos = -1, .iPenetrateNum = 1, .iShotLevel = 1, .iShowShot = iShowShot, .iLockedTarget = iLockedTarget};
}

void NetGeneralInfo::Rest() {
  REPLACEABLE(this);
  // Done field by field, since assigning a fresh record would give up the lists' allocated room.
  position = {};
  isNeedRotate = false;
  iNetID = 0;
  netClassType = ZQ_GameGlobalParam::NET_NORMAL;
  netType = 0;
  iPos = 0;
  iBetValue = 0;
  iShotLevel = 1;
  lisFishMainId.clear();
  lisFishSubId.clear();
  lisFishType.clear();
  iTargetPos = -1;
}

void FishShotGeneralInfo::Rest() {
  REPLACEABLE(this);
  *this = {.position = position, .targetPosition = targetPosition, .rotationZ = rotationZ, .fSpeed = 0.3f};
}
