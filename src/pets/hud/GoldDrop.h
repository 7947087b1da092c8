#pragma once

#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

// The room and the lobby have drops of the same names.
namespace FishPet {

// A reward that flies across the drop layer, which steps it every 50 ms.
class ZQ_PropBase : public Object {
 public:
  enum PROP_STATUS : int {
    PROP_NORMAL,
    PROP_WAIT_CLICK,
    PROP_MOVE_TARGET,
    DESTROY,
    DELAY_ADD,
    PROP_OTHER_WAIT,
    SOON_DESTROY
  };

  int m_iPropId = 0;
  int m_iPropNum = 0;
  std::string m_key;
  Ref<GameObject> m_parent;
  Ref<GameObject> m_dropPropObj;
  Vec3 m_vAppearPos{0};
  Vec3 m_vAimPos{0};
  PROP_STATUS m_iDropPropStatus = PROP_NORMAL;

  virtual void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int iPropNum, GameObject& parent);
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int iPropNum, GameObject& parent, Vec3 aimPos);
  virtual void Destroy();
  virtual void Update() {}
  virtual void AddWaitClickTime(int delay) {}
  Ref<GameObject> GetBody() const { return m_dropPropObj; }

 protected:
  void AimAt(Vec2 place);
};

// A burst of coins that jump, and then fly to the money counter. It is only a show: whoever starts it adds the money.
class ZQ_LbGold : public ZQ_PropBase {
 public:
  // Steps
  int m_iReadyMaxTime = 3;  // at the least, before the burst
  int m_iGlodJumpMaxTime = 18;
  int m_iThisTimeReadyMaxTime = 0;
  int m_iReadyCurTime = 0;
  std::vector<int> m_iCurJumFrame;  // of each coin

  std::vector<Ref<GameObject>> m_goldObj;
  int m_iCurGoldJumpFinalNum = 0;  // coins that have set off
  int m_iCurArrivedGold = 0;
  Ref<GameObject> m_bombEff;

  using ZQ_PropBase::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int iPropNum, GameObject& parent) override;
  void Destroy() override;
  void Update() override;
  void GeneralTotalGold();
  void ChangeGold(GameObject& coin);
  void TweenCallBack();  // a coin has arrived
};

}  // namespace FishPet
