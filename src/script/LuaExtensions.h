#pragma once

#include <string>
#include <type_traits>

#include "engine/lua/LuaTable.h"

// Calls a script's function by the names of its module and itself. Without a module name, the function is a global.
// Nothing is found, and nothing logged, while there is no Lua environment.
class LuaExtensions {
 public:
  // Asks the script only once, found or not, and logs each miss.
  static LuaFunction GetLuaMethod(const std::string& className, const std::string& methodName);
  // Asks the script anew, and takes a miss silently. Only a missing module is remembered.
  static LuaFunction FindLuaMethod(const std::string& className, const std::string& methodName);

  static Value InvokeMethod(const std::string& className, const std::string& methodName, const Value::List& param);

  // `InvokeLua<int>("Shop", "Price", id)`; a missing function or result gives the default of `Result`.
  template <class Result = void, class... Args>
  static Result InvokeLua(const std::string& className, const std::string& methodName, const Args&... arguments) {
    const Value result = GetLuaMethod(className, methodName)(arguments...);
    if constexpr (!std::is_void_v<Result>) return result.IsNothing() ? Result() : result.As<Result>();
  }

  static void ClearCaches();
};
