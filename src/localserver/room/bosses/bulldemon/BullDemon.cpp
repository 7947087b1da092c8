// The great bull demon. From 3,500 on, his show takes the long cut.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kBullDemon({.type = 189, .family = Family::Show, .draw = TotalByDoublings(200, 5000)});

}  // namespace

}  // namespace localserver
