/*
 * Sends an event to native listeners, to the scripts, or to both, and all script calls end in
 * RaiseInLua. The native side goes first, so an exception that leaves it keeps the event from the
 * scripts.
 */
#include "events/WYVEventManager.h"

#include "script/LuaExtensions.h"

LuaFunction WYVEventManager::luaDispatcher() {
  // A failed search leaves the field empty, so the next event tries again.
  if (!_luaDispatcher) _luaDispatcher = LuaExtensions::FindLuaMethod("EventSystem", "DispatchLua");
  return _luaDispatcher;
}

void WYVEventManager::DispatchToLua(const std::string& eventType, const Value& param1, const Value& param2,
                                    const Value& param3) {
  const std::array values{param1, param2, param3};
  // Only nothings at the end are cut: (nothing, 5, nothing) still sends two values, which keeps 5
  // in second place.
  std::span<const Value> given = values;
  while (!given.empty() && given.back().IsNothing()) given = given.first(given.size() - 1);
  RaiseInLua(eventType, given);
}

void WYVEventManager::DispatchWithoutLua(const std::string& eventType, const Value& param1, const Value& param2,
                                         const Value& param3) {
  // Naming the base class avoids the override below, which would call the scripts too.
  EventManager::Raise(eventType, std::array{param1, param2, param3});
}

void WYVEventManager::Raise(const std::string& eventType, std::span<const Value> values) {
  EventManager::Raise(eventType, values);
  RaiseInLua(eventType, values);
}

void WYVEventManager::RaiseInLua(const std::string& eventType, std::span<const Value> values) {
  if (eventType.empty()) return;
  const LuaFunction dispatcher = luaDispatcher();
  if (!dispatcher) return;
  // The function gets the event's name first, then the values.
  Value::List arguments{eventType};
  arguments.insert(arguments.end(), values.begin(), values.end());
  dispatcher.Call(arguments);
}
