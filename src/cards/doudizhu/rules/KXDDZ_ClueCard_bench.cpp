#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "testing/bench/Comparison.h"

using namespace KXDDZ;

namespace {

constexpr int kHands = 1000;
constexpr int kNaturalCards = 19;

// Against the lowest hand of every type, which leaves the most to find.
void FindAllHints(Cards hand) {
  for (int type = 0; type <= KXDDZ_JudgeCard::TYPE_SUPER_BOMB_CARD; ++type) {
    if (const int length = KXDDZ_JudgeCard::LengthOf(type)) {
      benchmark::DoNotOptimize(KXDDZ_ClueCard::FindAll(hand, type, -1, length));
    }
  }
}

// The quickest of a few runs, so that a busy machine doesn't choose the worst hand.
double SecondsFor(const Cards& hand) {
  std::chrono::duration<double> quickest = std::chrono::hours(1);
  for (int run = 0; run < 5; ++run) {
    const auto start = std::chrono::steady_clock::now();
    FindAllHints(hand);
    quickest = std::min<decltype(quickest)>(quickest, std::chrono::steady_clock::now() - start);
  }
  return quickest.count();
}

Measure WorstHand() {
  std::mt19937 chance(1);
  double worst = 0;
  for (int i = 0; i < kHands; ++i) {
    Cards hand = FullDeck(false);
    std::ranges::shuffle(hand, chance);
    hand.resize(kNaturalCards);
    hand.push_back(kWildcard);
    worst = std::max(worst, SecondsFor(hand));
  }
  return {worst};
}

const Comparison kHints("all hints for the worst of 1,000 hands of 20 cards with a wildcard", 1, WorstHand,
                        Budget(1e-3));

}  // namespace
