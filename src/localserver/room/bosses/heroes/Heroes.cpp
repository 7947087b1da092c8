// The three heroes of the bamboo sea. The snow leopard and the peacock always go off three times.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kPanda({.type = 172,
                        .family = Family::Staged,
                        .draw = Bursts(180, 1000, 2, 6),
                        .pace = {.firstBlast = 9.25, .betweenBlasts = 3.25}});
const FishRules kSnowLeopard({.type = 1575,
                              .family = Family::Staged,
                              .draw = Bursts(160, 900, 3, 3),
                              .pace = {.firstBlast = 5.75, .betweenBlasts = 3}});
const FishRules kPeacock({.type = 1576,
                          .family = Family::Staged,
                          .draw = Bursts(170, 950, 3, 3),
                          .pace = {.firstBlast = 6.75, .betweenBlasts = 3}});

}  // namespace

}  // namespace localserver
