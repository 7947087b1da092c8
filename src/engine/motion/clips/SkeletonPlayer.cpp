/*
 * Runs numbered tracks over one set of bones. An update walks them in rising order, so a higher
 * track samples later and writes over a lower one. A track that hasn't ended is advanced and
 * sampled, then sends its events, and `completed` comes last.
 */
#include "engine/motion/clips/SkeletonPlayer.h"

#include "engine/core/Clock.h"

bool SkeletonPlayer::SetAnimation(int track, std::string_view name, bool looping) {
  const std::shared_ptr<Clip> clip = FindClip(clips, name);
  if (!clip) {
    Log::Error("{} has no animation {}", Name(), name);
    return false;
  }
  RememberSetupPose();
  auto state = std::make_shared<ClipState>(clip->name, clip, *gameObject);
  state->wrap = looping ? Wrap::Loop : Wrap::Once;
  run_->tracks[track] = std::move(state);
  return true;
}

void SkeletonPlayer::SetAnimationName(std::string_view name) {
  if (name.empty()) return ClearTrack(0);
  if (name != AnimationName()) SetAnimation(0, name, loop);
}

void SkeletonPlayer::SetLoop(bool looping) {
  loop = looping;
  if (run_->tracks.contains(0)) run_->tracks[0]->wrap = looping ? Wrap::Loop : Wrap::Once;
}

std::string SkeletonPlayer::AnimationName(int track) const {
  const auto found = run_->tracks.find(track);
  return found == run_->tracks.end() ? "" : found->second->name;
}

void SkeletonPlayer::SetToSetupPose() {
  for (const auto& state : run_->setupPose) state->RestorePose();
}

float SkeletonPlayer::Duration(std::string_view name) const {
  const std::shared_ptr<Clip> clip = FindClip(clips, name);
  return clip ? clip->Length() : 0;
}

void SkeletonPlayer::Start() {
  if (run_->tracks.empty()) SetAnimationName(animation);
}

void SkeletonPlayer::RememberSetupPose() {
  // Done once, before the first animation is set, with a state for each clip because any of them
  // may be played later.
  if (!run_->setupPose.empty()) return;
  for (const std::shared_ptr<Clip>& clip : clips) {
    if (clip) run_->setupPose.push_back(std::make_unique<ClipState>(clip->name, clip, *gameObject));
  }
}

void SkeletonPlayer::AnimationUpdate() {
  // Listeners may set and clear tracks, so the walk holds on to nothing but a number.
  for (auto next = run_->tracks.begin(); next != run_->tracks.end();) {
    const auto [number, track] = *next;
    AdvanceTrack(*track, Clock::Delta() * timeScale);
    // The copied pointer keeps the state alive if a listener clears its track. After track 1, a
    // newly set track 3 still runs in this update, while a new track 0 waits for the next.
    next = run_->tracks.upper_bound(number);
  }
}

void SkeletonPlayer::AdvanceTrack(ClipState& track, float seconds) {
  // Without the test for a time above 0, a clip of length 0 would count as ended before its first
  // step.
  const bool hadEnded = track.wrap == Wrap::Once && track.time > 0 && track.time >= track.Length();
  if (hadEnded) return;
  const float passesBefore = std::floor(track.NormalizedTime());
  const bool goesOn = track.Advance(seconds);
  track.Sample();
  track.SendEvents();
  // In a looping clip of length 2, a step from 1.9 to 2.1 takes the passes from 0 to 1 and is
  // reported. A step over several passes is reported once.
  if (!goesOn || std::floor(track.NormalizedTime()) != passesBefore) completed(track.name);
}
