#pragma once

#include <memory>
#include <string>

#include "engine/motion/clips/Timeline.h"

class Clip;

// The two kinds of track that give a timeline its picture. What they show depends only on the time, so it is right
// after any jump, and when the graph goes they leave their object as they found it.

// Plays a clip on its track's object, and holds the last frame afterwards.
class MotionClip : public TimelineClip {
 public:
  std::shared_ptr<Clip> clip;
  std::string clipName;  // without a clip: one of the object's `ClipPlayer`
  float speed = 1;
};

// Where its clips overlap, the later in the list has the last word as far as its weight goes.
class MotionTrack : public TimelineTrack {
 public:
  bool keepsPose = false;  // when the graph goes

  std::unique_ptr<TrackMixer> MakeMixer() const override;
};

// Its object is active only within its clips, and starts afresh whenever play enters one or jumps back.
class SwitchTrack : public TimelineTrack {
 public:
  bool restarts = true;  // false for a thing that stays through a section that repeats

  std::unique_ptr<TrackMixer> MakeMixer() const override;
};
