/*
 * Keeps a state for each named clip and plays one at a time, with at most one other fading out.
 * The play methods choose the current state; the animation step advances it, shows it, sends its
 * events and, at its end, stops it and starts the queued clip. Event handlers may call back into
 * the player during that step, so it checks afterwards whether they changed anything.
 */
#include "engine/motion/clips/ClipPlayer.h"

#include "engine/core/Clock.h"

bool ClipPlayer::Play() { return Play(DefaultClipName()); }

bool ClipPlayer::Play(std::string_view name) {
  ClipState* state = State(name);
  if (!state) return false;
  queued_.clear();
  // A clip that is fading out is taken back as it stands; `EndFade` would rewind it.
  if (fadingOut_ == state) fadingOut_ = nullptr;
  EndFade();
  if (current_ && current_ != state) current_->Rewind();
  current_ = state;
  shown_ = false;
  return true;
}

bool ClipPlayer::Replay(std::string_view name) {
  Stop(name);
  return Play(name);
}

bool ClipPlayer::CrossFade(std::string_view name, float seconds) {
  ClipState* state = State(name);
  if (!state || !current_ || seconds <= 0) return Play(name);
  if (state == current_) return true;
  queued_.clear();
  // Only two clips can mix, so an unfinished fade gives up its older one at once.
  EndFade();
  fadingOut_ = std::exchange(current_, state);
  fadeLength_ = seconds;
  fadeTime_ = 0;
  return true;
}

bool ClipPlayer::PlayQueued(std::string_view name) {
  if (!current_) return Play(name);
  if (!Has(name)) return false;
  queued_ = name;
  return true;
}

void ClipPlayer::Stop() {
  queued_.clear();
  EndFade();
  if (current_) std::exchange(current_, nullptr)->Rewind();
}

void ClipPlayer::Stop(std::string_view name) {
  if (current_ && current_->name == name) return Stop();
  if (fadingOut_ && fadingOut_->name == name) EndFade();
}

void ClipPlayer::EndFade() {
  if (fadingOut_) std::exchange(fadingOut_, nullptr)->Rewind();
}

void ClipPlayer::Sample() {
  shown_ = true;
  // The outgoing clip is laid down in full first, then the current one over it by its share: 0.1 s
  // into a fade of 0.4 s, a quarter.
  if (fadingOut_) fadingOut_->Sample();
  if (current_) current_->Sample(fadingOut_ ? fadeTime_ / fadeLength_ : 1);
}

bool ClipPlayer::IsPlaying(std::string_view name) const {
  return (current_ && current_->name == name) || (fadingOut_ && fadingOut_->name == name);
}

std::vector<std::string> ClipPlayer::ClipNames() {
  std::vector<std::string> names;
  for (const auto& state : States()) names.push_back(state->name);
  return names;
}

std::string ClipPlayer::DefaultClipName() {
  return defaultClip.empty() && !States().empty() ? States()[0]->name : defaultClip;
}

float ClipPlayer::Length(std::string_view name) {
  const ClipState* state = State(name);
  return state ? state->Length() : 0;
}

Ref<ClipState> ClipPlayer::State(std::string_view name) {
  for (const auto& state : States()) {
    if (state->name == name) return state.get();
  }
  return nullptr;
}

void ClipPlayer::AddClip(std::shared_ptr<Clip> clip, std::string name) {
  if (!clip) return;
  Stop(name);
  auto state = std::make_unique<ClipState>(name, std::move(clip), *gameObject);
  for (auto& own : States()) {
    // The old state may be the one whose event handler is calling, so it is kept until the next
    // animation step.
    if (own->name == name) return made_->retired.push_back(std::exchange(own, std::move(state)));
  }
  States().push_back(std::move(state));
}

std::vector<std::unique_ptr<ClipState>>& ClipPlayer::States() {
  // Picks up clips appended to the list since the last call; each new state records the object's
  // pose as it is then.
  for (; made_->clipsTaken < clips.size(); ++made_->clipsTaken) {
    const std::shared_ptr<Clip>& clip = clips[made_->clipsTaken];
    if (clip) made_->states.push_back(std::make_unique<ClipState>(clip->name, clip, *gameObject));
  }
  return made_->states;
}

void ClipPlayer::OnEnable() {
  // A clip frozen by disabling the component is still current and simply goes on.
  if (playOnEnable && !current_) Play();
}

void ClipPlayer::OnDisable() {
  if (!gameObject->ActiveInHierarchy()) Stop();
}

void ClipPlayer::AnimationUpdate() {
  made_->retired.clear();
  if (!current_) return;
  const float seconds = Clock::Delta();
  ClipState& state = *current_;
  const bool goesOn = state.Advance(seconds);
  fadeTime_ += seconds;
  if (fadeTime_ >= fadeLength_ || !goesOn) EndFade();
  if (fadingOut_) fadingOut_->Advance(seconds);
  Sample();
  const float shownTime = state.time;
  state.SendEvents();
  // A handler that replays this very clip leaves `current_` the same, so the time is compared as
  // well.
  const bool untouched = current_ == &state && state.time == shownTime;
  if (goesOn || !untouched) return;
  // Taken out first, because `Stop` clears the queue.
  const std::string next = std::move(queued_);
  Stop();
  if (!next.empty()) Play(next);
}

// A clip that a timer starts, after the animation step, must not be drawn a frame late.
void ClipPlayer::LayoutUpdate() {
  if (!shown_) Sample();
}
