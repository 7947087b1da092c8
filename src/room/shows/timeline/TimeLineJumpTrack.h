#pragma once

#include <string>

#include "engine/core/Object.h"
#include "engine/motion/clips/Timeline.h"

class TimeLineJumpHandler;
struct JumpClipData;

class TimeLineJumpBehaviour : public ClipBehaviour {
 public:
  std::string JumpName;

  void OnFrame(TimelinePlayer& player, GameObject* bound) override;

 private:
  Ref<TimeLineJumpHandler> _jumpHandler;
};

// A section of a performance.
class TimeLineJumpClip : public TemplateClip<TimeLineJumpBehaviour> {};

// Plays the sections in the order of the `TimeLineJumpHandler` beside the player, and raises `OnTimeLineJumpEvent` at
// each new entry.
class TimeLineJumpMixerBehaviour : public SteeringMixer {
 public:
  Ref<TimeLineJumpHandler> Handler;
  Ref<TimelinePlayer> Director;

  void OnCreate(TimelinePlayer& player, GameObject* bound) override;
  void Evaluate(TimelinePlayer& player, GameObject* bound) override;
  std::optional<double> NextTurn(const TimelinePlayer& player) const override;

 private:
  bool HasEntry() const;
  const JumpClipData* Section() const;
  void FirstJump();
  void EnterEntry();
  void JumpTo(double time, bool announce);
};

class TimeLineJumpTrack : public TimelineTrack {
 public:
  std::unique_ptr<TrackMixer> MakeMixer() const override;
};
