/*
 * Keeps the time of one clip on one object, maps it into the clip by the wrap mode, and finds the
 * events that a step passed. A player calls `Advance`, `Sample` and `SendEvents` in that order.
 * `time` is not wrapped when a clip repeats, which lets `SendEvents` count whole passes.
 */
#include "engine/motion/clips/ClipState.h"

#include "engine/motion/clips/ClipBinding.h"
#include "engine/reflect/ClassInfo.h"

namespace {

// So that the rounding of frame times never costs a frame.
constexpr float kNearEnd = 1e-4f;
// A step that covers more passes than this sends the events of the last ones only.
constexpr int kMostPassesAStep = 8;

}  // namespace

ClipState::ClipState(std::string name, std::shared_ptr<Clip> clip, GameObject& root)
    : name(std::move(name)),
      wrap(clip->wrap),
      clip_(std::move(clip)),
      root_(&root),
      binding_(std::make_unique<ClipBinding>(*clip_, root)),
      length_(clip_->Length()) {}

// Defined here, where `ClipBinding` is complete, as its `unique_ptr` needs.
ClipState::~ClipState() = default;

bool ClipState::Advance(float seconds) {
  previousTime_ = time;
  time += seconds * speed;
  if (wrap != Wrap::Once) return true;
  if (speed >= 0 && time >= length_ - kNearEnd) {
    // Raised to the end if just short of it, so that an event placed exactly there is still
    // passed.
    time = std::max(time, length_);
    return false;
  }
  if (speed < 0 && time <= kNearEnd) {
    time = 0;
    return false;
  }
  return true;
}

float ClipState::TimeInClip() const {
  if (wrap == Wrap::Once || wrap == Wrap::Hold || length_ <= 0) return std::clamp(time, 0.f, length_);
  if (wrap == Wrap::Loop) return glm::mod(time, length_);
  // With length 1, time 1.25 lies 0.25 past the turn and gives 0.75.
  return length_ - std::abs(glm::mod(time, 2 * length_) - length_);
}

void ClipState::Sample(float weight) { binding_->Sample(TimeInClip(), weight); }

void ClipState::RestorePose() { binding_->RestorePose(); }

void ClipState::Rewind() {
  time = previousTime_ = 0;
  fresh_ = true;
  ++rewinds_;
}

void ClipState::SendEvents() {
  const bool includeStart = std::exchange(fresh_, false);
  if (clip_->events.empty()) return;
  const bool repeats = length_ > 0 && (wrap == Wrap::Loop || wrap == Wrap::PingPong);
  const auto [low, high] = std::minmax(previousTime_, time);
  // A step from 0.9 to 2.1 at length 1 covers passes 0 to 2; an event at 0.5 is sent once, at 1.5.
  const int lastPass = repeats ? ToInt(std::floor(high / length_)) : 0;
  const int firstPass = repeats ? std::max(ToInt(std::floor(low / length_)), lastPass - kMostPassesAStep) : 0;

  std::multimap<float, const ClipEvent*> passed;  // by how far they lie from where the step began
  for (int pass = firstPass; pass <= lastPass; ++pass) {
    const bool mirrored = wrap == Wrap::PingPong && pass % 2 != 0;
    for (const ClipEvent& event : clip_->events) {
      const float at = pass * length_ + (mirrored ? length_ - event.time : event.time);
      // An event right where the step began belongs to the step before, unless this is the first
      // step since a rewind.
      if (at < low || at > high || (at == previousTime_ && !includeStart)) continue;
      passed.emplace(std::abs(at - previousTime_), &event);
    }
  }
  const int rewinds = rewinds_;
  for (const auto& [distance, event] : passed) {
    // A handler may rewind the clip or destroy the object; the remaining events are then dropped.
    if (rewinds == rewinds_ && root_) CallOnComponents(*root_, event->method, event->text);
  }
}
