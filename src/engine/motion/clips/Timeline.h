#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/Asset.h"

class GameObject;
class TimelinePlayer;

// A moment on a track. Kinds of marker derive from it, and carry what their receivers need.
class TimelineMarker {
 public:
  double time = 0;

  virtual ~TimelineMarker() = default;
  // Also sent when play starts behind it or jumps over it.
  virtual bool Retroactive() const { return false; }
  // Sent only the first time that it is passed, until the player is stopped or rebuilt.
  virtual bool EmitOnce() const { return false; }
};

// A component that implements this gets the markers of the tracks that are bound to its object.
class IMarkerReceiver {
 public:
  virtual ~IMarkerReceiver() = default;
  virtual void OnNotify(TimelinePlayer& origin, const TimelineMarker& marker) = 0;
};

// What one player runs for one clip, from one build of its graph to the next.
class ClipBehaviour {
 public:
  virtual ~ClipBehaviour() = default;
  // When play enters the clip, in every frame within it, and when play leaves it or halts.
  virtual void OnPlay(TimelinePlayer& player) {}
  virtual void OnFrame(TimelinePlayer& player, GameObject* bound) {}
  virtual void OnPause(TimelinePlayer& player) {}
};

// A stretch of a track. Kinds of clip derive from it. Like all of a timeline it is shared by every player, so whatever
// changes during play belongs in its behaviour.
class TimelineClip {
 public:
  double start = 0;
  double duration = 1;
  double easeIn = 0;  // seconds in which its weight rises from 0 to 1
  double easeOut = 0;

  virtual ~TimelineClip() = default;
  double End() const { return start + duration; }
  // 0 before its start, and from its end on.
  float WeightAt(double time) const;
  virtual std::unique_ptr<ClipBehaviour> MakeBehaviour() const { return std::make_unique<ClipBehaviour>(); }
};

// A clip whose behaviour is a copy of an authored one.
template <class Behaviour>
class TemplateClip : public TimelineClip {
 public:
  Behaviour template_;

  std::unique_ptr<ClipBehaviour> MakeBehaviour() const override { return std::make_unique<Behaviour>(template_); }
};

// A clip as its mixer sees it.
struct MixerInput {
  const TimelineClip* clip = nullptr;
  std::shared_ptr<ClipBehaviour> behaviour;
  float weight = 0;
  bool playing = false;

  // Null for a clip of another kind, which a mixer passes over.
  template <class Behaviour>
  Behaviour* As() const {
    return dynamic_cast<Behaviour*>(behaviour.get());
  }
};

// What one player runs for one track, from one build of its graph to the next. `bound` is null when the track's object
// is missing.
class TrackMixer {
 public:
  std::vector<MixerInput> inputs;  // one for each clip, in the track's order

  virtual ~TrackMixer() = default;
  // When the graph has been built. It may set the player's time.
  virtual void OnCreate(TimelinePlayer& player, GameObject* bound) {}
  // Before the graph's first evaluation.
  virtual void OnGraphStart(TimelinePlayer& player) {}
  // In every evaluated frame, after the markers have been sent and the weights set.
  virtual void Evaluate(TimelinePlayer& player, GameObject* bound) {}
  virtual void OnPause(TimelinePlayer& player) {}
  // When the player stops or rebuilds its graph: the first only if the graph has started, and then the second.
  virtual void OnGraphStop(TimelinePlayer& player) {}
  virtual void OnDestroy(TimelinePlayer& player) {}
};

// A mixer that makes play jump. It is evaluated before the others, and exactly at each of its turns however long the
// frame is, so that every marker before the turn is sent and nothing behind it is seen or heard.
class SteeringMixer : public TrackMixer {
 public:
  virtual std::optional<double> NextTurn(const TimelinePlayer& player) const = 0;
};

// Markers and clips. Kinds of track that do more than run their clips' behaviours derive from it and make a mixer.
class TimelineTrack {
 public:
  std::string name;
  std::string binding;  // the bound object's path from the player's; empty for the player's own
  bool muted = false;   // counts when a graph is built
  std::vector<std::shared_ptr<TimelineMarker>> markers;
  std::vector<std::shared_ptr<TimelineClip>> clips;

  virtual ~TimelineTrack() = default;
  double End() const;
  virtual std::unique_ptr<TrackMixer> MakeMixer() const { return std::make_unique<TrackMixer>(); }
};

// A performance: tracks side by side.
class Timeline : public Asset {
 public:
  double duration = 0;  // 0: up to the end of its longest track
  std::vector<std::shared_ptr<TimelineTrack>> tracks;

  static std::shared_ptr<Timeline> Decode(std::string_view bytes);

  double Duration() const;
};
