#pragma once

#include <array>

#include "localserver/economy/Grants.h"
#include "trade/forge/ForgeResults.h"

// What the forges of guns and cloaks share.
namespace localserver {

inline constexpr double kForgingChance = 0.5;  // without essence

// Throws a refusal below the bet from which one may forge.
void RequireForgingBet(const Account& account);
// Blue, yellow, red and purple ones.
Items CrystalsAs(const std::array<int, 4>& counts);

// What the gun's next forging takes. At the top of the ladder nothing is left.
struct GunRecipe {
  int bet = 0;
  std::array<int, 4> crystals{};
  int essence = 0;  // makes it certain
};
GunRecipe RecipeForGun(const Account& account);

// The highest bet of the power rooms, where everybody wears the cloak. Until it is forged it does no better than the
// gun.
int HighestPowerBet(const Account& account);

}  // namespace localserver
