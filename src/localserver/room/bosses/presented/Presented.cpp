// The special fish whose wins are shown by scripts. Two of them are worth the more the longer they swim.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kGhostCaptain({.type = 1603, .family = Family::Show, .draw = TotalBetween(120, 620)});
const FishRules kMussel({.type = 1601, .family = Family::Show, .draw = TotalBetween(100, 520)});
const FishRules kPurpleStar({.type = 1583, .family = Family::Show, .draw = TotalBetween(140, 760)});
const FishRules kSpiderQueen({.type = 1556, .family = Family::Show, .draw = TotalBetween(130, 680)});

const FishRules kFortuneBearer(
    {.type = 193, .family = Family::Show, .draw = TimesItsBase, .rise = {.from = 100, .to = 300, .step = 5}});
const FishRules kStarGolem({.type = 1579,
                            .family = Family::Show,
                            .draw = TimesItsBase,
                            .killerReportsEnd = true,
                            .pace = {.closing = 12},
                            .rise = {.from = 110, .to = 310, .step = 5}});

}  // namespace

}  // namespace localserver
