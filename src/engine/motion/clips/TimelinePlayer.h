#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/motion/clips/Timeline.h"
#include "engine/scene/GameObject.h"

enum class TimelineWrap { None, Hold, Loop };
enum class TimelineClock { Scaled, Unscaled, Manual };

// Plays a timeline. A marker is sent when play passes it: from its time on, up to but without the next frame's. Setting
// the time is a jump, which sends only retroactive markers.
class TimelinePlayer : public Component {
 public:
  enum class State { Stopped, Playing, Paused };

  std::shared_ptr<Timeline> timeline;  // another one takes effect with `Play` or `RebuildGraph`
  TimelineWrap wrap = TimelineWrap::None;
  TimelineClock clock = TimelineClock::Scaled;
  bool playOnEnable = false;
  double speed = 1;
  Event<TimelinePlayer&> played;
  Event<TimelinePlayer&> stopped;

  void Play();
  void Pause();
  void Resume();
  // Back to time 0.
  void Stop();
  State GetState() const { return state_; }

  double Time() const { return time_; }
  void SetTime(double time);
  double Duration() const;
  // Moves play on, as every frame does unless the clock is manual.
  void Advance(double seconds);
  // Runs the mixers at the present time.
  void Evaluate();
  // Starts all mixers and behaviours afresh. The time stays, unless one of them sets it.
  void RebuildGraph();

  // Replaces a track's authored binding.
  void Bind(const std::string& track, GameObject* object) { bindings_[track] = object; }
  Ref<GameObject> BoundTo(const TimelineTrack& track) const;

  void OnEnable() override;
  void OnDisable() override { Stop(); }
  void OnDestroy() override { DropGraph(); }

 private:
  struct Graph;

  void AnimationUpdate() override;
  void LayoutUpdate() override;
  bool HasGraph() const;
  void DropGraph();
  void RunMixer(const TimelineTrack& track, TrackMixer& mixer);
  void PauseMixer(TrackMixer& mixer);
  std::optional<double> NextTurn() const;
  bool PlayTo(double time, bool includeEnd);
  bool StepTo(double time, bool includeEnd);
  template <class Wanted>
  bool SendMarkers(const Wanted& wanted, bool backward);
  void Deliver(const TimelineTrack& track, const TimelineMarker& marker);

  std::shared_ptr<Graph> graph_;  // shared with the step that runs it, since a receiver may rebuild it
  std::map<std::string, Ref<GameObject>> bindings_;
  State state_ = State::Stopped;
  double time_ = 0;
  int jumps_ = 0;  // counts every change of course, which ends the step that it happens in
};
