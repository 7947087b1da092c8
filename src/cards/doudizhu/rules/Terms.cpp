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
  return kGifts.contains(level) ? kGifts.at(level) : std::vector<Gift>();
}

int TierOfPool(int64_t pool, std::span<const int64_t> thresholds) {
  for (int tier = std::ssize(thresholds) - 1; tier > 0; --tier) {
    if (pool > thresholds[tier]) return tier;
  }
  return 0;
}

float EffectSeconds(int type) {
  using Judge = KXDDZ_JudgeCard;
  struct Effect {
    int firstType;
    int lastType;
    float seconds;
  };
  constexpr Effect kEffects[] = {
      {Judge::TYPE_SINGLE_SEQUENCE_EIGHT, Judge::TYPE_SINGLE_SEQUENCE_TWELVE, 1.5f},
      {Judge::TYPE_PAIR_SEQUENCE_FOUR, Judge::TYPE_PAIR_SEQUENCE_TEN, 1.5f},
      {Judge::TYPE_TRIAD_SEQUENCE_CARDS, Judge::TYPE_TRIAD_SEQUENCE_SIX, 1.5f},
      {Judge::TYPE_PLANE_TWO_WING_SIGLE, Judge::TYPE_PLANE_FIVE_WING_SIGLE, 1.5f},
      {Judge::TYPE_BOMB_CARD, Judge::TYPE_BOMB_CARD, 1.68f},
      {Judge::TYPE_ROCKET_CARD, Judge::TYPE_ROCKET_CARD, 3.5f},
      {Judge::TYPE_SUPER_BOMB_CARD, Judge::TYPE_SUPER_BOMB_CARD, 2.5f},
  };
  for (const Effect& effect : kEffects) {
    if (type >= effect.firstType && type <= effect.lastType) return effect.seconds;
  }
  return 0;
}

}  // namespace KXDDZ
