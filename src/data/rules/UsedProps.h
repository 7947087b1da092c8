#pragma once

// Props that are used up in the backpack.
namespace rules {

inline constexpr int kExchangeTicket = 311;
inline constexpr int kGoldElixir = 400;
inline constexpr int kGemElixir = 401;
inline constexpr int kBattleElixir = 402;
inline constexpr int kCrystalsAtOnce = 10;  // that are melted

// What request and reply 824 are about.
enum PropUse { kExchangeForCards = 5, kDrinkElixir = 6 };

}  // namespace rules
