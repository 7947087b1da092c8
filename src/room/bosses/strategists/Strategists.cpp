/*
 * Ties types 1586 and 1587 to the two strategists, who share one fixed place and turn.
 */
#include "room/bosses/strategists/Strategists.h"

#include "data/FishMetaInfo.h"

namespace {

const FishMetaInfo kOfWater(std::type_identity<ShuiZhuGe>(), {1586});
const FishMetaInfo kOfThunder(std::type_identity<LeiZhuGe>(), {1587});

}  // namespace

StandingStrategist::StandingStrategist() : StandingFish({0, -86.4f, 10.7f}, {0, 180, 0}) {}
