#pragma once

namespace rules {

// Totals of recharge are in hundredths of a yuan, and balances of points in hundredths of a point.
inline constexpr int kHundredths = 100;
// Goods are priced in tenths of a yuan.
inline constexpr int kTenthsPerYuan = 10;

}  // namespace rules
