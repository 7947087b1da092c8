/*
 * Turns the C++ type of a payload into the text under which the bus keeps its listeners.
 * Subscribing, unsubscribing and dispatching all take that text from EventName, which is why they
 * meet. After each change of listeners the scripts are told the new count.
 */
#include "events/EventUtils.h"

#include <stdexcept>
#include <typeindex>

#include "engine/core/Log.h"
#include "engine/reflect/ClassInfo.h"
#include "events/WYVEventManager.h"
#include "script/LuaExtensions.h"
#include "script/LuaManager.h"

namespace {

// An empty entry means that the name hasn't been worked out yet. The reference stays good, as an
// unordered_map doesn't move its elements when it grows.
const std::string& EventName(const std::type_info& payload) {
  static std::unordered_map<std::type_index, std::string> names;
  std::string& name = names[payload];
  if (name.empty()) name = ShortNameOf(payload);
  return name;
}

const std::string& EventName(const Value& data) {
  if (!data.GetBox()) throw std::invalid_argument("an event needs a payload");
  return EventName(*data.GetBox()->type);
}

}  // namespace

// Made during static initialisation, so there is a bus even before InitOnLoad is called.
std::shared_ptr<WYVEventManager> EventUtils::_evtMgr = std::make_shared<WYVEventManager>();

void EventUtils::InitOnLoad() { _evtMgr = std::make_shared<WYVEventManager>(); }

// Each holds on to the bus, which a listener may replace.
void EventUtils::Dispatch(const Value& data) {
  // The name is worked out only when there is a bus; without one even a value that has no payload
  // passes silently.
  if (const auto bus = _evtMgr) bus->Dispatch(EventName(data), data);
}

void EventUtils::DispatchOnlyNative(const Value& data) {
  if (const auto bus = _evtMgr) bus->DispatchNative(EventName(data), data);
}

void EventUtils::DispatchOnlyLua(const Value& data) {
  if (const auto bus = _evtMgr) bus->DispatchToLua(EventName(data), data);
}

void EventUtils::CallLuaEventNumber(const std::string& eventType) {
  if (eventType.empty() || !_evtMgr || !LuaManager::HasEnv()) return;
  try {
    // Sends the total, not the difference, so a repeated call does no harm.
    LuaExtensions::InvokeLua("EventSystem", "NativeEventCountChange", eventType, _evtMgr->GetListenerCount(eventType));
  } catch (const std::exception& failure) {
    // Logged and not passed on, because the listener has already been added or removed by now.
    Log::Error("AddListenerToLua异常：{}", failure.what());
  }
}

const ClassInfo* EventUtils::GetEventTypeByName(const std::string& name) {
  if (const ClassInfo* nested = ClassInfo::Find("EventTypes::" + name)) return nested;
  const ClassInfo* other = ClassInfo::Find(name);
  // Outside EventTypes a class must derive from IGameEvent: "TimeLineFishEvent" is accepted,
  // "IGameEvent" itself is not.
  return other && *other->id != typeid(IGameEvent) && other->IsA(typeid(IGameEvent)) ? other : nullptr;
}

void EventUtils::Subscribe(const std::type_info& payload, LooseCallback onEvent) {
  if (!_evtMgr) return;
  _evtMgr->AddListener(EventName(payload), std::move(onEvent));
  // Comes after the change, so that the count includes it.
  CallLuaEventNumber(EventName(payload));
}

void EventUtils::Unsubscribe(const std::type_info& payload, const LooseCallback& onEvent) {
  if (!_evtMgr) return;
  _evtMgr->RemoveListener(EventName(payload), onEvent);
  CallLuaEventNumber(EventName(payload));
}
