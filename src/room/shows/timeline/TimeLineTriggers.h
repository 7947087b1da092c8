#pragma once

#include <map>
#include <memory>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/motion/clips/Timeline.h"
#include "engine/scene/Component.h"

// The simpler way to steer a timeline, which only scripts use: clips go by their place on the track, jumps have no
// conditions, and events carry nothing.

enum class TimeLineEventType { ClipStart, Explosion, Abnormal, ClipEvent1, ClipEvent2, ClipEnd, Finish };

// Stands on the object that the three kinds of track below are bound to.
class TimeLineTriggers : public Component {
 public:
  std::vector<bool> triggers;
  std::vector<int> ExecuteOrder;  // places on the jump track; the first names the clip that the timeline begins with

  void AddEvent(TimeLineEventType type, Action handler) { eventDic[type].Add(std::move(handler)); }
  void ExecuteEvent(TimeLineEventType type);
  void SetExecuteOrder(std::vector<int> order) { ExecuteOrder = std::move(order); }
  void SetTriggers(std::vector<bool> flags) { triggers = std::move(flags); }
  // Lowers the flags and forgets the handlers.
  void ResetAll();
  bool IsTrigger(int index) const { return index >= 0 && index < std::ssize(triggers) && triggers[index]; }

 private:
  std::map<TimeLineEventType, Event<>> eventDic;
};

class JumpClipBehaviour : public ClipBehaviour {};
class JumpClipAssets : public TemplateClip<JumpClipBehaviour> {};

// Whenever play leaves a clip it goes to the next of the order, and once that is used up, to the last of the track.
class JumpTrackBehaviour : public SteeringMixer {
 public:
  std::map<int, double> markTime;  // where each clip starts
  int crtIndex = 0;                // in the order
  bool isFinished = false;
  bool isMoveToFirst = false;
  int jumpToIndex = 0;

  void OnCreate(TimelinePlayer& player, GameObject* bound) override;
  void Evaluate(TimelinePlayer& player, GameObject* bound) override;
  std::optional<double> NextTurn(const TimelinePlayer& player) const override;

 private:
  bool HasLeftAClip() const;
  void MoveToNext(const TimeLineTriggers& triggers);

  std::map<int, float> lastFrameIndexWeightDic;
};

class JumpTrackOneAssets : public TimelineTrack {
 public:
  std::unique_ptr<TrackMixer> MakeMixer() const override { return std::make_unique<JumpTrackBehaviour>(); }
};

// Calls the handlers of its type each time that play enters its clip.
class EventBehaviour : public ClipBehaviour {
 public:
  TimeLineEventType eventType = TimeLineEventType::ClipStart;
  bool canExecute = true;
};

class EventClipAssets : public TimelineClip {
 public:
  TimeLineEventType EventType = TimeLineEventType::ClipStart;

  std::unique_ptr<ClipBehaviour> MakeBehaviour() const override;
};

class EventTrackOneAssets : public TimelineTrack {
 public:
  std::unique_ptr<TrackMixer> MakeMixer() const override;
};

class TimeLinrEventPlayableBehaviour : public ClipBehaviour {
 public:
  Ref<GameObject> goEventHelper;
  Ref<TimeLineTriggers> timeLineTriggers;
  std::vector<bool> triggers;
  bool bSetValue = false;

  void OnPlay(TimelinePlayer& player) override;
  void OnFrame(TimelinePlayer& player, GameObject* bound) override;
  void OnPause(TimelinePlayer& player) override { bSetValue = false; }

 private:
  void Apply();
};

// A clip for any track, which gives its flags to the `TimeLineTriggers` beside the player.
class TimeLineEventPlayableAsset : public TimelineClip {
 public:
  std::vector<bool> bTriggers;

  std::unique_ptr<ClipBehaviour> MakeBehaviour() const override;
};
