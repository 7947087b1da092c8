#pragma once

#include "engine/scene/GameObject.h"
#include "room/fish/hits/ZQ_IBump.h"
#include "room/net/RoomModels.h"
#include "room/shots/GeneralInfos.h"

// A prop that a seat has thrown into the sea. This base shows nothing and hits nothing.
class ZQ_SupportBase : public Object, public ZQ_IBump, public RoomModels {
 public:
  using SupportClassType = ZQ_GameGlobalParam::SupportClassType;
  enum SUPPORT_STATUS : int { NORMAL, DESTROY };

  int m_iPos = 0;  // the thrower's seat
  bool m_bSelf = false;
  int m_iCurFrame = 0;  // logic steps since its throw
  int m_iPropId = 0;
  int m_iPower = 0;
  Ref<GameObject> m_body;
  Ref<GameObject> m_parent;
  Vec3 m_aimPos{0};  // within the parent
  SupportClassType m_type = ZQ_GameGlobalParam::SUPPORT_BASE;
  SUPPORT_STATUS m_status = NORMAL;

  virtual void SetSupportInfo(const SupportGeneralInfo& supportGeneralInfo, GameObject& parent);
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  virtual void SetBodyLayer(int layer);
  virtual void Update();
  virtual void Destroy();
  virtual SUPPORT_STATUS GetStatus() const;
  virtual SupportClassType GetClassType() const;

 protected:
  // An object of the room's pool, shown at that place of the parent. Empty when there is no such template.
  Ref<GameObject> ShowPooled(const std::string& key, Vec3 place) const;
};
