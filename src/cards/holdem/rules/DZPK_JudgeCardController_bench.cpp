/*
 * Times `JudgeMaxCardType` on seven-card deals that are drawn beforehand, so that no dealing falls
 * into the timed loop.
 */
#include <random>

#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "testing/bench/Comparison.h"

namespace {

using Judge = DZPK_JudgeCardController;

constexpr int kDeals = 4096;  // too many for the processor to learn their branches

void FindBestFive(benchmark::State& state) {
  std::vector<int8_t> deck;
  for (int card = 0; card < 52; ++card) {
    deck.push_back(DZPK_Card::MakeCardChar(static_cast<DZPK_Card::Suits>(card / 13), 1 + card % 13));
  }
  // The fixed seed gives one build the same deals on each run.
  std::mt19937 chance(1);
  std::vector<std::vector<int8_t>> deals(kDeals);
  for (auto& deal : deals) {
    std::ranges::shuffle(deck, chance);
    // Cut from a shuffled deck, a deal never has the same card twice.
    deal.assign(deck.begin(), deck.begin() + Judge::ALL_CARD_NUM);
  }
  size_t next = 0;
  for (auto _ : state) {
    Judge::AmhCardInfoDef best;
    benchmark::DoNotOptimize(Judge::JudgeMaxCardType(deals[next++ % kDeals], Judge::ALL_CARD_NUM, best));
  }
}

const Comparison kBestFive("the best five of seven cards", 1, Timed(FindBestFive), Budget(5e-6));

}  // namespace
