// The bull demon, who attacks once for each blast.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kBull({.type = 164,
                       .family = Family::Staged,
                       .draw = Bursts(200, 1100, 2, 5),
                       .pace = {.firstBlast = 5.75, .betweenBlasts = 3}});

}  // namespace

}  // namespace localserver
