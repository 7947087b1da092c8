#include "events/WYVEventManager.h"

#include "engine/core/Log.h"

void WYVEventManager::DispatchToLua(const std::string& eventType, const Value& param1, const Value& param2,
                                    const Value& param3) {
  const std::array values{param1, param2, param3};
  std::span<const Value> given = values;
  while (!given.empty() && given.back().IsNothing()) given = given.first(given.size() - 1);
  RaiseInLua(eventType, given);
}

void WYVEventManager::DispatchWithoutLua(const std::string& eventType, const Value& param1, const Value& param2,
                                         const Value& param3) {
  EventManager::Raise(eventType, std::array{param1, param2, param3});
}

void WYVEventManager::Raise(const std::string& eventType, std::span<const Value> values) {
  EventManager::Raise(eventType, values);
  RaiseInLua(eventType, values);
}

void WYVEventManager::RaiseInLua(const std::string& eventType, std::span<const Value> values) {
  if (eventType.empty()) return;
  PENDING(LuaExtensions, "calls EventSystem.DispatchLua(eventType, values...), kept in _luaDispatcher once found");
}
