/*
 * Offers adding, removing, counting and dispatching by event name, with up to three values for
 * each dispatch. All the `Dispatch` overloads end in `Raise`, which a subclass can override to
 * step in.
 */
#pragma once

#include <memory>
#include <string>
#include <unordered_map>

#include "events/EventListenerData.h"

namespace Kelvaro::Events {

// The event bus by name. The empty name is ignored everywhere.
class EventManager {
 public:
  virtual ~EventManager() = default;

  // A second addition of the same callback to a name has no effect, even with another tag, as tags
  // don't count in the comparison.
  void AddListener(const std::string& eventType, LooseCallback callback, const ListenerTag& tag = {});
  void AddListener(const std::string& eventType, const ScriptListener& callback, const ListenerTag& tag = {});
  void RemoveListener(const std::string& eventType, const LooseCallback& callback);
  void RemoveListener(const std::string& eventType, const ScriptListener& callback);
  void RemoveListenerByTag(const std::string& eventType, const ListenerTag& tag);
  void RemoveListenerByTag(const ListenerTag& tag);
  int GetListenerCount(const std::string& eventType);

  void Dispatch(const std::string& eventType);
  void Dispatch(const std::string& eventType, const Value& param1);
  void Dispatch(const std::string& eventType, const Value& param1, const Value& param2);
  void Dispatch(const std::string& eventType, const Value& param1, const Value& param2, const Value& param3);

 protected:
  // An override also gets the empty name, which is only turned away in `_GetEvent`.
  virtual void Raise(const std::string& eventType, std::span<const Value> values);

 private:
  // The name's record, made when it is missing.
  EventListenerData* _GetEvent(const std::string& eventType);

  // An entry lasts until `RemoveListener` finds it without listeners outside a dispatch.
  std::unordered_map<std::string, std::shared_ptr<EventListenerData>> _eventDict;
};

}  // namespace Kelvaro::Events
