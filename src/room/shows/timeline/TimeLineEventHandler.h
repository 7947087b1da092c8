#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/motion/clips/Timeline.h"
#include "engine/scene/Component.h"

class TimeLineEventHandler;

enum class ParameterType { LuaString, LuaFloat, LuaInt, LuaLong, LuaBoolean };

struct EventParameter {
  ParameterType parameterType = ParameterType::LuaString;  // for authors; every parameter is passed as a text
  std::string parameter;
};

// A marker that raises the game event of its name, made from its parameters. Those of a fish's timeline begin with the
// fish's type, main id and sub id.
class SendEvent : public TimelineMarker {
 public:
  std::string EventName;
  std::string EventTag;  // for authors
  std::vector<EventParameter> EventParameters;
  bool EmitOnce_ = false;
  bool EmitInEditor = false;
  bool canNotify = true;

  SendEvent() = default;
  explicit SendEvent(std::string eventName) : EventName(std::move(eventName)) {}

  bool EmitOnce() const override { return EmitOnce_; }
  void SetNotify(bool flag) { canNotify = flag; }
  // The event is made from this copy, so without one it gets no parameters.
  void CopyParameter() { _eventParameters = EventParameters; }
  // Raises the event. A failure is logged.
  void Condition(TimeLineEventHandler* handler, TimelinePlayer* origin) const;

 private:
  std::vector<EventParameter> _eventParameters;
};

class TimeEventTrack : public TimelineTrack {
 public:
  std::vector<std::string> TimeMarkContain;  // for authors
};

// Stands beside a timeline player and raises its `SendEvent`s. It works with copies of them, since a timeline is shared
// by all bosses of a type, and each must hear only its own.
class TimeLineEventHandler : public Component, public IMarkerReceiver {
 public:
  std::vector<std::vector<std::shared_ptr<SendEvent>>> EventList;  // a list for each event track

  // Collects the markers anew, as is needed when the player has been given another timeline.
  void FindTimeMachineTrack();
  void SetAllSentEvent(bool flag);
  // Reaches only the first marker of that name on each track.
  void SetSentEvent(const std::string& name, bool flag);
  // Writes who performs into the markers that have parameters.
  void Stamp(int fishType, int mainId, int subId);

  void Awake() override { FindTimeMachineTrack(); }
  void OnNotify(TimelinePlayer& origin, const TimelineMarker& marker) override;

 private:
  Ref<TimelinePlayer> _director;
  std::shared_ptr<Timeline> collected_;  // keeps the keys of the next map alive
  std::map<const TimelineMarker*, std::shared_ptr<SendEvent>> copies_;
};
