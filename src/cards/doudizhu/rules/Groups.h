#pragma once

#include <algorithm>

#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"

namespace KXDDZ {

using Values = std::vector<int>;

inline bool Has(const Values& values, int value) { return std::ranges::find(values, value) != values.end(); }

// The groups of some cards, with the questions that the patterns and the hints ask of them.
struct Groups : CardsStruct {
  explicit Groups(const Cards& cards) : CardsStruct(KXDDZ_JudgeCard::GetPokersStrut(cards)) {}

  // Exactly so many singles, pairs, threes and fours.
  bool Are(size_t singles, size_t pairs, size_t threes = 0, size_t fours = 0) const {
    return oneL.size() == singles && twoL.size() == pairs && threeL.size() == threes && fourL.size() == fours;
  }
  bool HasWildcard() const { return Has(oneL, kWild); }
  bool HasJoker() const { return Has(oneL, kBlackJoker) || Has(oneL, kRedJoker); }
  bool HasBothJokers() const { return Has(oneL, kBlackJoker) && Has(oneL, kRedJoker); }
};

// Sorts a hand, and gives its groups with the lowest value first, as the hints walk them.
inline Groups RisingGroups(Cards& hand) {
  KXDDZ_CardManage::SortCards(hand, false);
  return Groups({hand.rbegin(), hand.rend()});
}

}  // namespace KXDDZ
