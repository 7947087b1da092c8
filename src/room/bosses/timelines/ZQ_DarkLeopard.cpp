/*
 * Gives fish type 1581 its death show, staged 2 real seconds after the panel step, while the
 * opening music starts without delay.
 */
#include "room/bosses/timelines/ZQ_DarkLeopard.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_DarkLeopard>(), {1581});

constexpr float kStageAfter = 2;  // seconds

}  // namespace

ZQ_DarkLeopard::ZQ_DarkLeopard()
    : PausingPerformFish({.clips = {"attack2", "idle"}, .sound = "1581_standby", .reach = 6.8f}) {}

Ref<ITimeLinePerformJumpFlow> ZQ_DarkLeopard::TimeLinePerformJumpFlow() {
  REPLACEABLE(this);
  return &_jumpFlow;
}

void ZQ_DarkLeopard::OnShowPanel() {
  REPLACEABLE(this);
  show.AfterRealTime(kStageAfter, {this, [this] { OnShowPerform(); }});
  // Plays nothing when bEffectFishMusic is off.
  PlayOpeningMusicAfter(0);
}
