/*
 * Carries a net through its life. `SetNetInfo` places it as `NORMAL`, the first `CollisionObject`
 * moves it to `HAVE_COLLISION` and reports the fish of an own net, and `UpdateNet` then counts the
 * steps to `DESTROY`. The hit report and the slow-down request are built one after the other in
 * the same buffer, `m_lisMsgDatas`, so each clears it before listing its fish.
 */
#include "room/shots/ZQ_NetBase.h"

#include "assets/AssetsUtil.h"
#include "assets/ZQ_GunRes.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/FishTypes.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/shots/HitRecord.h"
#include "room/shots/Sights.h"

namespace {

constexpr int kNeverSlowed = FishTypes::g_iRongYanKun;

}  // namespace

void ZQ_NetBase::SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) {
  REPLACEABLE(this, netGeneral, parent);
  m_iNetType = netGeneral.netType;  // a skill's net chooses its look by it
  // Class, level, gun and body are fixed at the first use. A net may therefore be used again only
  // for a record with the same three values, which the key of the idle lists in `ZQ_NetContain`
  // ensures.
  if (!m_bInit) {
    myPlay = GDUtil::GamePlayerNode();
    globalParam = GDUtil::GameGlobalParam();
    tableItem = GDUtil::GameTableItem();
    m_iNetClassType = netGeneral.netClassType;
    m_iNetLevel = netGeneral.iShotLevel;
    m_iGunID = netGeneral.iGunID;
    InitNetRes(parent);
    AfterInit();
    m_bInit = true;
  }
  // A net without a body still collides and reports; it just shows nothing.
  if (m_netBody) {
    m_netBody->SetLocalPosition(netGeneral.position);
    m_netBody->SetLocalEuler({0, netGeneral.isNeedRotate ? 180 : 0, 0});
    m_netBody->SetActive(true);
  }

  // Back to the start of its life, since a net that is used again arrives here as `DESTROY` with
  // its steps used up.
  m_iNetStatus = NORMAL;
  m_iCollisionUpdate = 0;
  m_iNetID = netGeneral.iNetID;
  m_iPos = netGeneral.iPos;
  playerNode = tableItem->PlayerAt(m_iPos);
  m_bSelf = m_iPos == myPlay->m_iTableNumExtra;
  m_iBetValue = netGeneral.iBetValue;
  m_lisFishMainId = netGeneral.lisFishMainId;
  m_lisFishSubId = netGeneral.lisFishSubId;
  m_lisFishType = netGeneral.lisFishType;
  m_bIsNetRelated = false;
  ComputeCollisionPoint();
}

void ZQ_NetBase::AfterInit() { REPLACEABLE(this); }

void ZQ_NetBase::ComputeCollisionPoint() { REPLACEABLE(this); }

void ZQ_NetBase::InitNetRes(GameObject& parent) {
  REPLACEABLE(this, parent);
  // The key is built from the gun and level, or from the type in a skill's net, so `SetNetInfo`
  // stores these before it calls this.
  m_key = GetAssetKey();
  m_netBody = AssetsUtil::Instantiate(m_key, &parent);
}

std::string ZQ_NetBase::GetAssetKey() const {
  REPLACEABLE(this);
  // Only two looks are told apart: levels 2 and 5 ask for the same path, and so do 0 and 1.
  return ZQ_GunRes::GetGunNetPath(m_iGunID, m_iNetLevel > 1, false);
}

void ZQ_NetBase::UpdateNet() {
  REPLACEABLE(this);
  if (JudgeDestroy()) return Destroy();
  ComputeCollisionPoint();
}

bool ZQ_NetBase::JudgeDestroy() {
  REPLACEABLE(this);
  // The step is counted only after the collision, so a net that is still `NORMAL` doesn't age. The
  // tenth call after it gives true.
  return m_iNetStatus == HAVE_COLLISION && ++m_iCollisionUpdate >= m_iMaxUpdate;
}

void ZQ_NetBase::Destroy() {
  REPLACEABLE(this);
  m_iNetStatus = DESTROY;
  // Hidden and not released, because the next use shows the same body again.
  if (m_netBody) m_netBody->SetActive(false);
}

bool ZQ_NetBase::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  return CollideAndReport({});
}

bool ZQ_NetBase::CollideAndReport(ReportStyle style) {
  if (!Collide()) return false;
  // `TakeRefusal` has to stand first: it also removes the id from the list, and that must happen
  // during guiding as well.
  if (TakeRefusal() || tableItem->m_bNewerGuiding) return true;
  ReportHit(style);
  if (myPlay->bLockSpeedSlow()) RequestSlowDown();
  return true;
}

