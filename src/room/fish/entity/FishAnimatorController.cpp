/*
 * Plays a fish's appear, swim, standby and leave animations by setting parameters and triggers on
 * the template's animator. OnFishLoaded sorts the animator's clips into four groups by name, and
 * an index given to the play and duration methods is a place in its group. OnFishResetInfo must
 * come first, as loading asks the fish for its template. Without an animator the play calls only
 * note the index, and the questions about playing and pausing answer false.
 */
#include "room/fish/entity/FishAnimatorController.h"

#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/IFishEntity.h"

namespace {

using Clips = std::vector<std::shared_ptr<Clip>>;

int AnyOf(const Clips& clips) { return Random::Range(0, static_cast<int>(clips.size())); }

float LengthAt(const Clips& clips, int index) {
  // An index outside the group throws, while an empty place inside it is logged and counts as 0.
  if (clips.at(index)) return clips[index]->Length();
  Log::Error("$target index {0}, clip is null!", index);
  return 0;
}

float Longest(const Clips& clips) {
  float longest = 0;
  // Empty places count as 0, and so does a group without clips.
  for (const std::shared_ptr<Clip>& clip : clips) longest = std::max(longest, clip ? clip->Length() : 0);
  return longest;
}

}  // namespace

void FishAnimatorController::OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) {
  REPLACEABLE(this, fish, generalInfo);
  _fishEntity = &fish;
}

void FishAnimatorController::OnFishLoaded() {
  REPLACEABLE(this);
  const Ref<IFishPrefabInfo> info = _fishEntity->GetFishPrefabInfo();
  // Both the template's info and its animator may be missing, and later calls check only
  // _animator.
  _animator = info ? info->GetInfo<IFishAnimatorInfo>()->GetFishAnimator() : nullptr;
  if (!_animator) return;
  for (const std::shared_ptr<Clip>& clip : _animator->clips) {
    // Case doesn't matter: "swimLeft" goes to the swim group. An empty place gets an empty name
    // and so joins no group.
    const std::string name = clip ? str::Lower(clip->name) : "";
    if (name.starts_with("swim")) _swimClips.push_back(clip);
    if (name.starts_with("standby")) _standByClips.push_back(clip);
    if (name.starts_with("appear")) _appearClips.push_back(clip);
    if (name.starts_with("leave")) _leaveClips.push_back(clip);
  }
  // The animator may have been used in an earlier life. A trigger that was set but not yet used up
  // would otherwise start a standby or an exit in this one.
  for (const char* index : {"AppearIndex", "SwimIndex", "StandByIndex", "LeaveIndex"}) _animator->SetInteger(index, 0);
  for (const char* trigger : {"PlayStandBy", "PlayLeave", "SkipAppear"}) _animator->ResetTrigger(trigger);
}

void FishAnimatorController::OnLogicUpdate() { REPLACEABLE(this); }

void FishAnimatorController::OnMonoUpdate() { REPLACEABLE(this); }

void FishAnimatorController::OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
}

void FishAnimatorController::OnDestroy() {
  REPLACEABLE(this);
  _appearClips = _swimClips = _standByClips = _leaveClips = {};
}

int FishAnimatorController::CurrentAnimIndex() const {
  REPLACEABLE(this);
  return currentIndex_;
}

bool FishAnimatorController::IsPaused() const {
  REPLACEABLE(this);
  // Pausing switches the animator off, so its own state is the only record of it.
  return _animator && !_animator->Enabled();
}

void FishAnimatorController::IsPaused(bool paused) {
  REPLACEABLE(this, paused);
  if (_animator) _animator->SetEnabled(!paused);
}

void FishAnimatorController::Play(const char* parameter, int index, const char* trigger) {
  // Noted even without an animator, so CurrentAnimIndex gives the last index asked for.
  currentIndex_ = index;
  if (!_animator) return;
  // The index is set before the trigger, so the change that the trigger starts already sees the
  // right clip.
  _animator->SetInteger(parameter, index);
  if (trigger) _animator->SetTrigger(trigger);
}

// Goes by the tag of the state the animator is in now, not by what was last asked of it.
bool FishAnimatorController::IsInState(const char* tag) const { return _animator && _animator->Current().tag == tag; }

void FishAnimatorController::PlayAppearAnim() {
  REPLACEABLE(this);
  PlayAppearAnim(AnyOf(_appearClips));
}

void FishAnimatorController::PlayAppearAnim(int index) {
  REPLACEABLE(this, index);
  // No trigger here or for swimming: these only choose the clip, while standby and leave also have
  // to be set off.
  Play("AppearIndex", index);
}

void FishAnimatorController::SkipAppearAnim() {
  REPLACEABLE(this);
  // Leaves CurrentAnimIndex as it was.
  if (_animator) _animator->SetTrigger("SkipAppear");
}

float FishAnimatorController::GetAppearAnimDuration(int index) {
  REPLACEABLE(this, index);
  return LengthAt(_appearClips, index);
}

bool FishAnimatorController::IsPlayingAppearAnim() {
  REPLACEABLE(this);
  return IsInState("Appear");
}

float FishAnimatorController::GetAppearAnimMaxDuration() {
  REPLACEABLE(this);
  return Longest(_appearClips);
}

void FishAnimatorController::PlaySwimAnim() {
  REPLACEABLE(this);
  PlaySwimAnim(AnyOf(_swimClips));
}

void FishAnimatorController::PlaySwimAnim(int index) {
  REPLACEABLE(this, index);
  Play("SwimIndex", index);
}

float FishAnimatorController::GetSwimAnimDuration(int index) {
  REPLACEABLE(this, index);
  return LengthAt(_swimClips, index);
}

bool FishAnimatorController::IsPlayingSwimAnim() {
  REPLACEABLE(this);
  return IsInState("Swim");
}

float FishAnimatorController::GetSwimAnimMaxDuration() {
  REPLACEABLE(this);
  return Longest(_swimClips);
}

void FishAnimatorController::PlayStandByAnim() {
  REPLACEABLE(this);
  PlayStandByAnim(AnyOf(_standByClips));
}

void FishAnimatorController::PlayStandByAnim(int index) {
  REPLACEABLE(this, index);
  // The trigger is needed to get the animator out of the state it is in.
  Play("StandByIndex", index, "PlayStandBy");
}

float FishAnimatorController::GetStandByAnimDuration(int index) {
  REPLACEABLE(this, index);
  return LengthAt(_standByClips, index);
}

bool FishAnimatorController::IsPlayingStandByAnim() {
  REPLACEABLE(this);
  return IsInState("StandBy");
}

float FishAnimatorController::GetStandByAnimMaxDuration() {
  REPLACEABLE(this);
  return Longest(_standByClips);
}

void FishAnimatorController::PlayLeaveAnim() {
  REPLACEABLE(this);
  PlayLeaveAnim(AnyOf(_leaveClips));
}

void FishAnimatorController::PlayLeaveAnim(int index) {
  REPLACEABLE(this, index);
  Play("LeaveIndex", index, "PlayLeave");
}

float FishAnimatorController::GetLeaveAnimDuration(int index) {
  REPLACEABLE(this, index);
  // The index must be within the leave group, so a template without such clips can't be asked for
  // a length here.
  return LengthAt(_leaveClips, index);
}

bool FishAnimatorController::IsPlayingLeaveAnim() {
  REPLACEABLE(this);
  return IsInState("Leave");
}

float FishAnimatorController::GetLeaveAnimMaxDuration() {
  REPLACEABLE(this);
  // Can be asked without knowing which clip will be picked, and gives 0 if there is none.
  return Longest(_leaveClips);
}
