#pragma once

#include "engine/lua/LuaTable.h"
#include "events/EventManager.h"

// The bus that hands every event, after its native listeners, to the scripts' `EventSystem.DispatchLua`. A failure of
// that function reaches whoever dispatched.
class WYVEventManager : public Kelvaro::Events::EventManager {
 public:
  // Looked up until it is found, and again once its environment is gone.
  LuaFunction luaDispatcher();

  void DispatchToLua(const std::string& eventType, const Value& param1 = {}, const Value& param2 = {},
                     const Value& param3 = {});
  void DispatchWithoutLua(const std::string& eventType, const Value& param1, const Value& param2 = {},
                          const Value& param3 = {});
  void DispatchNative(const std::string& eventType, const Value& param1) { DispatchWithoutLua(eventType, param1); }

 private:
  void Raise(const std::string& eventType, std::span<const Value> values) override;
  void RaiseInLua(const std::string& eventType, std::span<const Value> values);

  LuaFunction _luaDispatcher;
};
