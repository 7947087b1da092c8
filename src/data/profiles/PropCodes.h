#pragma once

#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"

// What the numbers of the props' catalogue mean (`PropDescription`).
namespace catalogue {

// `iPropType`: how many pieces go at once to someone else or into the safe box. All others go by `kBatch`.
enum Type { kOwnBatch = 0, kGunSeat = 1, kSingle = 6 };
inline constexpr int kBatch = 10;

// What can be done with a prop: the places of `lisOperations`, and their values beyond yes and no.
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

// A bound prop shows the picture of the one whose id is so much lower.
inline constexpr int kBoundIdOffset = 100;

// Goods are money below the first prop, and guns from the first one on.
constexpr bool IsProp(int goodsId) { return goodsId >= 2 && goodsId < rules::kFirstGun; }

constexpr bool IsWarhead(int id) {
  return id >= ZQ_PropManage::m_sc_iWhiteGoldGunBase && id <= ZQ_PropManage::m_sc_iGoldGunBase;
}

}  // namespace catalogue
