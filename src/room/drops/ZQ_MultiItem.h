#pragma once

#include <vector>

#include "room/drops/ZQ_Item.h"

// An item that shows its count: up to ten pictures, which appear, fly and fade together.
class ZQ_MultiItem : public ZQ_Item {
 public:
  int m_iDelayDestroyTime = 7;  // logic steps of the fade
  int m_iMaxShowItem = 9;
  int m_iRangeRadius = 120;
  std::vector<Ref<GameObject>> m_lisDropPropObjects;  // the copies
  std::vector<Ref<GameObject>> m_lisLight;
  bool m_bAlreadyActive = false;
  int m_iCurSoonDestroyIndex = 0;
  int m_iGetPosIndex = 0;  // copies that have arrived

  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  void Update() override;
  void AddShowTween() override {}
  void MoveTarget(float fAddDelay) override;
  // Only starts the fade.
  void Destroy() override;
  void RealyDestroy();

  virtual void SubPropInit(GameObject&) {}
  virtual void SubMoveTarget(float, GameObject&) {}
  void onSubTargetGetTarget();

 protected:
  // Swells for a moment, and flies when the delay is over.
  void SwellAndFly(GameObject& picture, float swellDelay, float swellSeconds, Vec3 worldTarget, float flightDelay);

 private:
  void AddCopy();
  void Fade();
};

// Gems, and every ordinary prop.
class ZQ_RedGem : public ZQ_MultiItem {
 public:
  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  void AddShowTween() override;
  void SubPropInit(GameObject& subDropPropObj) override;
  void SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) override;
  void TweenCallBack() override;
};

// Warheads, which are shown for longer.
class ZQ_Porp_GunBase : public ZQ_MultiItem {
 public:
  int m_iCurInitIndex = 0;

  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  void AddShowTween() override;
  void SubPropInit(GameObject& subDropPropObj) override;
  void SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) override;
};
