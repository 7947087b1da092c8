#pragma once

#include <array>
#include <map>
#include <string>

#include "engine/core/ListenerList.h"
#include "events/LooseCallback.h"

// An object that adds and removes all its listeners in one place.
class IEventListener {
 public:
  virtual ~IEventListener() = default;
  virtual void RegisterEvent() = 0;
  virtual void UnRegisterEvent() = 0;
};

// A small table of events by name, apart from the game's bus. All listeners of one name have the signature that it is
// triggered with, or the call throws; a script's function fits every event.
class EventHandler {
 public:
  using Table = std::map<std::string, ListenerList<LooseCallback>>;

  bool ContainsEvent(const std::string& eventType) const { return mEventDic.contains(eventType); }
  void CleanUp() { mEventDic.clear(); }

  void AddEventListener(const std::string& eventType, const LooseCallback& listener);
  void AddEventListener(const std::string& eventType, const ScriptListener& listener);
  void RemoveEventListener(const std::string& eventType, const LooseCallback& listener);
  void RemoveEventListener(const std::string& eventType, const ScriptListener& listener);

  // Calls those that listen at this moment. A listener's failure is logged, and it stays.
  void TriggerEvent(const std::string& eventType) { Trigger(eventType, typeid(void()), {}, {}); }
  template <class... Args>
  void TriggerEvent(const std::string& eventType, const Args&... params) {
    Trigger(eventType, typeid(void(Args...)), std::array{&typeid(Args)...}, std::array{Value(params)...});
  }

 protected:
  Table mEventDic;

 private:
  void Trigger(const std::string& eventType, const std::type_info& signature,
               std::span<const std::type_info* const> types, std::span<const Value> values);
};
