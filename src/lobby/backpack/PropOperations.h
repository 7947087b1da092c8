#pragma once

// What can be done with a prop: the places of `PropDescription::lisOperations`, and their values beyond yes and no.
namespace backpack {

enum Operation {
  kUse = 0,
  kPresent = 2,
  kSell = 3,
  kDecompose = 4,
  kExchange = 5,  // for coins of the operator's
  kLearn = 6,
  kMerge = 7,
  kMail = 8,
};

inline constexpr int kForCoins = 2;       // `kSell` for gold, `kDecompose` for melting coins, each with a dialog
inline constexpr int kOpensActivity = 2;  // of `kUse`, like the next one
inline constexpr int kChooseCoupon = 3;

}  // namespace backpack
