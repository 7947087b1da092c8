#include "cards/doudizhu/rules/Groups.h"
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "engine/reflect/Replaceable.h"

using namespace KXDDZ;

namespace {

using Hints = KXDDZ_ClueCard::Hints;

constexpr int kLongestRun = kAce - kThree + 1;

// So many values in a row, upward from one that the hand has.
struct Stretch {
  Values held;
  Values missing;

  int Top() const { return held.front() + held.size() + missing.size() - 1; }
  bool IsWhole() const { return missing.empty(); }
  bool LacksOneOf(const Values& values) const { return missing.size() == 1 && Has(values, missing[0]); }
};

// The stretches of `count` values whose top is above `value`, the lowest first. One starts only where `count` usable
// values are left, so that the wildcard can't extend a run at the very top of a hand.
std::vector<Stretch> Stretches(std::initializer_list<Values> lists, int count, int value) {
  Values usable;
  for (const Values& values : lists) usable.insert(usable.end(), values.begin(), values.end());
  std::ranges::sort(usable);

  std::vector<Stretch> stretches;
  if (count < 1 || count > kLongestRun) return stretches;
  for (int i = 0; i + count <= std::ssize(usable); ++i) {
    const int top = usable[i] + count - 1;
    if (top <= value || usable[i] > kAce) continue;
    Stretch& stretch = stretches.emplace_back();
    for (int next = usable[i]; next <= top; ++next) {
      (next <= kAce && Has(usable, next) ? stretch.held : stretch.missing).push_back(next);
    }
  }
  return stretches;
}

// The runs that need no wildcard, as that member of a hint.
Hints WholeRuns(const std::vector<Stretch>& stretches, Values CardsStruct::*group) {
  Hints hints;
  for (const Stretch& stretch : stretches) {
    if (stretch.IsWhole()) hints.emplace_back().*group = stretch.held;
  }
  return hints;
}

// How many groups of that size make `length` cards; 0 where they don't, or the hand is too small.
int GroupsIn(int length, int size, const Cards& hand) {
  return length % size == 0 && length <= std::ssize(hand) ? length / size : 0;
}

// Takes its `count` wings from the front of `spare`, and then from the highest threes.
Hints Planes(const Groups& hand, int count, int value, Values spare, Values CardsStruct::*wingGroup) {
  spare.insert(spare.end(), hand.threeL.rbegin(), hand.threeL.rend());
  if (count < 1 || std::ssize(spare) < count) return {};
  spare.resize(count);

  Hints planes = WholeRuns(Stretches({hand.threeL}, count, value), &CardsStruct::threeL);
  std::erase_if(planes, [&](const CardsStruct& plane) {
    return std::ranges::find_first_of(plane.threeL, spare) != plane.threeL.end();
  });
  for (CardsStruct& plane : planes) plane.*wingGroup = spare;
  return planes;
}

}  // namespace

Hints KXDDZ_ClueCard::FindAllStraightOne(Cards& plist, int value, int length) {
  REPLACEABLE(plist, value, length);
  const Groups hand = RisingGroups(plist);
  const auto stretches = Stretches({hand.oneL, hand.twoL, hand.threeL}, length, value);
  Hints hints = WholeRuns(stretches, &CardsStruct::oneL);
  if (!hints.empty() || !hand.HasWildcard()) return hints;
  for (const Stretch& stretch : stretches) {
    // Where the wildcard would be a two it goes below the run instead, which then ends at the ace.
    if (stretch.missing.size() != 1 || std::min(stretch.Top(), kAce) <= value) continue;
    hints.push_back({.oneL = stretch.held});
    hints.back().oneL.push_back(kWild);
  }
  return hints;
}

Hints KXDDZ_ClueCard::FindAllStraightTwo(Cards& plist, int value, int length) {
  REPLACEABLE(plist, value, length);
  const Groups hand = RisingGroups(plist);
  const auto stretches = Stretches({hand.twoL, hand.threeL}, GroupsIn(length, 2, plist), value);
  Hints hints = WholeRuns(stretches, &CardsStruct::twoL);
  if (!hints.empty() || !hand.HasWildcard()) return hints;
  for (const Stretch& stretch : stretches) {
    if (stretch.Top() > kAce || !stretch.LacksOneOf(hand.oneL)) continue;
    hints.push_back({.oneL = {kWild, stretch.missing[0]}, .twoL = stretch.held});
  }
  return hints;
}

Hints KXDDZ_ClueCard::FindAllStraightThree(Cards& plist, int value, int length) {
  REPLACEABLE(plist, value, length);
  const Groups hand = RisingGroups(plist);
  const auto stretches = Stretches({hand.threeL}, GroupsIn(length, 3, plist), value);
  Hints hints = WholeRuns(stretches, &CardsStruct::threeL);
  if (!hints.empty() || !hand.HasWildcard()) return hints;
  for (const Stretch& stretch : stretches) {
    if (stretch.Top() > kAce || !stretch.LacksOneOf(hand.twoL)) continue;
    hints.push_back({.oneL = {kWild}, .twoL = stretch.missing, .threeL = stretch.held});
  }
  return hints;
}

Hints KXDDZ_ClueCard::FindAllPlaneThreeAndOne(Cards& plist, int value, int length) {
  REPLACEABLE(plist, value, length);
  const Groups hand = RisingGroups(plist);
  Values spare = hand.oneL;
  std::erase(spare, kWild);
  if (hand.HasBothJokers()) std::erase(spare, kRedJoker);
  spare.insert(spare.end(), hand.twoL.begin(), hand.twoL.end());
  return Planes(hand, GroupsIn(length, 4, plist), value, spare, &CardsStruct::oneL);
}

Hints KXDDZ_ClueCard::FindAllPlaneThreeAndTwo(Cards& plist, int value, int length) {
  REPLACEABLE(plist, value, length);
  const Groups hand = RisingGroups(plist);
  return Planes(hand, GroupsIn(length, 5, plist), value, hand.twoL, &CardsStruct::twoL);
}
