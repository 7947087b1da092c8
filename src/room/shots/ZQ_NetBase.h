#pragma once

#include <string>
#include <vector>

#include "engine/scene/GameObject.h"
#include "net/records/room/HitRecords.h"
#include "room/fish/hits/ZQ_IBump.h"
#include "room/shots/GeneralInfos.h"

class ZQ_GamePlayerNode;
class ZQ_GameTableItem;

// The net that opens where a bullet ended. It tests nothing: an own one tells the server, once, which fish its bullet
// hit.
class ZQ_NetBase : public Object, public ZQ_IBump {
 public:
  using NetClassType = ZQ_GameGlobalParam::NetClassType;
  enum NET_STATUS : int { NORMAL, HAVE_COLLISION, DESTROY };

  static constexpr int m_iMaxUpdate = 10;  // steps that it lives after its collision

  // What stays when it is used again
  bool m_bInit = false;
  NetClassType m_iNetClassType = ZQ_GameGlobalParam::NET_NORMAL;
  int m_iGunID = 0;
  int m_iNetLevel = 0;
  std::string m_key;
  Ref<GameObject> m_netBody;
  Ref<ZQ_GameGlobalParam> globalParam;
  Ref<ZQ_GameTableItem> tableItem;
  Ref<ZQ_GamePlayerNode> myPlay;

  NET_STATUS m_iNetStatus = NORMAL;
  int m_iNetID = 0;  // its bullet's
  int m_iNetType = 0;
  int m_iPos = 0;
  bool m_bSelf = false;
  Ref<ZQ_GamePlayerNode> playerNode;  // the shooter
  uint32_t m_iBetValue = 0;
  int m_iCollisionUpdate = 0;
  // The fish, side by side
  std::vector<int> m_lisFishMainId;
  std::vector<int> m_lisFishSubId;
  std::vector<int> m_lisFishType;
  bool m_bIsNetRelated = false;

  virtual void SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent);
  virtual void AfterInit();
  virtual void InitNetRes(GameObject& parent);
  virtual std::string GetAssetKey() const;

  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  virtual void UpdateNet();
  virtual bool JudgeDestroy();
  virtual void ComputeCollisionPoint();
  virtual void Destroy();
  void ClearMsgData();

  virtual NET_STATUS GetNetStatus() const { return m_iNetStatus; }
  virtual NetClassType GetNetClassType() const { return m_iNetClassType; }
  int GetGunID() const { return m_iGunID; }
  int GetNetLevel() const { return m_iNetLevel; }

 protected:
  // Moves it on to `HAVE_COLLISION`. True when it has just done so and is an own net.
  bool Collide();
  // Whether the server refused its shot; that is then forgotten.
  bool TakeRefusal();
  struct ReportStyle {
    bool ignoresPowerRooms = false;  // it has the same type there as elsewhere
    bool endsAtRelatedFish = false;  // the net's fish after the first related one are left out
  };
  bool CollideAndReport(ReportStyle style);

 private:
  void ReportHit(ReportStyle style);
  void RequestSlowDown();
  // The number of fish that the report's head gives.
  int ListHitFish(ReportStyle style);
  int ListRelatedFish();
  void ListFish(int type, int mainId, int subId);

  std::vector<UdpShotDeadFishInfoDef> m_lisMsgDatas;
};
