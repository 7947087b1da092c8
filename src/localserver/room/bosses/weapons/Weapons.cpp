// The spear always thrusts three times, and the sword cuts four times.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kSpear({.type = 1505,
                        .family = Family::Staged,
                        .draw = Bursts(160, 900, 3, 3),
                        .pace = {.firstBlast = 5.6, .betweenBlasts = 5.2}});
const FishRules kSword({.type = 1506,
                        .family = Family::Staged,
                        .draw = Bursts(180, 1000, 4, 4),
                        .pace = {.firstBlast = 6.6, .betweenBlasts = 3.1}});

}  // namespace

}  // namespace localserver
