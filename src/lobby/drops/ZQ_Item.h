#pragma once

#include <string>

#include "ui/drops/ZQ_PropBase.h"

namespace Drops {

// A single prop. It pops up, picks itself up a moment later, and flies to its place.
class ZQ_Item : public ZQ_PropBase {
 public:
  // Steps
  static constexpr int m_iReadyAppearTime = 18;
  static constexpr int m_iItemJumpMaxTime = 13;
  static constexpr int m_iItemMaxFrame = 100;  // a flight that hasn't ended by then is ended

  static inline Vec3 m_goLightScale{0};  // taken from the first light
  static inline Vec3 m_globalScale{0.8f};
  static inline Vec3 m_globalLastScale{0.7f};

  Ref<GameObject> m_goLight;
  bool m_bIsAlreadyCallBack = false;
  int m_iCurReadyAppearTime = 0;
  int m_iCurJumpTime = 0;
  int m_iCurFrame = 0;

  using ZQ_PropBase::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;
  void Destroy() override;
  void Update() override;
  void AddWaitClickTime(int delay) override;

  virtual void TweenCallBack();  // its arrival
  virtual bool NeedSetProp() const { return true; }
  virtual std::string GetAssetPath() const;
  virtual void AddShowTween();
  virtual std::string GetSpriteName() const;
  virtual void MoveTarget(float fAddDelay);
  void PickUp(Ref<GameObject> go);
  void RestItem(GameObject& go);

 protected:
  struct Stage {
    int& steps;
    int length;
  };

  // One step through the stages of a drop's life. True when it has rested long enough to be picked up.
  bool Advance(Stage hidden, Stage resting, Stage flying);
  // A new picture of the prop at a place of the layer, hidden from view by its size.
  Ref<GameObject> NewBody(Vec3 place, float scale) const;
  // Swells, and flies when the delays are over. `onArrival` may be nothing.
  void SwellAndFly(GameObject& body, float swellDelay, float flightDelay, Action onArrival) const;

 private:
  void ShowIcon(GameObject& body) const;
  void AddLight();
};

// A card for the fish album.
class ZQ_IllustratedItem : public ZQ_Item {
 public:
  using ZQ_Item::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;
  bool NeedSetProp() const override { return false; }
  std::string GetAssetPath() const override;
};

}  // namespace Drops
