/*
 * Moves a time along a timeline and runs a graph of mixers built from its tracks. Advance turns a
 * frame into one or more steps, split where a steering mixer turns or the timeline wraps; a step
 * sends the markers it passed and then evaluates the mixers. Callbacks may seek, stop or rebuild
 * at almost any point. SetTime and RebuildGraph therefore raise `jumps_`, by which a step under
 * way sees that its course has changed, and loops hold their own pointer to the graph so that it
 * outlives being dropped.
 */
#include "engine/motion/clips/TimelinePlayer.h"

#include "engine/core/Clock.h"

namespace {

// A clip that lasts to the end of the timeline is still weighted there.
constexpr double kJustBefore = 1e-6;

}  // namespace

struct TimelinePlayer::Graph {
  struct Mixer {
    const TimelineTrack* track;
    std::unique_ptr<TrackMixer> mixer;
  };
  struct Marker {
    const TimelineTrack* track;
    const TimelineMarker* marker;
    bool sent = false;
  };

  const TimelinePlayer* owner = nullptr;  // a clone must not run the graph that it was copied with
  // Keeps alive the tracks, clips and markers that the graph points to.
  std::shared_ptr<Timeline> timeline;
  std::vector<Mixer> mixers;  // those that steer come first
  std::multimap<double, Marker> markers;
  bool started = false;
  double catchUpFrom = 0;  // retroactive markers from here up to the present time are due
  int heldAt = -1;         // the count of jumps when it came to rest at its end
};

void TimelinePlayer::Play() {
  if (!timeline) return;
  if (!HasGraph() || graph_->timeline != timeline) RebuildGraph();
  if (std::exchange(state_, State::Playing) != State::Playing) played(*this);
}

void TimelinePlayer::Pause() {
  if (state_ != State::Playing) return;
  state_ = State::Paused;
  if (!HasGraph()) return;
  const std::shared_ptr<Graph> graph = graph_;
  // Clears the `playing` flags, so the first evaluation after Resume calls OnPlay again for the
  // clips it is within.
  for (const Graph::Mixer& entry : graph->mixers) PauseMixer(*entry.mixer);
}

void TimelinePlayer::Resume() {
  if (state_ == State::Paused) state_ = State::Playing;
}

void TimelinePlayer::Stop() {
  // The time goes back first, so mixers that are being destroyed already see 0.
  SetTime(0);
  DropGraph();
  if (std::exchange(state_, State::Stopped) != State::Stopped) stopped(*this);
}

void TimelinePlayer::SetTime(double time) {
  // Negative times become 0, but there is no upper limit here.
  time_ = time > 0 ? time : 0;
  ++jumps_;
}

double TimelinePlayer::Duration() const { return timeline ? timeline->Duration() : 0; }

bool TimelinePlayer::HasGraph() const { return graph_ && graph_->owner == this; }

void TimelinePlayer::RebuildGraph() {
  DropGraph();
  ++jumps_;
  const std::shared_ptr<Graph> graph = graph_ = std::make_shared<Graph>(Graph{this, timeline});
  if (!timeline) return;
  for (const auto& track : timeline->tracks) {
    if (!track || track->muted) continue;
    std::unique_ptr<TrackMixer> mixer = track->MakeMixer();
    for (const auto& clip : track->clips) {
      if (clip) mixer->inputs.push_back({clip.get(), clip->MakeBehaviour()});
    }
    const bool steers = dynamic_cast<SteeringMixer*>(mixer.get());
    // NextTurn stops at the first mixer that doesn't steer, so it depends on this order.
    graph->mixers.insert(steers ? graph->mixers.begin() : graph->mixers.end(), {track.get(), std::move(mixer)});
    for (const auto& marker : track->markers) {
      if (marker) graph->markers.emplace(marker->time, Graph::Marker{track.get(), marker.get()});
    }
  }
  // Runs only once all mixers and markers are in place. An OnCreate that stops the player or
  // rebuilds the graph ends the calls for this one.
  for (const Graph::Mixer& entry : graph->mixers) {
    if (graph == graph_) entry.mixer->OnCreate(*this, BoundTo(*entry.track));
  }
}

