// The bosses whose death is a timeline that pays in blasts. The others are `Shows`. Their order of sections follows
// from the number of bursts, and a stand-in's reports must not come before the other seats' timelines have begun.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kPagoda({.type = 192,
                         .family = Family::Staged,
                         .draw = Bursts(200, 1200, 2, 7),
                         .pace = {.firstBlast = 5.5, .betweenBlasts = 2.3}});
const FishRules kLeopard({.type = 1581,
                          .family = Family::Staged,
                          .draw = Bursts(180, 1000, 1, 8),
                          .pace = {.firstBlast = 4.5, .betweenBlasts = 2}});

}  // namespace

}  // namespace localserver
