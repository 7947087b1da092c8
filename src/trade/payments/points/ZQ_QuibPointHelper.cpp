/*
 * Turns a price and a balance into a shortfall, and finds the package that covers it in a sorted
 * list of levels. The constructor builds that list, so InitQuibPointLevel has to run again if the
 * packages change.
 */
#include "trade/payments/points/ZQ_QuibPointHelper.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "trade/payments/PaymentHelpers.h"

using namespace payments;

void ZQ_QuibPointHelper::InitQuibPointLevel() {
  REPLACEABLE(this);
  quibPointLevel.clear();
  for (const auto& package : ZQ_InfullProfiles::m_lisQuibPointAttributes)
    quibPointLevel.push_back(package->price * kHundredths);
  std::ranges::sort(quibPointLevel);
}

bool ZQ_QuibPointHelper::NeedMoreQuibPoint(int itemId, int curQuibPoint, int productNum, int discount) {
  REPLACEABLE(this, itemId, curQuibPoint, productNum, discount);
  const int price = ZQ_InfullProfiles::GetInfullNum(itemId) * (kHundredths / kTenthsPerYuan);
  if (price == 0) return false;
  // Two units at 600, with 500 held and a coupon of 2 points, leave 1200 - 500 - 200 = 500 to pay.
  const int shortfall = productNum * price - curQuibPoint - discount * kHundredths;
  m_iQuibPointItemId = GetClosestQuibPointInfullOption(shortfall);
  return shortfall > 0;
}

bool ZQ_QuibPointHelper::NeedMoreQuibPointByValue(int itemValue, int curQuibPoint) {
  REPLACEABLE(this, itemValue, curQuibPoint);
  if (itemValue == 0) return false;
  m_iQuibPointItemId = GetClosestQuibPointInfullOption(itemValue - curQuibPoint);
  return itemValue > curQuibPoint;
}

int ZQ_QuibPointHelper::GetClosestQuibPointInfullOption(int diff) {
  REPLACEABLE(this, diff);
  if (quibPointLevel.empty()) return -1;
  // The search leaves out the last level, so a shortfall beyond them all ends on the largest: of
  // 600, 3000 and 9800, 700 gives 3000 and 20000 gives 9800.
  m_iQuibPointInfullAmount = *std::lower_bound(quibPointLevel.begin(), quibPointLevel.end() - 1, diff);
  return ZQ_InfullProfiles::GetQuibPointItemId(m_iQuibPointInfullAmount);
}
