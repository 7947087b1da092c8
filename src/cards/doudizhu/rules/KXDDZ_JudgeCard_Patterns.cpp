// The cards are sorted, so every group lists its highest value first, and the wildcard is the first of the singles.

#include "cards/doudizhu/rules/Groups.h"
#include "engine/reflect/Replaceable.h"

using namespace KXDDZ;

namespace {

// Numbers of values, not of cards: three pairs and two threes both make six cards. Twelve values
// reach from the three to the ace.
constexpr size_t kShortestStraight = 5;
constexpr size_t kLongestStraight = 12;
constexpr size_t kShortestPairRun = 3;
constexpr size_t kShortestThreeRun = 2;

// The values differ from each other, so they follow one another when they span no more than their number.
bool IsRun(const Values& values, size_t shortest) {
  // The size is tested first, so that `front` and `back` have something to read. 9, 8, 7 is a run,
  // as 9 - 7 = 3 - 1; a two, a joker or the wildcard at the front is above the ace and fails.
  return values.size() >= shortest && values.front() <= kAce &&
         values.front() - values.back() == std::ssize(values) - 1;
}

// A match of a wildcard pattern.
bool Weighs(int weight) {
  // Stands last in its conditions, so a pattern that fails writes nothing and the -1 set by
  // `GetCardsType` stays.
  KXDDZ_JudgeCard::Magic_Pokers_Weight = weight;
  return true;
}

// Matches when the value that the wildcard has completed makes a run with the others.
bool CompletesRun(Values values, int completed, size_t shortest) {
  // Keeps the highest first, as `IsRun` needs: threes of 9 and 7 with 8 completed become 9, 8, 7,
  // with the weight of the 9.
  values.insert(std::ranges::upper_bound(values, completed, std::greater()), completed);
  return IsRun(values, shortest) && Weighs(values.front());
}

bool AreOnlySingles(const Groups& groups) {
  const size_t count = groups.oneL.size();
  return count >= kShortestStraight && count <= kLongestStraight && groups.Are(count, 0);
}

}  // namespace

bool KXDDZ_JudgeCard::isOne(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.Are(1, 0) && !groups.HasWildcard();
}

bool KXDDZ_JudgeCard::isJokerBomb(const Cards& plist) {
  REPLACEABLE(plist);
  // Compares the cards in their exact order, the wildcard first, so unsorted cards would not
  // match.
  const bool matches = plist == Cards{kRedJokerCard, kBlackJokerCard} || plist == Cards{kWildcard, kRedJokerCard} ||
                       plist == Cards{kWildcard, kBlackJokerCard};
  return matches && Weighs(kRedJoker);
}

bool KXDDZ_JudgeCard::isRocketTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const bool matches =
      plist == Cards{kWildcardAsBlackJoker, kBlackJokerCard} || plist == Cards{kRedJokerCard, kWildcardAsBlackJoker};
  return matches && Weighs(kRedJoker);
}

bool KXDDZ_JudgeCard::isTwo(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.Are(0, 1) && groups.twoL[0] < kBlackJoker;
}

bool KXDDZ_JudgeCard::isTwoTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  // The wildcard is `oneL[0]`, so the natural card is `oneL[1]` and gives the weight. With a joker
  // the wildcard makes a rocket, not a pair.
  return groups.HasWildcard() && groups.Are(2, 0) && !groups.HasJoker() && Weighs(groups.oneL[1]);
}

bool KXDDZ_JudgeCard::isThreeOnly(const Cards& plist) {
  REPLACEABLE(plist);
  return Groups(plist).Are(0, 0, 1);
}

bool KXDDZ_JudgeCard::isThreeTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.HasWildcard() && groups.Are(1, 1) && Weighs(groups.twoL[0]);
}

bool KXDDZ_JudgeCard::isBomb(const Cards& plist) {
  REPLACEABLE(plist);
  return Groups(plist).Are(0, 0, 0, 1);
}

bool KXDDZ_JudgeCard::isBoomTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.HasWildcard() && groups.Are(1, 0, 1) && Weighs(groups.threeL[0]);
}

bool KXDDZ_JudgeCard::isSuperBoom(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  // Writes no weight: `AIsBiggerThanB` lets a super bomb win before weights are compared.
  return (groups.HasWildcard() && groups.Are(1, 0, 0, 1)) || groups.fiveL.size() == 1;
}

bool KXDDZ_JudgeCard::isThreeAndOne(const Cards& plist) {
  REPLACEABLE(plist);
  // A three with the wildcard matches here too. It counts as a bomb because `kPatterns` lists
  // bombs first, so that order must stay.
  return Groups(plist).Are(1, 0, 1);
}

bool KXDDZ_JudgeCard::isThreeAndOneTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.HasWildcard() && groups.Are(2, 1) && !groups.HasJoker() && Weighs(groups.twoL[0]);
}

bool KXDDZ_JudgeCard::isThreeAndTwo(const Cards& plist) {
  REPLACEABLE(plist);
  return Groups(plist).Are(0, 1, 1);
}

bool KXDDZ_JudgeCard::isThreeAndTwoTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  if (!groups.HasWildcard()) return false;
  if (groups.Are(1, 2)) return Weighs(groups.twoL[0]);  // it joins the higher pair
  // Here it pairs the single, so the three gives the weight.
  return groups.Are(2, 0, 1) && Weighs(groups.threeL[0]);
}

bool KXDDZ_JudgeCard::isFourAndTwoOne(const Cards& plist) {
  REPLACEABLE(plist);
  return Groups(plist).Are(2, 0, 0, 1);
}

