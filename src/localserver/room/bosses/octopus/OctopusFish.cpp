// The lantern octopus: some multiples of its marquee, and perhaps a run of four, one of each, or the whole ring.

#include "localserver/Chance.h"
#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

// What the client's ring shows, and the special awards that it can tell from their sums.
const std::vector<int> kMultiples{20, 40, 60, 100, 300, 500, 1000, 5000};
const std::vector<int> kSpecialAwards{0, 0, 0, 220, 500, 960, 1900, 6800, 7020, 14040};
constexpr size_t kMostHits = 3;
constexpr double kChanceOfAnother = 0.5;

Prize RunTheLight(const Draw& draw) {
  std::vector<int> hits;
  int total = 0;
  do {
    total += hits.emplace_back(draw.OneOf(kMultiples));
  } while (hits.size() < kMostHits && draw.chance.Happens(kChanceOfAnother));
  const int special = draw.OneOf(kSpecialAwards);
  return {.total = total + special, .values1 = hits, .values2 = {special}};
}

const FishRules kOctopus(
    {.type = 1602, .family = Family::Show, .draw = RunTheLight, .killerReportsEnd = true, .pace = {.closing = 20}});

}  // namespace

}  // namespace localserver
