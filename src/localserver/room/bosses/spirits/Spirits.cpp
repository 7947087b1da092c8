// The thunder warrior and the fox spirit, who cast up to six skills.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kThunderWarrior({.type = 1525,
                                 .family = Family::Staged,
                                 .draw = Bursts(220, 1500, 2, 6),
                                 .pace = {.firstBlast = 9.85, .betweenBlasts = 5.2}});
const FishRules kFoxSpirit({.type = 1526,
                            .family = Family::Staged,
                            .draw = Bursts(200, 1400, 2, 6),
                            .pace = {.firstBlast = 7.5, .betweenBlasts = 5}});

}  // namespace

}  // namespace localserver
