// The goblin with his bomb and the medusa, whose one blast catches others. Most of the prize comes in their own names.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kGoblin(
    {.type = 629, .family = Family::Blast, .draw = TotalWithBlast(220, 720, 100), .pace = {.firstBlast = 4}});
const FishRules kMedusa(
    {.type = 627, .family = Family::Blast, .draw = TotalWithBlast(310, 1060, 150), .pace = {.firstBlast = 0.6}});

}  // namespace

}  // namespace localserver
