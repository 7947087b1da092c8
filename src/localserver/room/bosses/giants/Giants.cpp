// The fire giant and the hammer. Both always go off three times.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kFireGiant({.type = 1516,
                            .family = Family::Staged,
                            .draw = Bursts(180, 1000, 3, 3),
                            .pace = {.firstBlast = 5.75, .betweenBlasts = 3.6}});
const FishRules kHammer({.type = 1515,
                         .family = Family::Staged,
                         .draw = Bursts(160, 900, 3, 3),
                         .pace = {.firstBlast = 5.5, .betweenBlasts = 4.3}});

}  // namespace

}  // namespace localserver
