#pragma once

#include <vector>

#include "lobby/drops/ZQ_Item.h"

namespace Drops {

// An item that may show its count, as a cloud of copies that appear, fly and fade with it.
class ZQ_MultiItem : public ZQ_Item {
 public:
  int m_iDelayDestroyTime = 7;            // steps of the fade
  static inline int m_iMaxShowItem = 10;  // copies of the last one that was set up
  int m_iRangeRadius = 80;
  std::vector<Ref<GameObject>> m_lisDropPropObjects;  // the copies
  int m_iCurSoonDestroyIndex = 0;

  using ZQ_Item::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;
  // Only starts the fade.
  void Destroy() override;
  void Update() override;
  void AddShowTween() override {}
  void MoveTarget(float fAddDelay) override;
  void RealyDestroy();

  virtual void SubPropInit(GameObject&) {}
  virtual void SubMoveTarget(float, GameObject&) {}

 protected:
  // The arrival of the item itself; nothing for a copy.
  Action ArrivalOf(const GameObject& body);

 private:
  void AddCopy();
  void Fade();
};

// Gems, and every small prop.
class ZQ_RedGem : public ZQ_MultiItem {
 public:
  using ZQ_MultiItem::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;
  void AddShowTween() override;
  void SubPropInit(GameObject& subDropPropObj) override;
  void SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) override;
  void TweenCallBack() override;
};

// Warheads.
class ZQ_Porp_GunBase : public ZQ_MultiItem {
 public:
  using ZQ_MultiItem::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;
  void AddShowTween() override;
  void SubPropInit(GameObject& subDropPropObj) override;
  void SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) override;
};

}  // namespace Drops
