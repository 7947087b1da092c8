#include "localserver/cards/doudizhu/HandPlan.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

enum Size { kSingle = 1, kPair, kTriple, kFour, kFive };

constexpr int kShortestRun[] = {0, 5, 3, 2};  // by size
constexpr int kBombBurden = -80;
constexpr int kRocketBurden = -130;  // also that of a super bomb
constexpr int kWildcardBurden = -50;

using Counts = std::array<int, kWild + 1>;  // by value

// `size` cards of each of `length` values in a row.
struct Block {
  int size = kSingle;
  int lowest = kThree;
  int length = 1;
};

int BurdenOf(const Block& block) {
  const int height = block.lowest + block.length - 1 - kThree;
  if (block.size >= kFour) return block.size == kFour ? kBombBurden : kRocketBurden;
  if (block.length > 1) return 50 - 3 * height;
  if (block.lowest == kRedJoker) return -60;
  if (block.lowest == kBlackJoker) return -30;
  if (block.lowest == kTwo) return -35 * (block.size - 1);
  if (block.size == kSingle) return 100 - 5 * height;
  return (block.size == kPair ? 95 : 70) - 7 * height;
}

bool IsKicker(const Block& block) { return block.length == 1 && block.size < kTriple && block.lowest < kAce; }

// Tries every choice of runs; what is left is played in groups of one value.
class Splitter {
 public:
  std::vector<Block> best;    // the runs, and then the groups from the lowest up
  int leastBurden = INT_MAX;  // which it remains when the wildcard is of no use with that face
  bool hasRocket = false;

  // The wildcard counts as a card of the value `face`, and with `kWild` it is kept apart.
  Splitter(const Cards& hand, int face) {
    for (const int card : hand) ++counts_[KXDDZ_CardManage::CheckCardValue(card)];
    if (face != kWild) {
      counts_[kWild] = 0;
      if (counts_[face]++ == 0) onlyInRuns_ = face;
    }
    hasRocket = counts_[kBlackJoker] == 1 && counts_[kRedJoker] == 1;
    if (hasRocket) counts_[kBlackJoker] = counts_[kRedJoker] = 0;
    TakeRunsFrom(kThree);
    if (leastBurden < INT_MAX) leastBurden += hasRocket * kRocketBurden + counts_[kWild] * kWildcardBurden;
  }

 private:
  void TakeRunsFrom(int first) {
    Weigh(blocks_);
    for (int lowest = first; lowest < kAce; ++lowest) {
      for (int size = kSingle; size <= std::min<int>(counts_[lowest], kTriple); ++size) TakeRuns(size, lowest);
    }
  }

  void TakeRuns(int size, int lowest) {
    int length = 0;
    while (lowest + length <= kAce && counts_[lowest + length] >= size) {
      counts_[lowest + length++] -= size;
      if (length < kShortestRun[size]) continue;
      blocks_.push_back({size, lowest, length});
      TakeRunsFrom(lowest);
      blocks_.pop_back();
    }
    for (int value = lowest; value < lowest + length; ++value) counts_[value] += size;
  }

  // Each three carries one of the lowest singles or pairs off for nothing.
  void Weigh(std::vector<Block> blocks) {
    if (onlyInRuns_ && counts_[onlyInRuns_] > 0) return;
    for (int value = kThree; value <= kRedJoker; ++value) {
      if (counts_[value] > 0) blocks.push_back({counts_[value], value});
    }
    int freeRides = 0;
    for (const Block& block : blocks) freeRides += block.size == kTriple ? block.length : 0;
    int burden = 0;
    for (const Block& block : blocks) burden += IsKicker(block) && freeRides-- > 0 ? 0 : BurdenOf(block);
    if (burden >= leastBurden) return;
    leastBurden = burden;
    best = std::move(blocks);
  }

  Counts counts_{};
  int onlyInRuns_ = 0;  // the value that the wildcard alone has, since it can't be played by itself
  std::vector<Block> blocks_;
};

// The wildcard goes first, so that a run takes it before the single that it can't be.
Cards TakeCards(Cards& hand, const Block& block, int face) {
  Cards taken;
  for (int i = 0; i < block.size * block.length; ++i) {
    const int value = block.lowest + i / block.size;
    auto card = value == face ? std::ranges::find(hand, kWildcard) : hand.end();
    if (card == hand.end()) card = std::ranges::find(hand, value, KXDDZ_CardManage::CheckCardValue);
    taken.push_back(*card);
    hand.erase(card);
  }
  return taken;
}

// Gives the threes the lowest kickers of one size, where there are enough and they make a hand.
void AddKickers(Cards& threes, std::vector<Cards>& kickers) {
  const size_t wanted = threes.size() / kTriple;
  for (const Cards& lowest : kickers) {
    Cards loaded = threes;
    std::vector<Cards> left;
    for (const Cards& kicker : kickers) {
      const bool fits = kicker.size() == lowest.size() && loaded.size() < threes.size() + wanted * lowest.size();
      if (fits) {
        loaded.insert(loaded.end(), kicker.begin(), kicker.end());
      } else {
        left.push_back(kicker);
      }
    }
    if (Judge::GetCardsType(loaded) == Judge::kNoType) continue;
    threes = loaded;
    kickers = left;
    return;
  }
}

Plan PlanOf(const Splitter& split, Cards hand, int face) {
  Plan plays, threes, kickers;
  if (split.hasRocket) plays.push_back(TakeCards(hand, {kSingle, kBlackJoker, 2}, face));
  for (const Block& block : split.best) {
    (IsKicker(block) ? kickers : block.size == kTriple ? threes : plays).push_back(TakeCards(hand, block, face));
  }
  for (Cards& play : threes) AddKickers(play, kickers);
  plays.insert(plays.end(), threes.begin(), threes.end());
  plays.insert(plays.end(), kickers.begin(), kickers.end());
  return plays;
}

int LowestFace(const Cards& hand) { return std::ranges::count(hand, kWildcard) > 0 ? kThree : kWild; }

}  // namespace

int BurdenOf(const Cards& hand) {
  int least = INT_MAX;
  for (int face = LowestFace(hand); face <= kWild; ++face) {
    least = std::min(least, Splitter(hand, face).leastBurden);
  }
  return least;
}

std::vector<Plan> PlansOf(const Cards& hand) {
  std::multimap<int, Plan> plans;  // by burden
  for (int face = LowestFace(hand); face <= kWild; ++face) {
    const Splitter split(hand, face);
    if (split.leastBurden < INT_MAX) plans.emplace(split.leastBurden, PlanOf(split, hand, face));
  }
  const auto easiestFirst = std::views::values(plans);
  return {easiestFirst.begin(), easiestFirst.end()};
}

}  // namespace localserver::doudizhu
