/*
 * Moves a boss across the room on legs that it gives itself, and lets one kind pause on the way to
 * play a clip. `SetFishInfo` begins the way, and each update then takes one step through `Walk`,
 * which updates the track before it places the body. In the pausing kind `m_bSwim` tells walking
 * from standing: `Stop` clears it, `GoOn` sets it, and the clock of the track counts only walked
 * steps.
 */
#include "room/bosses/timelines/WalkingPerformFish.h"

#include <cmath>

#include "app/sound/PlaySound.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/DepthPlace.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

constexpr float kHiddenAfter = 2.5f;  // seconds

constexpr float kPausingSpeed = 0.08f;
constexpr float kPausingStepsOfLeg = 461;

}  // namespace

WalkingPerformFish::WalkingPerformFish(std::vector<Vec3> headings, float speed, float stepsOfLeg)
    : headings_(std::move(headings)), speed_(speed), stepsOfLeg_(stepsOfLeg) {}

bool WalkingPerformFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_TimeLinePerformFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The legs must be given before the way can begin. The first `Walk` then places the fish without
  // waiting for an update.
  GiveWayAcross(*this, headings_, stepsOfLeg_);
  if (!BeginWay(*this, speed_)) return Refuse();
  Walk();
  bNeedHideAimIcon = true;
  return true;
}

void WalkingPerformFish::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::NormalUpdate();
  // Tested after the base's update, which may itself have ended the fish's life.
  if (!IsDeadOrLeaving()) Walk();
}

void WalkingPerformFish::Walk() {
  UpdateLocalTrack();
  SetPos();
}

void WalkingPerformFish::SetPos() {
  REPLACEABLE(this);
  PlaceAtDepthInFlatRoom(*this);
}

void WalkingPerformFish::HideFishObj() {
  REPLACEABLE(this);
  HideBodyAfter(kHiddenAfter);
}

PausingPerformFish::PausingPerformFish(Pause pause)
    : WalkingPerformFish({{0, 90, 30}, {0, -90, -30}}, kPausingSpeed, kPausingStepsOfLeg), pause_(std::move(pause)) {}

bool PausingPerformFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  // Reset before the base runs, because the base already walks the first step and counts it.
  localTrackTimer = checkAnimTimer = 0;
  if (!WalkingPerformFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  float seconds = 0;
  for (const std::string& clip : pause_.clips) seconds += Animations().GetAnimTime(*this, clip);
  // Rounded up, so that the stand isn't shorter than the clips together. At 30 steps a second,
  // 2.52 seconds would give 75.6 and so 76 steps.
  specialIdleAnimTime = ToInt(std::ceil(seconds * kRoomStepsASecond));
  return true;
}

void PausingPerformFish::NormalUpdate() {
  REPLACEABLE(this);
  // Skips the update of `WalkingPerformFish`, which would walk on even while the fish stands. The
  // state is tested again after `Walk`, since a step can end the way.
  ZQ_TimeLinePerformFish::NormalUpdate();
  if (IsDeadOrLeaving()) return;
  if (m_bSwim) Walk();
  if (!IsDeadOrLeaving()) SpicalIdelAnimCheck();
}

void PausingPerformFish::SetLocalTrackInfo(float fCutUpdate, float fSpeed) {
  REPLACEABLE(this, fCutUpdate, fSpeed);
  WalkingPerformFish::SetLocalTrackInfo(fCutUpdate, fSpeed);
  legBegan_ = localTrackTimer;
  canShowStandbyAnim = true;
}

// The steps of its life go on while it stands, so the beginning of the leg is moved along.
void PausingPerformFish::UpdateLocalTrack() {
  REPLACEABLE(this);
  // Leaves the steps walked on this leg as the difference from the age. At age 500, with 100 steps
  // walked since the leg began, the cut is 400; after a stand of 76 steps and one more step it is
  // 476.
  m_fCutUpdate = m_fNormalUpdateCountNum - static_cast<float>(++localTrackTimer - legBegan_);
  WalkingPerformFish::UpdateLocalTrack();
}

void PausingPerformFish::SpicalIdelAnimCheck() {
  REPLACEABLE(this);
  ++checkAnimTimer;
  const bool plays = Animations().isPlay(*this, m_bSwim ? "swim0" : pause_.clips.front());
  if (m_bSwim) {
    // While a stop is still due, it is tried at each step, and `Stop` decides by the place.
    if (!plays || canShowStandbyAnim) Stop();
  } else if (!plays || specialIdleAnimTime == 0 || checkAnimTimer % specialIdleAnimTime == 0) {
    GoOn();
  }
}

void PausingPerformFish::GoOn() {
  Animations().Play(*this, "swim0");
  OnPlaySwimAnim();
  checkAnimTimer = 0;
  m_bSwim = true;
}

void PausingPerformFish::Stop() {
  checkAnimTimer = 0;
  // The distance counts on both sides: with a reach of 2, the fish walks on at -2.5 and may stop
  // at -1.9. The flag stays set on this return, so the next step tries again.
  if (std::abs(m_pFishBodyInfo->Position().x) > pause_.reach) return;
  Animations().Play(*this, pause_.clips.front());
  PlaySound(pause_.sound);
  canShowStandbyAnim = false;
  m_bSwim = false;
}

bool PausingPerformFish::ShowSpecialUI() {
  REPLACEABLE(this);
  return false;
}
