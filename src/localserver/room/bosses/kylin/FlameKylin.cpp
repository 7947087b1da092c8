// The flame kylin, whose rain of fire is interrupted by four explosions.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kFlameKylin({.type = 173,
                             .family = Family::Staged,
                             .draw = Bursts(160, 920, 4, 4),
                             .pace = {.firstBlast = 4.2, .betweenBlasts = 3}});

}  // namespace

}  // namespace localserver
