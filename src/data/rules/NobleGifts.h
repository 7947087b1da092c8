#pragma once

// The month card and the week card, as the client promises them and the server pays them.
namespace rules {

struct NobleGold {
  int atPurchase;
  int daily;  // also on the day of the purchase
};

inline constexpr NobleGold kGoldOfMonthCard{150'000, 5'000};
inline constexpr NobleGold kGoldOfNewcomerCard{120'000, 15'000};
inline constexpr NobleGold kGoldOfWeekCard{80'000, 7'500};

inline constexpr int kWeekCardItem = 652;
inline constexpr int kMonthCardDays = 30;

}  // namespace rules
