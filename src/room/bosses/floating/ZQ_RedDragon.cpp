/*
 * Binds fish type 55 to ZQ_RedDragon, which adds nothing to its base.
 */
#include "room/bosses/floating/ZQ_RedDragon.h"

#include "data/FishMetaInfo.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_RedDragon>(), {55});

}  // namespace
