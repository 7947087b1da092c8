/*
 * Builds a component fish out of an animator, a buff updater and a track that stays in one place,
 * and gives it entrance and exit states driven by clips.
 */
#include "room/fish/entity/StandingFish.h"

#include "engine/reflect/Replaceable.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/entity/FishStates.h"
#include "room/fish/tracks/EntityTrackUpdaters.h"

// The track's single piece starts and ends at the same place and angles, so it gives no motion.
StandingFish::StandingFish(Vec3 place, Vec3 angles)
    : _fishComponents{std::make_shared<FishAnimatorController>(), std::make_shared<DefaultFishBuffUpdater>(),
                      std::make_shared<LocalTrackUpdater>(
                          std::vector<LocalTrackUpdater::LocalTrackData>{{place, place, angles, angles}})} {}

const FishComponents& StandingFish::GetFishComponents() {
  REPLACEABLE(this);
  return _fishComponents;
}

DefaultFishStateDefine StandingFish::GetStateDefine() {
  REPLACEABLE(this);
  return {.EnterScreenState = std::make_shared<FishStateEnterScreenAnim>(),
          .LeaveScreenState = std::make_shared<FishStateLeaveScreenAnim>()};
}
