// The peach tree. Each of its peaches is worth what its board says when it is felled.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kPeachTree(
    {.type = 182, .family = Family::Show, .draw = TimesItsBase, .rise = {.from = 90, .to = 330, .step = 5}});

}  // namespace

}  // namespace localserver
