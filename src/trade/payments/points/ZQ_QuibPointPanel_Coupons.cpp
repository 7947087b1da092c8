/*
 * Fills the list of coupons offered before a purchase and keeps track of the chosen one.
 * SetCurCouponsProp reuses the rows in m_listCouponsInfo, clones more when they run short and
 * hides the surplus; SortCouponsProp then orders the visible rows and makes a first choice. That
 * choice and the player's presses both go through SelectCoupon, which keeps the boxes, the panel's
 * id and discount, and the id in Global in step.
 */
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/controls/UIToggle.h"
#include "engine/widgets/layout/UIGrid.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/points/CouponsInfo.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

namespace {

// With three coupons or fewer the list stays fixed; the fourth turns scrolling on.
constexpr size_t kCouponsInView = 3;

UIToggle& BoxOf(const CouponsInfo& coupon) { return *coupon.GetCouponsCheck()->gameObject->Get<UIToggle>(); }

bool IsUsable(const CouponsInfo& coupon) { return coupon.CanUse() && !coupon.IsOverdue(); }

}  // namespace

// Rows are matched to coupons by index. With 2 rows and 5 coupons, rows 2 to 4 are added; with 5
// rows and 2 coupons, rows 2 to 4 are hidden and kept for later.
void ZQ_QuibPointPanel::SetCurCouponsProp(int itemId, int productNum) {
  REPLACEABLE(this, itemId, productNum);
  const int value = productNum * (ZQ_InfullProfiles::GetInfullNum(itemId) / kTenthsPerYuan);
  const std::vector<int> coupons = ZQ_PropManage::GetLimitCouponsProp(value, itemId);
  for (size_t i = m_listCouponsInfo.size(); i < coupons.size(); ++i) CreateCouponsProp(coupons[i], value);
  for (size_t i = 0; i < m_listCouponsInfo.size(); ++i) {
    CouponsInfo& entry = *m_listCouponsInfo[i];
    if (i >= coupons.size()) {
      entry.HideCouponsInfo();
      continue;
    }
    entry.SetShowCouponsInfo(coupons[i], value, ZQ_PropManage::GetPropLastTime(coupons[i]));
    AddClick(entry.GetCouponsCheck()->gameObject);
  }
  // Sorting moves the rows among their siblings, so the grid is laid out after it.
  SortCouponsProp();
  useGriud->Reposition();
  useScrollView->ResetPosition();
  useScrollView->SetEnabled(coupons.size() > kCouponsInView);
}

void ZQ_QuibPointPanel::CreateCouponsProp(int couId, int itemValue) {
  REPLACEABLE(this, couId, itemValue);
  // The vector holds shared pointers, so `entry` stays valid when a later row makes the vector
  // grow.
  CouponsInfo& entry = *m_listCouponsInfo.emplace_back(std::make_shared<CouponsInfo>());
  entry.InitCouponsInfo(*Clone(*cou_item, useGriud->gameObject));
  entry.SetShowCouponsInfo(couId, itemValue, ZQ_PropManage::GetPropLastTime(couId));
}

// The others are left over from an earlier purchase, and their coupons may be gone.
std::vector<std::shared_ptr<CouponsInfo>> ZQ_QuibPointPanel::ShownCoupons() const {
  auto shown = m_listCouponsInfo;
  std::erase_if(shown, [](const auto& entry) { return !entry->couponItem || !entry->couponItem->ActiveSelf(); });
  return shown;
}

// The usable ones come first, the largest on top. That one is chosen, unless the player chose another last time.
void ZQ_QuibPointPanel::SortCouponsProp() {
  REPLACEABLE(this);
  auto shown = ShownCoupons();
  std::ranges::stable_sort(shown, std::greater(), &CouponsInfo::GetDisCount);
  const int remembered = Global::m_iCurSelectCouponId;
  const CouponsInfo* chosen = nullptr;
  int place = 0;
  for (const auto& entry : shown) {
    BoxOf(*entry).SetValue(false);
    if (!IsUsable(*entry)) continue;
    // The first usable row is taken, and then gives way to the first one with the remembered id.
    // With usable discounts of 20, 10 and 5 and the 5 remembered, 20 is taken first and 5 replaces
    // it.
    if (!chosen || (entry->GetCouponsId() == remembered && chosen->GetCouponsId() != remembered)) chosen = entry.get();
    // Unusable rows get no place of their own and end up behind the usable ones.
    entry->couponItem->SetSiblingIndex(place++);
  }
  if (chosen) SelectCoupon(chosen);
}

void ZQ_QuibPointPanel::SelectCoupon(const CouponsInfo* coupon) {
  for (const auto& entry : ShownCoupons()) BoxOf(*entry).SetValue(entry.get() == coupon);
  // An id of 0 stands for no coupon. The next SortCouponsProp reads the id in Global as the
  // remembered one.
  Global::m_iCurSelectCouponId = m_iCurSelectCouponId = coupon ? coupon->GetCouponsId() : 0;
  m_iCurSelectDisCount = coupon ? coupon->GetDisCount() : 0;
}

// The box has switched itself before the press arrives here.
void ZQ_QuibPointPanel::PressCoupon(GameObject& pressed) {
  for (const auto& entry : ShownCoupons()) {
    // A box that reads true has just been ticked, and one that reads false has just been unticked,
    // which drops the choice. Pressing an unusable coupon drops it too, whichever was chosen
    // before.
    if (pressed.Is(entry->cou_check))
      return SelectCoupon(IsUsable(*entry) && BoxOf(*entry).GetValue() ? entry.get() : nullptr);
  }
}

void ZQ_QuibPointPanel::ContinueWithCoupon() {
  // A coupon can expire between the choice and this step, so its time is tested again here.
  const bool hasRunOut = std::ranges::any_of(ShownCoupons(), [this](const auto& entry) {
    return entry->GetCouponsId() == m_iCurSelectCouponId && entry->IsOverdue();
  });
  hasRunOut ? ShowAlert("当前优惠券已过期") : DisplayCallBack();
}
