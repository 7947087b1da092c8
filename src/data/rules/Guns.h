#pragma once

// The guns that the rules name.
namespace rules {

inline constexpr int kPowerRoomGun = 501;   // lent to everybody who plays for energy
inline constexpr int kFirstGun = 1000;      // every player has it; those after it are guns, too
inline constexpr int kWithdrawnGun = 1403;  // left out of the table and the gun shop, whatever the texts say
inline constexpr int kDoublingGun = 1420;   // doubles the highest bet while its feature is on, equipped or not
inline constexpr int kViolentGun = 1421;
inline constexpr int kLotteryGun = 1422;  // unlocks the lottery's highest level

// A gun's or wing's fragment has its id and so much more.
inline constexpr int kFragmentOffset = 10'000;

}  // namespace rules
