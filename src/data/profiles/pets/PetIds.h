#pragma once

// The pets and their props that the rules know by their ids.
namespace pets {

inline constexpr int kJellyfish = 181;  // it sways in place of swimming
inline constexpr int kFirstCollectable = 150;
inline constexpr int kCollectableKinds = 64;

inline constexpr int kGold = 0;  // the account's, which only exchanges and draws give
inline constexpr int kLove = 291;
inline constexpr int kPlainFood = 386;
inline constexpr int kFineFood = 387;
inline constexpr int kFishMoney = 431;
inline constexpr int kExperience = 432;
inline constexpr int kShell = 411;
inline constexpr int kMoonstone = 433;  // the gem of the plainest pets; each better quality has the next id

}  // namespace pets
