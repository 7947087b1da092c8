// The goblin with his bomb and the medusa, whose one blast catches others.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kGoblin(
    {.type = 629, .family = Family::Blast, .draw = Bursts(100, 600, 1, 1), .pace = {.firstBlast = 4}});
const FishRules kMedusa(
    {.type = 627, .family = Family::Blast, .draw = Bursts(150, 900, 1, 1), .pace = {.firstBlast = 0.6}});

}  // namespace

}  // namespace localserver
