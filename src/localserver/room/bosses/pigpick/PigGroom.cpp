// The pig as a bridegroom. Only the killer sees his game, which splits the prize by itself.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kPigGroom({.type = 191,
                           .family = Family::Show,
                           .draw = TotalByDoublings(200, 5000),
                           .killerReportsEnd = true,
                           .pace = {.closing = 18}});

}  // namespace

}  // namespace localserver