bool ZQ_NetBase::Collide() {
  // Lets a net collide only once. Another player's net moves on too, so that it ages and ends, but
  // the false below keeps it from reporting.
  if (m_iNetStatus != NORMAL) return false;
  m_iNetStatus = HAVE_COLLISION;
  return m_bSelf;
}

bool ZQ_NetBase::TakeRefusal() { return std::erase(myPlay->m_lisFailShot, m_iNetID) > 0; }

void ZQ_NetBase::ReportHit(ReportStyle style) {
  ClearMsgData();
  // Building the head also fills `m_lisMsgDatas`, through `ListHitFish`. So the buffer is cleared
  // before this and turned into bytes only after it.
  UdpShotNetReqDef head{.cMsgType = ZQ_GameUdpMsgType::UDP_SHOT_NET_REQ_MSG,
                        .cFishNum = static_cast<uint8_t>(ListHitFish(style)),
                        .cPos = static_cast<uint8_t>(m_iPos),
                        .cShotID = static_cast<uint16_t>(m_iNetID),
                        .usBetValue = m_iBetValue};
  head.GetCheckID();
  const bool forEnergy = globalParam->IsPowerRoom() && !style.ignoresPowerRooms;
  // Only the type given to `Send` differs in a power room; the one inside the head stays the same.
  const int type = forEnergy ? ZQ_GameUdpMsgType::UDP_PET_SHOT_NET_MSG : head.cMsgType;
  room::Send(type, XConvert::ToByte(head, m_lisMsgDatas));
}

// A related fish stands for all related fish on the screen, and then the server wants only those counted.
int ZQ_NetBase::ListHitFish(ReportStyle style) {
  // The three lists run in parallel, and `at` throws if one is shorter than the types. For an
  // ordinary fish, a related one and another ordinary one, both ordinary fish are listed, or only
  // the first if the style ends at the related fish.
  for (size_t i = 0; i < m_lisFishType.size(); ++i) {
    if (ZQ_GameGlobalParam::IsRelatedFish(m_lisFishType[i])) {
      m_bIsNetRelated = true;
      if (style.endsAtRelatedFish) break;
    } else {
      ListFish(m_lisFishType[i], m_lisFishMainId.at(i), m_lisFishSubId.at(i));
    }
  }
  return m_bIsNetRelated ? ListRelatedFish() : m_lisMsgDatas.size();
}

int ZQ_NetBase::ListRelatedFish() {
  // Ordinary fish listed before stay in the message but not in the count: two of them and three
  // related ones make five records and a result of 3.
  const size_t others = m_lisMsgDatas.size();
  for (const Ref<IFishEntity>& fish : ZQ_GameContain::Instance()->GetFishs()) {
    const FishEntityData data = fish->GetFishEntityData();
    if (ZQ_GameGlobalParam::IsRelatedFish(data.FishID) && Sights::IsInPlay(fish->Status())) {
      ListFish(data.FishID, data.MainID, data.SubID);
    }
  }
  return m_lisMsgDatas.size() - others;
}

void ZQ_NetBase::ListFish(int type, int mainId, int subId) {
  // Fish beyond the limit are dropped silently. The counts are taken from the size of the list, so
  // they leave these out too.
  if (std::ssize(m_lisMsgDatas) < kMostFishOfReport) m_lisMsgDatas.push_back(HitRecordOf(type, mainId, subId));
}

void ZQ_NetBase::RequestSlowDown() {
  // The records of the hit report are still in the buffer and would otherwise be sent again.
  ClearMsgData();
  for (size_t i = 0; i < m_lisFishType.size(); ++i) {
    const int mainId = m_lisFishMainId.at(i);
    const int subId = m_lisFishSubId.at(i);
    // A fish whose speed is already changed is left out, so it isn't slowed a second time.
    const bool hasItsOwnSpeed = tableItem->m_fishSpeStatusData->GetSpeed(mainId, subId) == 1;
    if (hasItsOwnSpeed && m_lisFishType[i] != kNeverSlowed) ListFish(m_lisFishType[i], mainId, subId);
  }
  if (m_lisMsgDatas.empty()) return;

  const SlowDownFishReq head{.iPos = static_cast<uint8_t>(m_iPos),
                             .cFishNum = static_cast<uint8_t>(m_lisMsgDatas.size()),
                             .cShotID = static_cast<uint16_t>(m_iNetID)};
  room::Send(ZQ_GameUdpMsgType::UDP_SLOW_DOWN_FISH_REQ, XConvert::ToByte(head, m_lisMsgDatas));
  ClearMsgData();
}

void ZQ_NetBase::ClearMsgData() {
  REPLACEABLE(this);
  m_lisMsgDatas.clear();
}
