/*
 * Fills one coupon entry and keeps its time label current. InitCouponsInfo has to come first,
 * since it ties the object and its widgets to the fields. SetShowCouponsInfo then fills them and
 * starts a repeating timer on UpdateTime, which runs until HideCouponsInfo or RealeaseAllObjInfo
 * stops it.
 */
#include "trade/payments/points/CouponsInfo.h"

#include "app/TimerManager.h"
#include "app/util/TimeUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/PropSlots.h"

namespace {

constexpr int kEndless = -1;

}  // namespace

void CouponsInfo::InitCouponsInfo(GameObject& go) {
  REPLACEABLE(this, go);
  couponItem = &go;
  BindWidgets(*this, go);
}

void CouponsInfo::SetShowCouponsInfo(int couponsId, int infullNum, int lastTime) {
  REPLACEABLE(this, couponsId, infullNum, lastTime);
  const auto coupon = ZQ_PropManage::GetPropDes(couponsId);
  if (!couponItem || !coupon) return;
  // The limit itself is enough: with a limit of 50, a purchase of 50 may use the coupon, and one
  // of 49 gets the mask and the reason.
  canUse = infullNum >= coupon->iLimit;
  cou_mask->SetVisible(!canUse);
  cou_bg->SetVisible(!canUse);
  if (!canUse) cou_unuse->SetText(fmt::format("不可用原因:单笔消耗不足{0}点券", coupon->iLimit));
  this->couponsId = couponsId;
  this->lastTime = lastTime;
  discount = coupon->iDiscount;
  isOverdue = false;
  cou_price->SetText(fmt::format("{}点券", discount));
  cou_des1->SetText(coupon->strPropDepict[0]);
  cou_des2->SetText(coupon->strPropDepict[2]);
  UpdateTime();
  couponItem->SetActive(true);
  // Showing the entry again must not leave the earlier timer running beside the new one.
  StopCountdown();
  timerEvent = TimerManager::GetInstance().AddEvent({this, &CouponsInfo::UpdateTime}, 1, kEndless, true);
}

void CouponsInfo::UpdateTime() {
  REPLACEABLE(this);
  if (couponItem) cou_timeleft->SetText(ZQ_PropManage::IsSeasonCouponsProp(couponsId) ? "有效期内" : GetTimeLabel());
}

std::string CouponsInfo::GetTimeLabel() {
  REPLACEABLE(this);
  // UpdateTime doesn't come here for a season coupon, which so keeps the false from
  // SetShowCouponsInfo.
  isOverdue = lastTime <= TimeUtil::serverRealTimeStamp();
  return ValidityText(lastTime);
}

void CouponsInfo::HideCouponsInfo() {
  REPLACEABLE(this);
  if (couponItem) couponItem->SetActive(false);
  StopCountdown();
}

void CouponsInfo::RealeaseAllObjInfo() {
  REPLACEABLE(this);
  if (couponItem) couponItem->Destroy();
  couponItem = nullptr;
  StopCountdown();
}

void CouponsInfo::StopCountdown() { TimerManager::GetInstance().CancelEvent(std::exchange(timerEvent, 0)); }
