/*
 * Classifies cards by walking a table of patterns, whose first match gives the type code, and
 * ranks two hands by that code and then by weight. A weight comes from the largest group of equal
 * values or, with the wildcard, from the static `Magic_Pokers_Weight`, which the patterns write.
 * That field holds just the latest classification, so a hand is classified again before its weight
 * is read. Classifying sorts the caller's cards in place, and the patterns rely on that order.
 */
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"

#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/rules/Groups.h"
#include "engine/reflect/Replaceable.h"

using namespace KXDDZ;

namespace {

using Judge = KXDDZ_JudgeCard;

// A kind of hand in all its lengths: `fewest` cards have `firstType`, and each `step` more the type `typeStep` further.
struct Pattern {
  bool (*natural)(const Cards&);
  // Asked after `natural` has failed. Null for a single card, and for the super bomb, whose one
  // test covers the wildcard too.
  bool (*wild)(const Cards&);
  int firstType;
  int fewest;
  int most = fewest;
  int step = 1;
  // 2 for the planes, since the codes with singles and with pairs alternate: 96, 98, 100 and 97,
  // 99, 101.
  int typeStep = 1;

  bool Fits(int count) const { return count >= fewest && count <= most && (count - fewest) % step == 0; }
  // Holds for counts that fit: seven cards of a pair run would be rounded down to the code for
  // six, 35.
  int TypeOf(int count) const { return firstType + (count - fewest) / step * typeStep; }
};

// Where cards match two of them, the earlier counts.
constexpr Pattern kPatterns[] = {
    {Judge::isOne, nullptr, Judge::TYPE_SINGLE_CARDS, 1},
    {Judge::isJokerBomb, Judge::isRocketTrend, Judge::TYPE_ROCKET_CARD, 2},
    {Judge::isTwo, Judge::isTwoTrend, Judge::TYPE_PAIR_CARDS, 2},
    {Judge::isThreeOnly, Judge::isThreeTrend, Judge::TYPE_TRIAD_CARDS, 3},
    {Judge::isBomb, Judge::isBoomTrend, Judge::TYPE_BOMB_CARD, 4},
    {Judge::isThreeAndOne, Judge::isThreeAndOneTrend, Judge::TYPE_TRIAD_CARDS_SINGLE, 4},
    {Judge::isStraightOne, Judge::isStraightOneTrend, Judge::TYPE_SINGLE_SEQUENCE_CARDS, 5, 12},
    {Judge::isThreeAndTwo, Judge::isThreeAndTwoTrend, Judge::TYPE_TRIAD_CARDS_PAIR, 5},
    {Judge::isSuperBoom, nullptr, Judge::TYPE_SUPER_BOMB_CARD, 5},
    {Judge::isStraightTwo, Judge::isStraightTwoTrend, Judge::TYPE_PAIR_SEQUENCE_CARDS, 6, 20, 2},
    {Judge::isStraightThree, Judge::isStraightThreeTrend, Judge::TYPE_TRIAD_SEQUENCE_CARDS, 6, 18, 3},
    {Judge::isFourAndTwoOne, Judge::isFourAndTwoSingleTrend, Judge::TYPE_FOUR_WITH_SINGLE, 6},
    {Judge::isStraightThreeAndTwo, Judge::isPlaneWingTwoTrend, Judge::TYPE_PLANE_TWO_WING_TWO, 10, 20, 5, 2},
    {Judge::isStraightThreeAndOne, Judge::isPlaneWingOneTrend, Judge::TYPE_PLANE_TWO_WING_SIGLE, 8, 20, 4, 2},
    {Judge::isFourAndTwoTwo, Judge::isFourAndTwoDoubleTrend, Judge::TYPE_FOUR_WITH_PAIR, 8},
};

}  // namespace

int KXDDZ_JudgeCard::GetCardsType(Cards& cards) {
  REPLACEABLE(cards);
  KXDDZ_CardManage::SortCards(cards, false);
  // Without the reset, a hand that matches without its wildcard's help would keep the weight of an
  // earlier one.
  Magic_Pokers_Weight = -1;
  const int count = cards.size();
  for (const Pattern& pattern : kPatterns) {
    if (!pattern.Fits(count)) continue;
    if (pattern.natural(cards) || (pattern.wild && pattern.wild(cards))) return pattern.TypeOf(count);
  }
  return kNoType;
}

