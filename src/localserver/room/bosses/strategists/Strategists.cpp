// The strategists of water and of thunder. The second's show splits each of its sections into tenths.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kOfWater({.type = 1586, .family = Family::Show, .draw = TotalBetween(200, 800)});
const FishRules kOfThunder({.type = 1587, .family = Family::Show, .draw = Sections(200, 1200, 150)});

}  // namespace

}  // namespace localserver
