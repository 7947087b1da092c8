/*
 * Binds fish type 1604 to GhostKing, whose base gets two fixed vectors.
 */
#include "room/bosses/ghostking/GhostKing.h"

#include "data/FishMetaInfo.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<GhostKing>(), {1604});

}  // namespace

GhostKing::GhostKing() : StandingFish({-0.57f, -182.84f, 40.94f}, Vec3(0)) {}
