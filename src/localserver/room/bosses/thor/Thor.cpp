// The thunder god: only a total that its board of coins can show.

#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "localserver/Chance.h"
#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

Prize TurnCoins(const Draw& draw) {
  return {.total = draw.chance.OneOf(ZQ_FairyDragonProfiles::m_dicThorScores).first};
}

const FishRules kThor({.type = 1517, .family = Family::Variable, .draw = TurnCoins, .killerReportsEnd = true});

}  // namespace

}  // namespace localserver
