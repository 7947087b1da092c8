/*
 * Finds plays in a hand: answers to a play by its type, value and length, cards to play when time
 * runs out, and the longest runs in a set of cards. `FindAll` asks the finder of the same type
 * first and then adds bombs. The finders here split the hand through `RisingGroups`, which also
 * sorts the caller's cards from high to low. Hints hold values, not card numbers, and an empty
 * list means that nothing fits.
 */
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"

#include "cards/doudizhu/rules/Groups.h"
#include "engine/reflect/Replaceable.h"

using namespace KXDDZ;

namespace {

using Clue = KXDDZ_ClueCard;
using Hints = Clue::Hints;
using Judge = KXDDZ_JudgeCard;

// Lower than the three, so every card's value is above it.
constexpr int kAnyWeight = -1;
constexpr int kShortestStraight = 5;
// These lengths count cards: three pairs here, and two threes below.
constexpr int kShortestPairRun = 6;
constexpr int kShortestThreeRun = 6;

// A hint for each of the values that is above `value` and not `except`.
template <class Make>
Hints EachAbove(const Values& values, int value, Make make, int except = kWild) {
  Hints hints;
  for (const int candidate : values) {
    // From 5, 9 and 18 with 5 to beat, only 9 gives a hint: the default `except` keeps the bare
    // wildcard out.
    if (candidate > value && candidate != except) hints.push_back(make(candidate));
  }
  return hints;
}

void Append(Hints& hints, const Hints& more) { hints.insert(hints.end(), more.begin(), more.end()); }

// The first value below `limit` in the first list that has one.
std::optional<int> LowestOf(std::initializer_list<Values> lists, int limit = kWild) {
  for (const Values& values : lists) {
    // The lists rise, so the front is the lowest. An earlier list wins even with a higher value: a
    // single nine is taken before a pair of fours.
    if (!values.empty() && values.front() < limit) return values.front();
  }
  return std::nullopt;
}

using GroupFinder = Hints (*)(Cards&, int);
using RunFinder = Hints (*)(Cards&, int, int);

// The wildcard is spent only when no natural group beats the value.
Hints NaturalOrWild(GroupFinder natural, GroupFinder wild, Cards& cards, int value) {
  const Hints hints = natural(cards, value);
  return hints.empty() ? wild(cards, value) : hints;
}

// Without a length, the shortest runs that there are.
Hints Runs(RunFinder find, Cards& cards, int value, int length, int shortest, int step) {
  if (length != 0) return find(cards, value, length);
  Hints hints;
  // Stops at the first length that gives a hint, so longer runs aren't offered beside it.
  for (length = shortest; hints.empty() && length <= std::ssize(cards); length += step) {
    hints = find(cards, value, length);
  }
  return hints;
}

// Starts at the size of the whole hand and shortens by one card until something is found.
Hints LongestRuns(RunFinder find, Cards& cards, int shortest) {
  Hints hints;
  for (int length = cards.size(); hints.empty() && length >= shortest; --length) {
    hints = find(cards, kAnyWeight, length);
  }
  return hints;
}

Hints OfTheSameType(Cards& cards, int type, int value, int length) {
  // These range tests rely on the order of the type constants, as does the choice of wings, where
  // singles and pairs alternate.
  const auto within = [type](int first, int last) { return type >= first && type <= last; };
  if (within(Judge::TYPE_SINGLE_SEQUENCE_CARDS, Judge::TYPE_SINGLE_SEQUENCE_TWELVE)) {
    return Runs(Clue::FindAllStraightOne, cards, value, length, kShortestStraight, 1);
  }
  if (within(Judge::TYPE_PAIR_SEQUENCE_CARDS, Judge::TYPE_PAIR_SEQUENCE_TEN)) {
    return Runs(Clue::FindAllStraightTwo, cards, value, length, kShortestPairRun, 2);
  }
  if (within(Judge::TYPE_TRIAD_SEQUENCE_CARDS, Judge::TYPE_TRIAD_SEQUENCE_SIX)) {
    return Runs(Clue::FindAllStraightThree, cards, value, length, kShortestThreeRun, 3);
  }
  if (within(Judge::TYPE_PLANE_TWO_WING_SIGLE, Judge::TYPE_PLANE_FIVE_WING_SIGLE)) {
    const bool singleWings = (type - Judge::TYPE_PLANE_TWO_WING_SIGLE) % 2 == 0;
    return (singleWings ? Clue::FindAllPlaneThreeAndOne : Clue::FindAllPlaneThreeAndTwo)(cards, value, length);
  }
  switch (type) {
    case Judge::TYPE_SINGLE_CARDS:
      return Clue::FindAllOne(cards, value);
    case Judge::TYPE_PAIR_CARDS:
      return NaturalOrWild(Clue::FindAllTwo, Clue::FindAllTwoTrend, cards, value);
    case Judge::TYPE_TRIAD_CARDS:
      return NaturalOrWild(Clue::FindAllThree, Clue::FindAllThreeTrend, cards, value);
    case Judge::TYPE_TRIAD_CARDS_SINGLE:
      return NaturalOrWild(Clue::FindAllThreeAndOne, Clue::FindAllThreeAndOneTrend, cards, value);
    case Judge::TYPE_TRIAD_CARDS_PAIR:
      return NaturalOrWild(Clue::FindAllThreeAndTwo, Clue::FindAllThreeAndTwoTrend, cards, value);
  }
  return {};
}

}  // namespace

