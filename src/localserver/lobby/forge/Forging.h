#pragma once

#include <array>

#include "localserver/economy/Grants.h"
#include "trade/forge/ForgeResults.h"

// What the forges of guns and cloaks share.
namespace localserver {

inline constexpr int kNotForged = 1;  // of a refusal
inline constexpr double kForgingChance = 0.5;

// Throws a refusal below the bet from which one may forge.
void RequireForgingBet(const Account& account);
// Blue, yellow, red and purple ones.
Items CrystalsAs(const std::array<int, 4>& counts);

// The highest bet of the power rooms, where everybody wears the cloak. Until it is forged it does no better than the
// gun.
int HighestPowerBet(const Account& account);

}  // namespace localserver
