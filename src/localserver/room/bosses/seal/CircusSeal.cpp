/*
 * Registers the seal's rules and draws its prize as a product: kHundred, times a count from 1 to
 * 8, times a ball within its limits.
 */
#include "localserver/room/bosses/FishRules.h"
#include "room/bonus/seal/SealPrize.h"

namespace localserver {

namespace {

using namespace seal_prize;

constexpr int kMostHundreds = 8;

Prize Juggle(const Draw& draw) {
  return {.total = kHundred * draw.Between(1, kMostHundreds) * draw.Between(kLeastBall, kGreatestBall)};
}

const FishRules kCircusSeal(
    {.type = 175, .family = Family::Show, .draw = Juggle, .killerReportsEnd = true, .pace = {.closing = 12}});

}  // namespace

}  // namespace localserver
