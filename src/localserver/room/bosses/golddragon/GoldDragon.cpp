// The gold dragon, whose prize is paid by up to six blasts.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kGoldDragon({.type = 186,
                             .family = Family::Staged,
                             .draw = Bursts(200, 1200, 2, 6),
                             .pace = {.firstBlast = 7.25, .betweenBlasts = 4}});

}  // namespace

}  // namespace localserver
