#pragma once

// Which wins are worth a bulletin. Clients are told these, since each announces its own player's.
namespace localserver::bulletins {

inline constexpr int kLeastMultiple = 300;
inline constexpr int kLeastBet = 10;
inline constexpr int kLeastWorthOfItems = 100'000;
inline constexpr int kLotteryPrizesInAThousand = 300;

}  // namespace localserver::bulletins
