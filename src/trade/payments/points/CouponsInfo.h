#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class UILabel;
class UISprite;

// One coupon in the purchase dialog: its worth, why it can't be used, and its time left. Without an object, every
// question gets an empty answer.
class CouponsInfo : public Object {
 public:
  Ref<GameObject> couponItem;
  Ref<UILabel> cou_price;
  Ref<UILabel> cou_des1;
  Ref<UILabel> cou_des2;
  Ref<UILabel> cou_timeleft;
  Ref<UISprite> cou_mask;
  Ref<UISprite> cou_bg;
  Ref<UILabel> cou_unuse;
  Ref<UISprite> cou_check;  // carries a toggle
  int couponsId = 0;
  int discount = 0;  // whole points
  bool canUse = false;
  bool isOverdue = false;
  int lastTime = 0;  // Unix seconds
  int timerEvent = 0;

  void InitCouponsInfo(GameObject& go);
  // For a purchase of `infullNum` whole points.
  void SetShowCouponsInfo(int couponsId, int infullNum, int lastTime);
  void HideCouponsInfo();
  void RealeaseAllObjInfo();
  void UpdateTime();
  // Also sets `isOverdue`.
  std::string GetTimeLabel();

  Ref<UISprite> GetCouponsCheck() const { return couponItem ? cou_check : nullptr; }
  Ref<GameObject> GetCouponsItems() const { return couponItem; }
  int GetDisCount() const { return couponItem ? discount : 0; }
  int GetCouponsId() const { return couponItem ? couponsId : 0; }
  bool CanUse() const { return couponItem && canUse; }
  bool IsOverdue() const { return couponItem && isOverdue; }

 private:
  void StopCountdown();
};