Hints KXDDZ_ClueCard::FindAll(Cards& cards, int type, int value, int length) {
  REPLACEABLE(cards, type, value, length);
  Hints hints = OfTheSameType(cards, type, value, length);
  // A bomb has to beat the bomb on the table, but any bomb beats a lesser type. Against a rocket
  // or a super bomb only a super bomb is offered. It needs no value to beat, as the deck holds
  // just one wildcard.
  if (type != Judge::TYPE_ROCKET_CARD && type != Judge::TYPE_SUPER_BOMB_CARD) {
    Append(hints, FindAllBomb(cards, type == Judge::TYPE_BOMB_CARD ? value : kAnyWeight));
    Append(hints, FindAllJokerBomb(cards));
  }
  Append(hints, FindAllSuperBoom(cards));
  return hints;
}

// Plays up to five cards whole when they form a type, and otherwise the last card, which is the
// lowest in a hand sorted from high to low.
Cards KXDDZ_ClueCard::FindCardsOutTime(Cards& cards) {
  REPLACEABLE(cards);
  constexpr size_t kMostLedAtOnce = 5;
  if (cards.empty() || (cards.size() <= kMostLedAtOnce && Judge::GetCardsType(cards) != Judge::kNoType)) return cards;
  return {cards.back()};
}

Hints KXDDZ_ClueCard::AutoFindCards(Cards& cards) {
  REPLACEABLE(cards);
  if (cards.size() < kShortestStraight) return {};
  if (Judge::GetCardsType(cards) != Judge::kNoType) return {Judge::GetPokersStrut(cards)};
  const Hints pairRuns = LongestRuns(FindAllStraightTwo, cards, kShortestPairRun);
  const Hints straights = LongestRuns(FindAllStraightOne, cards, kShortestStraight);
  const size_t pairRunWorth = pairRuns.empty() ? 0 : pairRuns[0].twoL.size() / 2;
  // On a tie the pair runs win. They are also the answer without a straight, even when they are
  // empty.
  return !straights.empty() && pairRunWorth < straights[0].oneL.size() ? straights : pairRuns;
}

Hints KXDDZ_ClueCard::FindAllOne(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  // `EachAbove` leaves the wildcard out here, so leading it as the last card needs its own case.
  if (value == kAnyWeight && plist == Cards{kWildcard}) return {{.oneL = {kWild}}};
  // `FindAllJokerBomb` offers these two together.
  if (plist.size() == 2 && hand.HasBothJokers()) return {};
  // Singles come first, then a pair or a three is broken. With 4, 7, 7 against a five, no single
  // is higher, so a seven is offered. Fours are left whole.
  for (const Values* values : {&hand.oneL, &hand.twoL, &hand.threeL}) {
    const Hints hints = EachAbove(*values, value, [](int single) { return CardsStruct{.oneL = {single}}; });
    if (!hints.empty()) return hints;
  }
  return {};
}

Hints KXDDZ_ClueCard::FindAllTwo(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  const auto asPair = [](int pair) { return CardsStruct{.twoL = {pair}}; };
  const Hints hints = EachAbove(hand.twoL, value, asPair);
  return hints.empty() ? EachAbove(hand.threeL, value, asPair) : hints;
}

Hints KXDDZ_ClueCard::FindAllTwoTrend(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  if (!hand.HasWildcard()) return {};
  return EachAbove(hand.oneL, value, [](int single) { return CardsStruct{.oneL = {single, kWild}}; });
}