bool KXDDZ_JudgeCard::IsTrueType(int type) {
  REPLACEABLE(type);
  return LengthOf(type) > 0;
}

int KXDDZ_JudgeCard::LengthOf(int type) {
  for (const Pattern& pattern : kPatterns) {
    for (int count = pattern.fewest; count <= pattern.most; count += pattern.step) {
      // Undoes `TypeOf` by trying: 98 is reached in a plane's row at the second length, 12 cards.
      if (pattern.TypeOf(count) == type) return count;
    }
  }
  return 0;
}

int KXDDZ_JudgeCard::GetPokersWeight(Cards& pokers) {
  REPLACEABLE(pokers);
  const Groups groups(pokers);
  if (groups.HasWildcard()) {
    // `AIsBiggerThanB` may have classified another hand since, which overwrote the weight.
    GetCardsType(pokers);
    return Magic_Pokers_Weight;
  }
  for (const Values* values : {&groups.fourL, &groups.threeL, &groups.twoL, &groups.oneL}) {
    if (!values->empty()) return values->front();
  }
  return -1;
}

bool KXDDZ_JudgeCard::AIsBiggerThanB(Cards& pokers1, Cards& pokers2) {
  REPLACEABLE(pokers1, pokers2);
  const int a = GetCardsType(pokers1);
  const int b = GetCardsType(pokers2);
  if (a == kNoType) return false;
  if (a == TYPE_SUPER_BOMB_CARD || b == kNoType) return true;
  // The code includes the length, so runs of five and six, 21 and 22, don't beat each other; equal
  // weights don't either.
  if (a == b) return GetPokersWeight(pokers1) > GetPokersWeight(pokers2);
  return a >= TYPE_BOMB_CARD && a > b;  // bomb, rocket and super bomb have the highest codes, in that order
}

int KXDDZ_JudgeCard::MultipleOf(int type) {
  if (type == TYPE_SUPER_BOMB_CARD) return 4;
  return type == TYPE_BOMB_CARD || type == TYPE_ROCKET_CARD ? 2 : 1;
}

bool KXDDZ_JudgeCard::JudgeSelectCardCanDeal() {
  REPLACEABLE();
  return CanDeal(CardSpriteManage::GetSelectCards());
}

// The wildcard alone has no type, so it is refused with the rest.
bool KXDDZ_JudgeCard::CanDeal(Cards selection) {
  if (selection.empty()) return false;
  // What another player has laid must be beaten; the comparison also sorts that list on the table
  // in place.
  if (Table().iBiggestPos != kOwnPos) return AIsBiggerThanB(selection, Table().iListBiggestCards);
  return IsTrueType(GetCardsType(selection));
}

CardsStruct KXDDZ_JudgeCard::GetPokersStrut(const Cards& cards) {
  REPLACEABLE(cards);
  std::array<size_t, kWild + 2> counts{};  // by value + 1, since what is no card has the value -1
  for (const int card : cards) ++counts.at(KXDDZ_CardManage::CheckCardValue(card) + 1);

  CardsStruct groups;
  const std::array lists{&groups.oneL, &groups.twoL, &groups.threeL, &groups.fourL, &groups.fiveL};
  for (const int card : cards) {
    const int value = KXDDZ_CardManage::CheckCardValue(card);
    // Taking the count leaves 0, so later cards of the value add nothing: 9, 9, 7 gives `twoL` {9}
    // and `oneL` {7}.
    const size_t count = std::exchange(counts[value + 1], 0);
    if (count >= 1 && count <= lists.size()) lists[count - 1]->push_back(value);
  }
  return groups;
}

CardsStruct KXDDZ_JudgeCard::CardStruct() {
  REPLACEABLE();
  return {};
}

Cards KXDDZ_JudgeCard::FilterPokerData(const Cards& cards, const CardsStruct& pstruct) {
  REPLACEABLE(cards, pstruct);
  std::map<int, int> wanted;
  int count = 0;
  for (const Values* values : {&pstruct.oneL, &pstruct.twoL, &pstruct.threeL, &pstruct.fourL}) {
    ++count;
    for (const int value : *values) wanted[value] = count;
  }
  Cards taken;
  for (const int card : cards) {
    // Counts down what is still wanted: with `twoL` {9}, three nines give the first two. A value
    // not asked for starts at 0.
    if (wanted[KXDDZ_CardManage::CheckCardValue(card)]-- > 0) taken.push_back(card);
  }
  return taken;
}