bool KXDDZ_JudgeCard::isFourAndTwoSingleTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  // The wildcard makes a four of the three. The six cards that `kPatterns` allows leave room for
  // just one three beside the three singles.
  return groups.HasWildcard() && !groups.HasJoker() && !groups.threeL.empty() &&
         groups.Are(3, 0, groups.threeL.size()) && Weighs(groups.threeL[0]);
}

bool KXDDZ_JudgeCard::isFourAndTwoTwo(const Cards& plist) {
  REPLACEABLE(plist);
  return Groups(plist).Are(0, 2, 0, 1);
}

bool KXDDZ_JudgeCard::isFourAndTwoDoubleTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  if (!groups.HasWildcard() || groups.HasJoker()) return false;
  const size_t threes = groups.threeL.size();
  // Eight cards leave two cases: the wildcard, two pairs and a three, which becomes the four; or
  // the wildcard, a single, a pair and a four, where the single is paired.
  if (threes >= 1 && groups.Are(1, 2, threes)) return Weighs(groups.threeL[0]);
  return groups.Are(2, 1, threes, 1) && Weighs(groups.fourL[0]);
}

bool KXDDZ_JudgeCard::isStraightOne(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return AreOnlySingles(groups) && IsRun(groups.oneL, kShortestStraight);
}

// The wildcard fills the one gap. Without a gap it goes on top, or below where the top is the ace.
bool KXDDZ_JudgeCard::isStraightOneTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  if (!groups.HasWildcard() || !AreOnlySingles(groups)) return false;
  const int top = groups.oneL[1];
  const int naturalCards = std::ssize(groups.oneL) - 1;
  // 9, 8, 6, 5 span five places with four cards, so there is one gap and the 9 gives the weight.
  // 8, 7, 6, 5 have none, and the wildcard goes on top as a 9. Ace to jack keeps the ace.
  const int gaps = top - groups.oneL.back() + 1 - naturalCards;
  return top <= kAce && gaps <= 1 && Weighs(gaps == 1 ? top : std::min(top + 1, kAce));
}

bool KXDDZ_JudgeCard::isStraightTwo(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  // Passing the number of pairs back in asks just that there is no other group.
  return groups.Are(0, groups.twoL.size()) && IsRun(groups.twoL, kShortestPairRun);
}

bool KXDDZ_JudgeCard::isStraightTwoTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  // The wildcard pairs the other single: 9, 9, 7, 7 and an 8 make a run from 9 to 7. A joker lies
  // above the ace and fails.
  return groups.HasWildcard() && groups.Are(2, groups.twoL.size()) &&
         CompletesRun(groups.twoL, groups.oneL[1], kShortestPairRun);
}

bool KXDDZ_JudgeCard::isStraightThree(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.Are(0, 0, groups.threeL.size()) && IsRun(groups.threeL, kShortestThreeRun);
}

bool KXDDZ_JudgeCard::isStraightThreeTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  return groups.HasWildcard() && groups.Are(1, 1, groups.threeL.size()) &&
         CompletesRun(groups.threeL, groups.twoL[0], kShortestThreeRun);
}

bool KXDDZ_JudgeCard::isStraightThreeAndOne(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  const size_t threes = groups.threeL.size();
  // Two threes take no wildcard as a wing, here or in `isPlaneWingOneTrend`, which wants three of
  // them for that: 8, 8, 8, 7, 7, 7, a king and the wildcard have no type.
  if (groups.HasBothJokers() || (threes == kShortestThreeRun && groups.HasWildcard())) return false;
  return groups.Are(threes, 0, threes) && IsRun(groups.threeL, kShortestThreeRun);
}

bool KXDDZ_JudgeCard::isPlaneWingOneTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  if (!groups.HasWildcard() || groups.HasBothJokers()) return false;
  const size_t threes = groups.threeL.size();
  if (groups.Are(threes, 0, threes)) return IsRun(groups.threeL, kShortestThreeRun + 1) && Weighs(groups.threeL[0]);
  // The completed three needs a wing as well: the wildcard, king, 4, 8, 8, 7, 7, 7 become threes
  // of 8 and 7 with the king and the 4.
  return groups.Are(threes + 2, 1, threes) && CompletesRun(groups.threeL, groups.twoL[0], kShortestThreeRun);
}

bool KXDDZ_JudgeCard::isStraightThreeAndTwo(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  const size_t threes = groups.threeL.size();
  return groups.Are(0, threes, threes) && IsRun(groups.threeL, kShortestThreeRun);
}

// The wildcard pairs a single as a wing, or makes a three of the highest pair that then joins the run.
bool KXDDZ_JudgeCard::isPlaneWingTwoTrend(const Cards& plist) {
  REPLACEABLE(plist);
  const Groups groups(plist);
  if (!groups.HasWildcard() || groups.HasJoker()) return false;
  const size_t threes = groups.threeL.size();
  if (groups.Are(2, threes - 1, threes)) return IsRun(groups.threeL, kShortestThreeRun) && Weighs(groups.threeL[0]);
  const auto joinsTheRun = [&](int pair) { return CompletesRun(groups.threeL, pair, kShortestThreeRun); };
  // The pairs are tried from the highest, and the first fit ends the search, so its weight isn't
  // overwritten: with 8, 8, 8 and pairs of 9, 7 and 4, the nines join and give the weight.
  return groups.Are(1, threes + 2, threes) && std::ranges::any_of(groups.twoL, joinsTheRun);
}
