/*
 * Numbers the player's shots, keeps for each gun whether and when a shot was requested, and queues
 * the storm skill's shot, which takes its number from the same counter as other callers of
 * `GetShotMainID`.
 */
#include "assets/ZQ_GunRes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/shots/GeneralInfos.h"

namespace {

constexpr int kShotIdEnd = 65'000;

}  // namespace

int ZQ_GamePlayerNode::GetShotMainID() {
  REPLACEABLE(this);
  const int first = ZQ_GlobalData::g_iShotIDBeginNum;
  ++m_iNowShotMainID;
  // Numbers run from `first` to 64,999 and then start over, so they fit the 16 bits that messages
  // give them. A counter still below `first` is raised to it.
  if (m_iNowShotMainID < first || m_iNowShotMainID >= kShotIdEnd) m_iNowShotMainID = first;
  return m_iNowShotMainID;
}

void ZQ_GamePlayerNode::SetAlreadyShotReq(bool bShotReq, int iVirtualPos) {
  REPLACEABLE(this, bShotReq, iVirtualPos);
  if (!IsGun(iVirtualPos)) return;
  m_bAlreadyShotReq[iVirtualPos] = bShotReq;
  // Clearing a request leaves its time and both counters as they are; only a new request changes
  // them.
  if (!bShotReq) return;
  m_alreadyShotReqTime[iVirtualPos] = RoomNowMs();
  ++iTotalShotNum;
  ++m_iNoFireFrame;
}

bool ZQ_GamePlayerNode::GetAlreadyShotReq(int iVirtualPos) const {
  REPLACEABLE(this, iVirtualPos);
  return IsGun(iVirtualPos) && m_bAlreadyShotReq[iVirtualPos];
}

int64_t ZQ_GamePlayerNode::GetShotReqTime(int iVirtualPos) const {
  REPLACEABLE(this, iVirtualPos);
  // The time outlives its request, so ask `GetAlreadyShotReq` whether one is still open.
  return IsGun(iVirtualPos) ? m_alreadyShotReqTime[iVirtualPos] : 0;
}

void ZQ_GamePlayerNode::StormShot(int iServerPos, int bombValue, const Vec3& pos) {
  REPLACEABLE(this, iServerPos, bombValue, pos);
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const std::shared_ptr<ShotGeneralInfo> record = driver.GetIdleShotGeneral();
  ShotGeneralInfo& shot = *record;
  shot.position = pos;
  shot.iPos = iServerPos;
  if (const auto gun = driver.GetMainGun(iServerPos)) shot.fAngle = gun->m_aimRocketAngle();
  shot.iBetValue = m_iCurBetValue;
  shot.iShotID = GetShotMainID();
  shot.shotType = ZQ_GameGlobalParam::SHOT_STORM_SKILL;
  // The meaning of this field depends on the kind of shot: here it is the bomb value, while a
  // freeze shot reads places from it.
  shot.uiExtraData = bombValue;
  shot.iShotLevel = 1;
  shot.iShowShot = 1;
  shot.iVirtualPos = ZQ_GunBase::kMainGun;
  shot.iPenetrateNum = 0;
  shot.iGunID = ZQ_GunRes::STORM_GUN_ID;
  driver.AddShotGeneral(record);
}
