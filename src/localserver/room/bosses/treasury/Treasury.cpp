// The god of wealth, and the pot of gold. The pot reports no blasts, so its prize is paid with the kill.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kWealthGod({.type = 162,
                            .family = Family::Staged,
                            .draw = Bursts(200, 1200, 2, 6),
                            .pace = {.firstBlast = 6.6, .betweenBlasts = 4}});
const FishRules kTreasurePot(
    {.type = 176, .family = Family::Staged, .draw = Bursts(180, 1100, 2, 4), .paysAtOnce = true});

}  // namespace

}  // namespace localserver
