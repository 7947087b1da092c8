#pragma once

// The switches of the login.
namespace login_switches {

// The extra parameters that are words of them.
enum Word {
  kFirstWord = 33,
  kSecondWord = 35,
  kThirdWord = 37,
  kThirdWordAgain = 38,
  kFourthWord = 39,
  kFifthWord = 44
};

// Those that have no field of their own are bits of `ZQ_GlobalData::ifLoginParams2` and `ifLoginParams3`.
enum OfSecondWord {
  kKeepsUnverifiedPlayers = 2,
  kRemindsOfPhone = 8,
  kMayJoinMatch = 11,  // the player has recharged enough
  kGoldReward = 21,
};
enum OfThirdWord { kThemeGift = 13, kReturningPlayer = 20, kGrowthFund = 25 };

}  // namespace login_switches
