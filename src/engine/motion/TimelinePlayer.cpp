/*
 * Turns clock time into a position on the timeline, lets the mixers evaluate there, and then sends
 * the markers between the old position and the new. Mixers and receivers may call back into the
 * player, so SetTime and RebuildGraph raise jumps_, and a pass that finds the count changed gives
 * up. The graph holds the mixers, the markers sorted by time and which of them were sent; it is
 * built when first needed and dropped by Stop.
 */
#include "engine/motion/TimelinePlayer.h"

#include "engine/core/Clock.h"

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
  // Holding the timeline here keeps the raw track and marker pointers valid after the player has
  // been given another one.
  std::shared_ptr<Timeline> timeline;
  std::vector<Mixer> mixers;
  std::multimap<double, Marker> markers;
  double catchUpFrom = 0;  // retroactive markers from here up to the present time are due
  int heldAt = -1;         // the count of jumps when it came to rest at its end
};

void TimelinePlayer::Play() {
  if (!timeline) return;
  if (!graph_ || graph_->owner != this || graph_->timeline != timeline) RebuildGraph();
  // Playing on from a pause raises the event too, while Resume raises none.
  if (std::exchange(state_, State::Playing) != State::Playing) played(*this);
}

void TimelinePlayer::Pause() {
  if (state_ == State::Playing) state_ = State::Paused;
}

void TimelinePlayer::Resume() {
  if (state_ == State::Paused) state_ = State::Playing;
}

void TimelinePlayer::Stop() {
  SetTime(0);
  graph_ = nullptr;
  if (std::exchange(state_, State::Stopped) != State::Stopped) stopped(*this);
}

void TimelinePlayer::SetTime(double time) {
  time_ = time > 0 ? time : 0;
  ++jumps_;
}

double TimelinePlayer::Duration() const { return timeline ? timeline->Duration() : 0; }

void TimelinePlayer::RebuildGraph() {
  ++jumps_;
  graph_ = std::make_shared<Graph>(Graph{this, timeline});
  if (!timeline) return;
  for (const auto& track : timeline->tracks) {
    if (!track || track->muted) continue;
    if (auto mixer = track->MakeMixer()) graph_->mixers.push_back({track.get(), std::move(mixer)});
    for (const auto& marker : track->markers) {
      // Markers of equal time stay in order of insertion, so those of earlier tracks go first.
      if (marker) graph_->markers.emplace(marker->time, Graph::Marker{track.get(), marker.get()});
    }
  }
}

void TimelinePlayer::Evaluate() {
  if (!graph_ || graph_->owner != this) RebuildGraph();
  // The local reference keeps the mixers alive if one of them stops or rebuilds the player during
  // the loop.
  const std::shared_ptr<Graph> graph = graph_;
  for (const Graph::Mixer& entry : graph->mixers) entry.mixer->Evaluate(*this, BoundTo(*entry.track));
}

Ref<GameObject> TimelinePlayer::BoundTo(const TimelineTrack& track) const {
  if (const auto bound = bindings_.find(track.name); bound != bindings_.end()) return bound->second;
  return track.binding.empty() ? Ref(gameObject) : gameObject->Find(track.binding);
}

void TimelinePlayer::OnEnable() {
  if (playOnEnable) Play();
}

void TimelinePlayer::AnimationUpdate() {
  if (clock != TimelineClock::Manual) Advance(clock == TimelineClock::Scaled ? Clock::Delta() : Clock::UnscaledDelta());
}

void TimelinePlayer::Advance(double seconds) {
  if (state_ != State::Playing) return;
  const double duration = Duration();
  const double time = time_ + seconds * speed;
  const bool backward = time < time_;
  if (backward ? time > 0 : time < duration) {
    PlayTo(time, false);
    return;
  }
  const double edge = backward ? 0 : duration;
  // At rest on this edge with no jump since: the mixers still run, but the markers at the end are
  // not sent again.
  const bool holding = wrap == TimelineWrap::Hold && time_ == edge && graph_ && graph_->heldAt == jumps_;
  if (holding) return Evaluate();
  if (!PlayTo(edge, true)) return;
  if (wrap == TimelineWrap::None) return Stop();
  graph_->heldAt = jumps_;
  if (wrap == TimelineWrap::Hold || duration <= 0) return;
  // With a duration of 10, a step from 9.5 to 10.5 plays up to 10, goes on from 0 and ends at 0.5.
  // Backward, a step to -0.5 plays down to 0, goes on from 10 and ends at 9.5. Whole further
  // rounds in one step are left out.
  time_ = graph_->catchUpFrom = duration - edge;
  PlayTo(time_ + std::fmod(time - edge, duration), false);
}

// False when a mixer or a receiver has changed the course.
bool TimelinePlayer::PlayTo(double time, bool includeEnd) {
  if (!graph_ || graph_->owner != this) RebuildGraph();
  const double from = std::exchange(time_, time);
  // After SetTime moves from 2 to 5, time_ is 5 but this mark is still 2, so retroactive markers
  // from 2 up to 5 are due in the next step.
  const double skippedFrom = std::exchange(graph_->catchUpFrom, time);
  const bool backward = time < from;
  const int jumps = jumps_;
  Evaluate();
  if (jumps != jumps_) return false;
  const auto passed = [&](const TimelineMarker& marker) {
    const double at = marker.time;
    if (marker.Retroactive() && skippedFrom <= at && at < from) return true;
    if (includeEnd && at == time) return true;
    // A marker exactly on the new time waits for the next step, which starts there, so it is not
    // sent twice. At an edge includeEnd sends it at once.
    return backward ? time < at && at <= from : from <= at && at < time;
  };
  return SendMarkers(passed, backward);
}

template <class Wanted>
bool TimelinePlayer::SendMarkers(const Wanted& wanted, bool backward) {
  const std::shared_ptr<Graph> graph = graph_;
  std::vector<Graph::Marker*> due;
  for (auto& [time, entry] : graph->markers) {
    if (wanted(*entry.marker) && !(entry.sent && entry.marker->EmitOnce())) due.push_back(&entry);
  }
  if (backward) std::reverse(due.begin(), due.end());
  const int jumps = jumps_;
  for (Graph::Marker* entry : due) {
    entry->sent = true;
    Deliver(*entry->track, *entry->marker);
    if (jumps != jumps_) return false;
  }
  return true;
}

void TimelinePlayer::Deliver(const TimelineTrack& track, const TimelineMarker& marker) {
  const Ref<GameObject> bound = BoundTo(track);
  if (!bound) return;
  for (const Ref<IMarkerReceiver>& receiver : bound->GetAll<IMarkerReceiver>()) {
    // Receivers may vanish while an earlier one is called. The count of jumps is compared between
    // markers only, so the others on this object still get this marker after one has stopped the
    // player.
    if (receiver) Guarded("a timeline marker", [&] { receiver->OnNotify(*this, marker); });
  }
}
