// The circus seal: hundreds of bets, times the number on a ball.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kHundred = 100;
constexpr int kLeastBall = 2;
constexpr int kGreatestBall = 9;
constexpr int kMostHundreds = 8;

Prize Juggle(const Draw& draw) {
  return {.total = kHundred * draw.Between(1, kMostHundreds) * draw.Between(kLeastBall, kGreatestBall)};
}

const FishRules kCircusSeal(
    {.type = 175, .family = Family::Show, .draw = Juggle, .killerReportsEnd = true, .pace = {.closing = 12}});

}  // namespace

}  // namespace localserver
