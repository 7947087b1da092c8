#pragma once

#include <string>

#include "engine/scene/GameObject.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "room/drops/PropGeneralInfo.h"

class ZQ_GamePlayerNode;

// A reward on its way from a dead fish to a seat. Its container steps it every 50 ms, and sets it up again once it has
// finished.
class ZQ_PropBase : public Object {
 public:
  enum PROP_STATUS : int {
    PROP_NORMAL,
    PROP_WAIT_CLICK,
    PROP_MOVE_TARGET,
    DESTROY,
    DELAY_ADD,  // not shown yet
    PROP_OTHER_WAIT,
    SOON_DESTROY,  // fading
  };

  PROP_STATUS m_iDropPropStatus = PROP_NORMAL;
  ZQ_GameGlobalParam::PropFlayClassType m_propFlayType = ZQ_GameGlobalParam::PROP_FLAY_NORMAL;
  int m_iPos = 0;
  bool m_bSelf = false;
  std::string _playerGuid;
  int m_iShotId = 0;
  int m_iClickId = 0;
  int m_iPropId = 0;
  int64_t m_iPropNum = 0;
  bool m_bIsKilledBySpeFish = false;
  int m_iKillerID = 0;
  bool m_bIsFalseProp = false;
  bool m_bIsFromInfull = false;

  std::string m_key;  // of its body
  Ref<GameObject> m_parent;
  Ref<GameObject> m_dropPropObj;
  Vec3 m_vAppearPos{};  // these two under the parent
  Vec3 m_vAimPos{};
  Vec3 m_vAimGLPos{};  // in the world; unless zero, an item flies here instead

  virtual void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent);
  virtual void Destroy();
  virtual void Update() {}
  virtual void PickUp(Ref<GameObject>) {}
  virtual void AddWaitClickTime(int) {}
  Ref<GameObject> GetBody() const { return m_dropPropObj; }

 protected:
  // Empty when the seat is free, or has changed hands since the kill.
  Ref<ZQ_GamePlayerNode> Receiver() const;
  // Anywhere in the square that reaches so far around the appear point.
  Vec3 ScatteredPlace(int radius) const;
};
