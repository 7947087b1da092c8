#pragma once

#include "room/shots/IdleLists.h"
#include "room/skills/support/ZQ_SupportBase.h"

// The thrown props of all seats.
class ZQ_SupportContain : public Object {
 public:
  std::vector<std::shared_ptr<ZQ_SupportBase>> m_lisSupports;  // oldest first
  Ref<GameObject> m_supportContain;

  ZQ_SupportContain();
  void Update();
  void AddSupport(const SupportGeneralInfo& supportGeneralInfo);
  void Dispose();

 private:
  void ShowNuke(Vec3 target);

  IdleLists<int, ZQ_SupportBase> m_dicIdleSupports;  // by kind
};
