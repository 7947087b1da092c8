// Master Taiyi. His panel splits the prize over his skills.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kTaiyi({.type = 1527, .family = Family::Variable, .draw = TotalBetween(160, 980)});

}  // namespace

}  // namespace localserver
