/*
 * Connects a timeline fish to the performance that plays at its death. The fish hands itself over
 * at each new life; its death pauses the animator and the track, then starts Perform with the
 * fish's own burst values. The end of the entity drops the listener and the timeline object.
 * Loading and the two updates need no work here.
 */
#include "room/fish/entity/FishTimelineController.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/schedule/FishGeneralInfo.h"

// The callback is bound to this object, so a copy of the controller would still ask the original.
FishTimelineController::FishTimelineController() { show.checkData = {this, &FishTimelineController::CheckData}; }

void FishTimelineController::OnTimelineFishResetInfo(TimelineFishEntity& fishEntity,
                                                     const FishGeneralInfo& generalInfo) {
  REPLACEABLE(this, fishEntity, generalInfo);
  _fishEntity = &fishEntity;
}

void FishTimelineController::OnFishLoaded() { REPLACEABLE(this); }

void FishTimelineController::OnLogicUpdate() { REPLACEABLE(this); }

void FishTimelineController::OnMonoUpdate() { REPLACEABLE(this); }

void FishTimelineController::OnDestroy() {
  REPLACEABLE(this);
  RemoveEventListener();
  RecycleTimeLineObj();
}

void FishTimelineController::OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // Needs a reset to have come first, since the fish is known only from there.
  TimelineFishEntity& fish = *_fishEntity;
  if (auto* animator = fish.GetFishComponent<IFishAnimatorController>()) animator->IsPaused(true);
  if (auto* track = fish.GetFishComponent<ITrackUpdater>()) track->SetPause(true);
  Perform(fish, fish.life, fish.performPerTimeValues);
}

Ref<GameObject> FishTimelineController::Model() const { return _fishEntity ? _fishEntity->GetPrefabNode() : nullptr; }

bool FishTimelineController::CheckData(const std::string& fishType, const std::string& mainId,
                                       const std::string& subId) const {
  REPLACEABLE(this, fishType, mainId, subId);
  return show.IsOf(fishType, mainId, subId);
}
