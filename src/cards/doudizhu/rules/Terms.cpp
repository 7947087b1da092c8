/*
 * Holds the fixed tables of the game: gifts for a level, the draw tier of a pool, and the show and
 * waiting time for a type of hand. They are pure lookups with no shared state, and each has a
 * plain fallback for input it doesn't know. ShowOf and SecondsOf are used in turn, the first
 * choosing the show whose length the second gives.
 */
#include "cards/doudizhu/rules/Terms.h"

#include "cards/doudizhu/model/Enums.h"
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"

namespace KXDDZ {

std::vector<Gift> GiftsOfLevel(int level) {
  static const std::map<int, std::vector<Gift>> kGifts = {
      {2, {{KXDDZ_PROP_PEEPCARD, 2}, {KXDDZ_PROP_RUBY, 5}}},
      {3, {{KXDDZ_PROP_GOODCARD, 2}, {KXDDZ_PROP_RUBY, 5}}},
      {4, {{KXDDZ_PROP_PEEPCARD, 2}, {KXDDZ_PROP_RUBY, 10}}},
      {5, {{KXDDZ_PROP_GOODCARD, 2}, {KXDDZ_PROP_CARDREADER, 5}, {KXDDZ_PROP_RUBY, 10}}},
  };
  // Levels without an entry give an empty list; at() alone would throw for them.
  return kGifts.contains(level) ? kGifts.at(level) : std::vector<Gift>();
}

int TierOfPool(int64_t pool, std::span<const int64_t> thresholds) {
  // Searches from the top, so the thresholds must rise. With 0, 10, 20, 30, 40 a pool of 25 fails
  // at 40 and 30 and stops at tier 2. The signed size matters: an empty span starts at -1 and
  // falls through to 0.
  for (int tier = std::ssize(thresholds) - 1; tier > 0; --tier) {
    if (pool > thresholds[tier]) return tier;
  }
  return 0;
}

HandShow ShowOf(int type) {
  using Judge = KXDDZ_JudgeCard;
  struct Range {
    int firstType;
    int lastType;
    HandShow show;
  };
  // Short runs get no show: single runs start at eight cards, pair runs at four pairs.
  constexpr Range kShows[] = {
      {Judge::TYPE_SINGLE_SEQUENCE_EIGHT, Judge::TYPE_SINGLE_SEQUENCE_TWELVE, HandShow::Train},
      {Judge::TYPE_PAIR_SEQUENCE_FOUR, Judge::TYPE_PAIR_SEQUENCE_TEN, HandShow::TwoTrains},
      {Judge::TYPE_TRIAD_SEQUENCE_CARDS, Judge::TYPE_TRIAD_SEQUENCE_SIX, HandShow::Plane},
      {Judge::TYPE_PLANE_TWO_WING_SIGLE, Judge::TYPE_PLANE_FIVE_WING_SIGLE, HandShow::Plane},
      {Judge::TYPE_BOMB_CARD, Judge::TYPE_BOMB_CARD, HandShow::Bomb},
      {Judge::TYPE_ROCKET_CARD, Judge::TYPE_ROCKET_CARD, HandShow::Rocket},
      {Judge::TYPE_SUPER_BOMB_CARD, Judge::TYPE_SUPER_BOMB_CARD, HandShow::SuperBomb},
  };
  for (const Range& range : kShows) {
    if (type >= range.firstType && type <= range.lastType) return range.show;
  }
  return HandShow::None;
}

float SecondsOf(HandShow show) {
  switch (show) {
    case HandShow::None:
      return 0;
    case HandShow::Train:
    case HandShow::TwoTrains:
    case HandShow::Plane:
      return 1.5f;
    case HandShow::Bomb:
      return 1.68f;
    case HandShow::Rocket:
      return 3.5f;
    case HandShow::SuperBomb:
      return 2.5f;
  }
  return 0;
}

}  // namespace KXDDZ
