#pragma once

#include <memory>
#include <string>
#include <typeinfo>

#include "events/IGameEvent.h"
#include "events/LooseCallback.h"

class WYVEventManager;
struct ClassInfo;

// The game's events, named after the type of their payload and mirrored to the scripts:
//   EventUtils::AddListener<EventTypes::CreateFishEvent>({this, &Banner::OnCreateFish});
//   EventUtils::Dispatch(EventTypes::CreateFishEvent{.FishID = 7});
class EventUtils {
 public:
  static std::shared_ptr<WYVEventManager> _evtMgr;

  // Runs when the program is loaded. Another call starts afresh, without any listeners.
  static void InitOnLoad();
  static bool IsInited() { return _evtMgr != nullptr; }

  template <class T>
  static void AddListener(Callback<void(const T&)> onEvent) {
    Subscribe(typeid(T), std::move(onEvent));
  }
  template <class T>
  static void RemoveListener(Callback<void(const T&)> onEvent) {
    Unsubscribe(typeid(T), std::move(onEvent));
  }

  // `data` is a payload, or a `shared_ptr` to one, which then counts as its run-time class.
  static void Dispatch(const Value& data);
  static void DispatchOnlyNative(const Value& data);
  static void DispatchOnlyLua(const Value& data);

  // Tells the scripts how many native listeners the event has.
  static void CallLuaEventNumber(const std::string& eventType);

  // The payload of that name in `EventTypes`, else the `IGameEvent` class of that name; null when there is neither.
  static const ClassInfo* GetEventTypeByName(const std::string& name);

 private:
  static void Subscribe(const std::type_info& payload, LooseCallback onEvent);
  static void Unsubscribe(const std::type_info& payload, const LooseCallback& onEvent);
};
