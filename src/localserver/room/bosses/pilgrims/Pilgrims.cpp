// The monkey king, who strikes two to four times, and the pig, who always goes off four times.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kMonkeyKing({.type = 166,
                             .family = Family::Staged,
                             .draw = Bursts(180, 1000, 2, 4),
                             .pace = {.firstBlast = 6.6, .betweenBlasts = 5}});
const FishRules kPig({.type = 167,
                      .family = Family::Staged,
                      .draw = Bursts(160, 900, 4, 4),
                      .pace = {.firstBlast = 6.6, .betweenBlasts = 3.5}});

}  // namespace

}  // namespace localserver
