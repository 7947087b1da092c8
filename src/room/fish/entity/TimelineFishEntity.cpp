/*
 * Adapts the component fish to a death paid in bursts: it fills in a timeline death state, keeps
 * the track from cycling and passes each new life and the end on to the timeline components.
 */
#include "room/fish/entity/TimelineFishEntity.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "net/records/room/BonusGameRecords.h"
#include "room/fish/entity/FishDeadStates.h"
#include "room/schedule/FishGeneralInfo.h"

DefaultFishStateDefine TimelineFishEntity::ChooseStates() {
  DefaultFishStateDefine states = GetStateDefine();
  // A concrete fish that brings its own dead state keeps it.
  if (!states.DeadState) states.DeadState = std::make_shared<TimeLineFishStateDead>();
  return states;
}

void TimelineFishEntity::ResetComponents(const FishGeneralInfo& fishGeneralInfo) {
  FishGeneralInfo once = fishGeneralInfo;
  once.bCycle = false;
  ComponentFish::ResetComponents(once);
  for (const auto& component : _timelineFishComponents) component->OnTimelineFishResetInfo(*this, once);
}

void TimelineFishEntity::InitPerformData(const KillSpecialFishDetailhNoticeDef& msg) {
  REPLACEABLE(this, msg);
  TotalBet(msg.iTotalBet);
  ShotBet(msg.iShotBet);
  performPerTimeValues = BurstValuesOf(msg);
  // Comes after the values, whose number caps it: a notice of 5 bursts with 3 values gives 3, so
  // no burst lacks a value.
  performBombCount = std::min<int>(msg.iFishValues1[0], performPerTimeValues.size());
}

void TimelineFishEntity::KillEntity() {
  REPLACEABLE(this);
  ComponentFish::KillEntity();
  for (const auto& component : _timelineFishComponents) component->OnDestroy();
  gameObject->Destroy();
}
