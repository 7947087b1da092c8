#pragma once

// The switches of the login that have no field of their own.
namespace login_switches {

// Bits of `ZQ_GlobalData::ifLoginParams2`, which arrives as this parameter.
inline constexpr int kSecondWord = 35;
enum OfSecondWord {
  kKeepsUnverifiedPlayers = 2,
  kRemindsOfPhone = 8,
  kMayJoinMatch = 11,  // the player has recharged enough
  kGoldReward = 21,
};

// Bits of `ZQ_GlobalData::ifLoginParams3`.
enum OfThirdWord { kThemeGift = 13, kReturningPlayer = 20, kGrowthFund = 25 };

}  // namespace login_switches
