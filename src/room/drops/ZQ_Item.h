#pragma once

#include "room/drops/ZQ_PropBase.h"

class Tween;
class UISprite;

// A dropped prop. It waits, pops up, picks itself up a moment later, and flies to its seat.
class ZQ_Item : public ZQ_PropBase {
 public:
  // In logic steps
  static constexpr int m_iReadyAppearTime = 18;
  static constexpr int m_iItemJumpMaxTime = 13;
  static constexpr int m_iItemMaxFrame = 100;  // a flight that hasn't ended by then is ended

  static inline const std::string GUN_BASE_ADD = "gunBaseAdd";
  static inline Vec3 m_goLightScale{0};
  static inline Vec3 m_globalScale{0.8f};
  static inline Vec3 m_globalLastScale{0.7f};

  Ref<GameObject> m_goLight;  // only an own drop has one
  bool m_bIsAlreadyCallBack = false;
  int m_iCurReadyAppearTime = 0;
  int m_iCurJumpTime = 0;
  int m_iCurFrame = 0;
  bool m_bIsBullet = false;
  bool m_bIsShowTip = true;

  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  void Destroy() override;
  void Update() override;
  void PickUp(Ref<GameObject> go) override;
  void AddWaitClickTime(int delay) override;

  virtual void SetProp();
  virtual void AddShowTween();
  virtual std::string GetEffectKey() const;
  virtual std::string GetKey() const;
  virtual std::string GetSpriteName() const;
  // Gives the own player the prop.
  virtual void HandleLogicItem(GameObject& go);
  virtual void MoveTarget(float fAddDelay);
  // Its arrival.
  virtual void TweenCallBack();
  virtual void HandleOtherTweenCallBack();
  void RestItem(GameObject& go);
  // Without the wait and the jump.
  void PickUpAtOnce();

 protected:
  static constexpr float kFirstScale = 0.1f;

  // A pooled object of `m_key`, at the appear point.
  Ref<GameObject> TakeBody(float scale) const;
  // At its natural size, whatever the scale of its object.
  static void ShowPicture(UISprite& sprite, const std::string& name);
  void ShowIcon(GameObject& body) const;
  Ref<GameObject> AddLight(GameObject& body) const;
  void ReturnLight(Ref<GameObject> light) const;
  // Gives the tween that ends with the flight.
  Tween Fly(GameObject& body, Vec3 worldTarget, float delay) const;

 private:
  void Appear();
  void Give(int64_t count) const;
};
