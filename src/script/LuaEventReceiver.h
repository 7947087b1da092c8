#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/motion/clips/Timeline.h"
#include "script/LuaEvent.h"

// A marker that names an event of a `LuaEventReceiver`.
class LuaEventEmitter : public TimelineMarker {
 public:
  std::string eventName;
  bool retroactive = false;
  bool emitOnce = false;

  const std::string& EventName() const { return eventName; }
  bool Retroactive() const override { return retroactive; }
  bool EmitOnce() const override { return emitOnce; }
};

class LuaEventTrack : public TimelineTrack {};

// The two flags are for authors; they play no part in delivery.
struct EventNameStruct {
  std::string EventName;  // empty for an entry that has none yet
  bool BindReceiver = false;
  bool BindEmitter = false;
};

// Two lists in step.
struct EventKeyValue {
  std::vector<EventNameStruct> eventNameList;
  std::vector<std::shared_ptr<LuaEvent>> eventReactions;
};

// Lets a timeline call into the scripts of panels: runs the reaction that a marker names. Misuse of its table throws.
class LuaEventReceiver : public Component, public IMarkerReceiver {
 public:
  EventKeyValue mEventDic;

  void OnNotify(TimelinePlayer& origin, const TimelineMarker& marker) override;

  void AddReaction(const std::string& eventName, std::shared_ptr<LuaEvent> reaction, bool isBindReceiver,
                   bool isBindEmitter);
  // Gives the place of the last entry.
  int AddEmptyReaction(std::shared_ptr<LuaEvent> reaction, bool isBindReceiver, bool isBindEmitter);
  void Remove(const std::string& eventName);

  std::vector<std::string> GetRegisteredEvent() const;
  std::vector<std::string> GetBindReceiverEvent() const { return NamesWhere(&EventNameStruct::BindReceiver, true); }
  std::vector<std::string> GetUnBindReceiverEvent() const { return NamesWhere(&EventNameStruct::BindReceiver, false); }
  std::vector<std::string> GetBindEmitterEvent() const { return NamesWhere(&EventNameStruct::BindEmitter, true); }
  std::vector<std::string> GetUnBindEmitterEvent() const { return NamesWhere(&EventNameStruct::BindEmitter, false); }

  std::shared_ptr<LuaEvent> GetReactionAtIndex(int idx) const { return mEventDic.eventReactions.at(idx); }
  std::string GetSignalAssetAtIndex(int idx) const { return mEventDic.eventNameList.at(idx).EventName; }
  // An entry without a name takes even one that is in use, though that still throws.
  void ChangeEventNameAtIndex(int idx, const std::string& eventName);
  void ChangeReactionAtIndex(int idx, std::shared_ptr<LuaEvent> reaction);
  void RemoveAtIndex(int idx);

 private:
  // -1 when no entry has that name; none has the empty one.
  int IndexOf(const std::string& eventName) const;
  void Append(EventNameStruct name, std::shared_ptr<LuaEvent> reaction);
  std::vector<std::string> NamesWhere(bool EventNameStruct::*flag, bool value) const;
};
