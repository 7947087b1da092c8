// The fairy dragon: one slot of each of its wheels, of which the inner ones turn only for some.

#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "localserver/Chance.h"
#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

// Only a total that the wheels can show.
Prize Spin(const Draw& draw) { return {.total = draw.chance.OneOf(ZQ_FairyDragonProfiles::m_dicAllScores).first}; }

const FishRules kFairyDragon({.type = 1507, .family = Family::Variable, .draw = Spin});

}  // namespace

}  // namespace localserver
