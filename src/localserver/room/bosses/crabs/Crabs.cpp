// The three crabs. The wins of the laser and the drill crab are shown whole; the bomb crab always goes off three times.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kLaserCrab({.type = 1594, .family = Family::Show, .draw = TotalBetween(100, 400)});
const FishRules kDrillCrab({.type = 1596, .family = Family::Show, .draw = TotalBetween(120, 500)});
const FishRules kBombCrab({.type = 1595,
                           .family = Family::Staged,
                           .draw = Bursts(150, 600, 3, 3),
                           .pace = {.firstBlast = 7, .betweenBlasts = 2.1}});

}  // namespace

}  // namespace localserver
