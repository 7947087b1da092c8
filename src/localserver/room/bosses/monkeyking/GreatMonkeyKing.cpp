// The great monkey king. His show makes its rounds of the total, by the thresholds of "gameExtraConfig_json"; the draw
// reaches each of them.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kGreatMonkeyKing({.type = 190, .family = Family::Show, .draw = TotalBetween(200, 2000)});

}  // namespace

}  // namespace localserver
