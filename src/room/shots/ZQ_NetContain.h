#pragma once

#include <memory>
#include <vector>

#include "room/shots/IdleLists.h"
#include "room/shots/ZQ_NetBase.h"

// The nets of a room. A finished one waits, with its scene object, for the next of its kind.
class ZQ_NetContain : public Object {
 public:
  std::vector<std::shared_ptr<ZQ_NetBase>> m_lisNets;  // oldest first
  Ref<GameObject> m_netContain;

  ZQ_NetContain();
  void Init();
  void Update();
  void AddNet(const NetGeneralInfo& netGeneral);
  static int GetNetIdleKey(ZQ_GameGlobalParam::NetClassType classType, int iGunID, int iNetLevel);

 private:
  IdleLists<int, ZQ_NetBase> m_dicIdleNets;
};
