// The mermaid, who dances once for each blast.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kMermaid({.type = 174,
                          .family = Family::Staged,
                          .draw = Bursts(200, 1200, 2, 5),
                          .pace = {.firstBlast = 14.5, .betweenBlasts = 6}});

}  // namespace

}  // namespace localserver
