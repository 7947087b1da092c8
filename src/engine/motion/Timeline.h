#pragma once

#include <memory>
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

// What one player runs for one track, from one build of its graph to the next.
class TrackMixer {
 public:
  virtual ~TrackMixer() = default;
  // In every evaluated frame, before the markers are sent.
  virtual void Evaluate(TimelinePlayer& player, GameObject* bound) = 0;
};

// A track of markers. Kinds of track that do more derive from it and make a mixer.
class TimelineTrack {
 public:
  std::string name;
  std::string binding;  // the bound object's path from the player's; empty for the player's own
  bool muted = false;
  std::vector<std::shared_ptr<TimelineMarker>> markers;

  virtual ~TimelineTrack() = default;
  virtual double End() const;
  virtual std::unique_ptr<TrackMixer> MakeMixer() const { return nullptr; }
};

// A performance: tracks side by side.
class Timeline : public Asset {
 public:
  double duration = 0;  // 0: up to the end of its longest track
  std::vector<std::shared_ptr<TimelineTrack>> tracks;

  static std::shared_ptr<Timeline> Decode(std::string_view bytes);

  double Duration() const;
};
