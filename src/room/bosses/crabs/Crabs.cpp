/*
 * Registers the laser, bomb and drill crabs and gives them one common walk. CrabWalk builds their
 * components once, and its track calls back at a change of leg, upon which the crab turns and its
 * animator is told. The bomb crab also owns a timeline controller, to which it passes on its
 * death.
 */
#include "room/bosses/crabs/Crabs.h"

#include "data/FishMetaInfo.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/bosses/crabs/BombCrabTimeLineController.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/tracks/EntityTrackUpdaters.h"

namespace {

const FishMetaInfo kLaserCrab(std::type_identity<LaserCrab>(), {1594});
const FishMetaInfo kBombCrab(std::type_identity<ZQ_BombCrab>(), {1595});
const FishMetaInfo kDrillCrab(std::type_identity<DrillCrab>(), {1596});

// As a camera that looks at a slant would see it. The room's looks straight down, so the way is moved into its view.
constexpr Vec3 OnFloor(float x, float z) { return {x, -170, z - 41.8f}; }

// Each leg begins with the place and angles at which the one before ends, so the crab does not
// jump. The first starts at x -10 and z 45 - 41.8 = 3.2.
const std::vector<LocalTrackUpdater::LocalTrackData> kLegs = {
    {OnFloor(-10, 45), OnFloor(9, 43), {0, 7, 0}, {0, -5, 0}},
    {OnFloor(9, 43), OnFloor(-8.7f, 40), {0, -5, 0}, {0, 7.4f, 0}},
    {OnFloor(-8.7f, 40), OnFloor(9, 38), {0, 7.4f, 0}, {0, 7.4f, 0}},
};

}  // namespace

const FishComponents& CrabWalk::PartsOf(ComponentFish& crab) {
  // Later calls return the same list and leave crab_ alone, so one walk serves one crab for good.
  if (_fishComponents.empty()) {
    crab_ = &crab;
    const auto track = std::make_shared<LocalTrackUpdater>(kLegs);
    track->OnLocalTrackDataChanged = {this, &CrabWalk::OnLocalTrackDataChanged};
    _fishComponents = {std::make_shared<FishAnimatorController>(), std::make_shared<DefaultFishBuffUpdater>(), track};
  }
  return _fishComponents;
}

void CrabWalk::BeginWalk() {
  // The two belong together: leg 0 is walked to the right.
  _moveDir = 1;
  _trackDataIndexMark = 0;
}

// A late joiner's crab may begin on its last leg, and must turn for the one that it has skipped too.
void CrabWalk::OnLocalTrackDataChanged(int index) {
  REPLACEABLE(this, index);
  // From leg 0 straight to leg 2 makes two turns, so the direction stays right; from 0 to 1 makes
  // one, and it becomes left. The same leg again changes nothing.
  const int legsPassed = index - std::exchange(_trackDataIndexMark, index);
  if (legsPassed % 2 != 0) _moveDir = -_moveDir;
  const bool isMirrored = GDUtil::GamePlayerNode()->IsOppositePosition();
  const Ref<IFishPrefabInfo> info = crab_->GetFishPrefabInfo();
  const Ref<StateAnimator> animator = info ? info->GetInfo<IFishAnimatorInfo>()->GetFishAnimator() : nullptr;
  // On a mirrored table right and left change places, so a crab that walks right is shown with the
  // left clip there.
  if (animator) animator->SetInteger(SwimLeft, (_moveDir != 1) != isMirrored);
}

const FishComponents& ScriptedCrab::GetFishComponents() {
  REPLACEABLE(this);
  return PartsOf(*this);
}

void ScriptedCrab::OnPlayFishStateMachine() {
  REPLACEABLE(this);
  BeginWalk();
}

const FishComponents& ZQ_BombCrab::GetFishComponents() {
  REPLACEABLE(this);
  // Dead reads the first entry, so the controller has to be made here before the crab can die.
  if (_timelineFishComponents.empty()) _timelineFishComponents = {std::make_shared<BombCrabTimeLineController>()};
  return PartsOf(*this);
}

void ZQ_BombCrab::OnPlayFishStateMachine() {
  REPLACEABLE(this);
  BeginWalk();
}

void ZQ_BombCrab::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // A second call would start the controller's show again.
  if (Status() == DEAD_FISH_STATUS) return;
  TimelineFishEntity::Dead(bMan, iExtraMoney, iDeadDelay);
  _timelineFishComponents.at(0)->OnFishDead(bMan, iExtraMoney, iDeadDelay);
}
