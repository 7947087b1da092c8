// The panda: a gold number times a multiplier.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kLeastNumber = 60;
constexpr int kGreatestNumber = 300;
constexpr int kNumberStep = Prize::kStep;
constexpr int kLeastMultiplier = 3;
constexpr int kGreatestMultiplier = 10;

// Two separate draws, of which only the product is kept as the total: 120 times 5 gives 600. The
// result lies between 60 * 3 = 180 and 300 * 10 = 3,000.
Prize Multiply(const Draw& draw) {
  return {.total = draw.Between(kLeastNumber, kGreatestNumber, kNumberStep) *
                   draw.Between(kLeastMultiplier, kGreatestMultiplier)};
}

const FishRules kPanda({.type = 1577, .family = Family::Variable, .draw = Multiply});

}  // namespace

}  // namespace localserver