void TimelinePlayer::DropGraph() {
  // Cleared before the callbacks, so that a mixer calling Stop finds no graph to drop again. A
  // clone merely lets go of the graph it was copied with.
  const std::shared_ptr<Graph> graph = std::exchange(graph_, nullptr);
  if (!graph || graph->owner != this) return;
  for (const Graph::Mixer& entry : graph->mixers) {
    PauseMixer(*entry.mixer);
    if (graph->started) entry.mixer->OnGraphStop(*this);
    entry.mixer->OnDestroy(*this);
  }
}

void TimelinePlayer::Evaluate() {
  if (!HasGraph()) RebuildGraph();
  const std::shared_ptr<Graph> graph = graph_;
  if (!graph) return;
  if (!std::exchange(graph->started, true)) {
    for (const Graph::Mixer& entry : graph->mixers) entry.mixer->OnGraphStart(*this);
  }
  // What a mixer calls may stop the player, and a track that fails must not cost the others their turn.
  for (const Graph::Mixer& entry : graph->mixers) {
    if (graph == graph_) Guarded("a timeline track", [&] { RunMixer(*entry.track, *entry.mixer); });
  }
}

void TimelinePlayer::RunMixer(const TimelineTrack& track, TrackMixer& mixer) {
  const Ref<GameObject> bound = BoundTo(track);
  // At 5, the end of the timeline, a clip from 2 to 5 would weigh 0; taken just before, it still
  // counts. Mixers that ask the player get the exact time.
  const double time = mixer.inputs.empty() ? time_ : std::min(time_, Duration() - kJustBefore);
  for (MixerInput& input : mixer.inputs) {
    input.weight = input.clip->WeightAt(time);
    const bool within = input.weight > 0;
    // The flag changes before the call, so if OnPlay stops the player, PauseMixer still sends the
    // matching OnPause.
    if (std::exchange(input.playing, within) != within) {
      within ? input.behaviour->OnPlay(*this) : input.behaviour->OnPause(*this);
    }
    if (within) input.behaviour->OnFrame(*this, bound);
  }
  mixer.Evaluate(*this, bound);
}

void TimelinePlayer::PauseMixer(TrackMixer& mixer) {
  for (MixerInput& input : mixer.inputs) {
    if (std::exchange(input.playing, false)) input.behaviour->OnPause(*this);
  }
  mixer.OnPause(*this);
}

Ref<GameObject> TimelinePlayer::BoundTo(const TimelineTrack& track) const {
  // Looked up at each call, so a new binding counts from the next use. An entry under the track's
  // name goes before the authored path.
  if (const auto bound = bindings_.find(track.name); bound != bindings_.end()) return bound->second;
  return track.binding.empty() ? Ref(gameObject) : gameObject->Find(track.binding);
}

void TimelinePlayer::OnEnable() {
  if (playOnEnable) Play();
}

void TimelinePlayer::AnimationUpdate() {
  if (clock != TimelineClock::Manual) Advance(clock == TimelineClock::Scaled ? Clock::Delta() : Clock::UnscaledDelta());
}

// Like a clip, what starts after the animation step must not be drawn a frame late.
void TimelinePlayer::LayoutUpdate() {
  // Evaluates without moving the time or sending markers; those at the starting point are left for
  // the first step.
  if (state_ == State::Playing && !(HasGraph() && graph_->started)) Evaluate();
}

