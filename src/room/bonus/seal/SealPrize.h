#pragma once

// The circus seal's prize is so many hundreds of bets, times the number on a ball.
namespace seal_prize {

inline constexpr int kHundred = 100;
inline constexpr int kLeastBall = 2;
inline constexpr int kGreatestBall = 9;

}  // namespace seal_prize
