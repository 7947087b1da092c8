#pragma once

#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"

namespace rules {

// How long coupons and the props with `bHasLimitPeriod` last after the last of their kind was granted.
inline constexpr int kDaysOfTimedProps = 7;

// When those of a kind expire of which one is granted now; 0 for what keeps.
inline int ExpiryOfProp(int propId, int64_t now) {
  const auto row = ZQ_PropManage::GetPropDes(propId);
  const bool isTimed = row && (row->bHasLimitPeriod || row->bIsCoupons == 1);
  return isTimed ? ExpiryAfter(kDaysOfTimedProps, 0, now) : 0;
}

}  // namespace rules