void TimelinePlayer::Advance(double seconds) {
  if (state_ == State::Playing && !HasGraph()) RebuildGraph();
  // Tested after the rebuild, since an OnCreate may have stopped the player.
  if (state_ != State::Playing) return;
  const double duration = Duration();
  const double time = time_ + seconds * speed;
  const bool backward = time < time_;
  if (backward ? time > 0 : time < duration) {
    PlayTo(time, false);
    return;
  }
  const double edge = backward ? 0 : duration;
  // Resting at the edge only evaluates, so the markers there aren't sent again in each frame. A
  // SetTime, even to the same place, changes `jumps_` and plays the edge anew.
  const bool holding = wrap == TimelineWrap::Hold && time_ == edge && graph_->heldAt == jumps_;
  if (holding) return Evaluate();
  if (!PlayTo(edge, true)) return;
  if (wrap == TimelineWrap::None) return Stop();
  graph_->heldAt = jumps_;
  if (wrap == TimelineWrap::Hold || duration <= 0) return;
  // Wraps to the opposite end. With a duration of 10, going from 9.9 to 10.2 plays to 10, then
  // from 0 to 0.2; backward from 0.1 to -0.2 it plays to 0, then from 10 to 9.8, as fmod keeps the
  // sign. Whole passes beyond the first edge are left out.
  time_ = graph_->catchUpFrom = duration - edge;
  PlayTo(time_ + std::fmod(time - edge, duration), false);
}

// The nearest that lies ahead.
std::optional<double> TimelinePlayer::NextTurn() const {
  std::optional<double> nearest;
  for (const Graph::Mixer& entry : graph_->mixers) {
    const auto* steering = dynamic_cast<const SteeringMixer*>(entry.mixer.get());
    if (!steering) break;
    const std::optional<double> turn = steering->NextTurn(*this);
    // A turn at the present time is passed over, or PlayTo would take it again without end. In
    // backward play every turn found lies beyond the target, so none is taken.
    if (turn && *turn > time_ && (!nearest || *turn < *nearest)) nearest = turn;
  }
  return nearest;
}

// Both are false when a mixer or a receiver has changed the course.
bool TimelinePlayer::PlayTo(double time, bool includeEnd) {
  for (auto turn = NextTurn(); turn && *turn <= time; turn = NextTurn()) {
    // If the mixer jumps at its turn, the rest of the frame is dropped.
    if (!StepTo(*turn, false)) return false;
  }
  return StepTo(time, includeEnd);
}

bool TimelinePlayer::StepTo(double time, bool includeEnd) {
  const double from = std::exchange(time_, time);
  const double skippedFrom = std::exchange(graph_->catchUpFrom, time);
  const bool backward = time < from;
  const auto passed = [&](const TimelineMarker& marker) {
    const double at = marker.time;
    // After a SetTime from 5 to 10, the last step ended at 5 and this one begins at 10, so
    // retroactive markers from 5 up to 10 are caught up.
    if (marker.Retroactive() && skippedFrom <= at && at < from) return true;
    if (includeEnd && at == time) return true;
    // The target itself is left to the next step, so steps in one direction don't send a marker
    // twice: one at 2 isn't sent from 1.5 to 2, but from 2 to 2.5.
    return backward ? time < at && at <= from : from <= at && at < time;
  };
  const int jumps = jumps_;
  if (SendMarkers(passed, backward)) Evaluate();
  return jumps == jumps_;
}

template <class Wanted>
bool TimelinePlayer::SendMarkers(const Wanted& wanted, bool backward) {
  const std::shared_ptr<Graph> graph = graph_;
  // Chosen before any is sent, as receivers may change the player. The multimap gives them in
  // order of time.
  std::vector<Graph::Marker*> due;
  for (auto& [time, entry] : graph->markers) {
    if (wanted(*entry.marker) && !(entry.sent && entry.marker->EmitOnce())) due.push_back(&entry);
  }
  if (backward) std::reverse(due.begin(), due.end());
  const int jumps = jumps_;
  for (Graph::Marker* entry : due) {
    entry->sent = true;
    Deliver(*entry->track, *entry->marker);
    // Markers after a jump are dropped without being marked as sent, so those that go out once can
    // still come later.
    if (jumps != jumps_) return false;
  }
  return true;
}

void TimelinePlayer::Deliver(const TimelineTrack& track, const TimelineMarker& marker) {
  const Ref<GameObject> bound = BoundTo(track);
  if (!bound) return;
  for (const Ref<IMarkerReceiver>& receiver : bound->GetAll<IMarkerReceiver>()) {
    // An earlier receiver may have destroyed this one, hence the test.
    if (receiver) Guarded("a timeline marker", [&] { receiver->OnNotify(*this, marker); });
  }
}