Hints KXDDZ_ClueCard::FindAllThree(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  if (hand.HasWildcard() && hand.Are(1, 0, 1)) return {};  // that is a bomb, and the last play
  return EachAbove(hand.threeL, value, [](int three) { return CardsStruct{.threeL = {three}}; });
}

Hints KXDDZ_ClueCard::FindAllThreeTrend(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  if (!hand.HasWildcard()) return {};
  return EachAbove(hand.twoL, value, [](int pair) { return CardsStruct{.oneL = {kWild}, .twoL = {pair}}; });
}

Hints KXDDZ_ClueCard::FindAllThreeAndOne(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  const std::optional<int> kicker = LowestOf({hand.oneL, hand.twoL, hand.threeL});
  if (!kicker) return {};
  const auto withKicker = [&](int three) { return CardsStruct{.oneL = {*kicker}, .threeL = {three}}; };
  // One kicker serves all hints, and a three can't be its own: with threes of 5 and 8 and nothing
  // else, the kicker is 5 and only the 8 is offered.
  return EachAbove(hand.threeL, value, withKicker, *kicker);
}

Hints KXDDZ_ClueCard::FindAllThreeAndOneTrend(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  // The limit keeps the jokers and the wildcard from being the kicker.
  const std::optional<int> kicker = LowestOf({hand.oneL, hand.twoL}, kBlackJoker);
  if (!hand.HasWildcard() || !hand.threeL.empty() || !kicker) return {};
  const auto withKicker = [&](int pair) { return CardsStruct{.oneL = {kWild, *kicker}, .twoL = {pair}}; };
  // With pairs of 6 and 9 and no single below the jokers, the kicker is a 6, so only the nines
  // take the wildcard.
  return EachAbove(hand.twoL, value, withKicker, *kicker);
}

Hints KXDDZ_ClueCard::FindAllThreeAndTwo(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  const std::optional<int> kicker = LowestOf({hand.twoL, hand.threeL});
  if (!kicker) return {};
  const auto withKicker = [&](int three) { return CardsStruct{.twoL = {*kicker}, .threeL = {three}}; };
  return EachAbove(hand.threeL, value, withKicker, *kicker);
}

Hints KXDDZ_ClueCard::FindAllThreeAndTwoTrend(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  if (!hand.HasWildcard() || !hand.threeL.empty() || hand.twoL.empty()) return {};
  const int kicker = hand.twoL.front();
  // The pair that becomes a three stands first, the kicker second. Pairs of 4 and 9 give {9, 4},
  // and a lone pair gives nothing, being the kicker itself.
  const auto withKicker = [&](int pair) { return CardsStruct{.oneL = {kWild}, .twoL = {pair, kicker}}; };
  return EachAbove(hand.twoL, value, withKicker, kicker);
}

Hints KXDDZ_ClueCard::FindAllBomb(Cards& plist, int value) {
  REPLACEABLE(plist, value);
  const Groups hand = RisingGroups(plist);
  Hints hints = EachAbove(hand.fourL, value, [](int four) { return CardsStruct{.fourL = {four}}; });
  if (!hand.HasWildcard()) return hints;
  // A three with the wildcard is listed under `fourL` as the three and 18, after the natural
  // fours.
  Append(hints, EachAbove(hand.threeL, value, [](int three) { return CardsStruct{.fourL = {three, kWild}}; }));
  return hints;
}

Hints KXDDZ_ClueCard::FindAllJokerBomb(Cards& plist) {
  REPLACEABLE(plist);
  const Groups hand = RisingGroups(plist);
  // The order is the preference: both jokers, then the wildcard in place of the red one, then of
  // the black one. At most one hint comes out.
  for (const Values& two : {Values{kRedJoker, kBlackJoker}, {kWild, kBlackJoker}, {kRedJoker, kWild}}) {
    if (Has(hand.oneL, two[0]) && Has(hand.oneL, two[1])) return {{.oneL = two}};
  }
  return {};
}

Hints KXDDZ_ClueCard::FindAllSuperBoom(Cards& plist) {
  REPLACEABLE(plist);
  const Groups hand = RisingGroups(plist);
  if (!hand.HasWildcard()) return {};
  return EachAbove(hand.fourL, kAnyWeight, [](int four) { return CardsStruct{.oneL = {kWild}, .fourL = {four}}; });
}
