/*
 * Finds Lua functions by module and name and keeps two caches shared by the whole process: one of
 * functions, which GetLuaMethod fills, and one of module tables, which both lookups use. The
 * entries belong to the current Lua environment, so ClearCaches has to run when that is disposed
 * of.
 */
#include "script/LuaExtensions.h"

#include "engine/core/Strings.h"
#include "script/LuaManager.h"

namespace {

std::map<std::pair<std::string, std::string>, LuaFunction> functions;
std::map<std::string, LuaTable> modules;

LuaTable TableOf(const std::string& className) {
  if (!LuaManager::HasEnv()) return {};
  if (className.empty()) return LuaManager::GetInstance().LuaEnv()->Globals();
  if (const auto known = modules.find(className); known != modules.end()) return known->second;
  const LuaTable table = LuaManager::GetInstance().GetLuaTable(className);
  // A module that gives no table isn't stored and is asked for again next time.
  if (table) modules.emplace(className, table);
  return table;
}

}  // namespace

LuaFunction LuaExtensions::GetLuaMethod(const std::string& className, const std::string& methodName) {
  auto known = functions.find({className, methodName});
  if (known == functions.end()) {
    const LuaTable table = TableOf(className);
    // Left before anything is stored, so the function can still be found once its table exists.
    if (!table) return {};
    known = functions.emplace(std::pair(className, methodName), table.GetFunction(methodName)).first;
  }
  const LuaFunction function = known->second;
  // Also reached by a remembered miss. The dot appears only with a module: "Shop.Price", but plain
  // "Price" for a global.
  if (!function) Log::Error("Lua method not found:{}{}{}", className, className.empty() ? "" : ".", methodName);
  return function;
}

LuaFunction LuaExtensions::FindLuaMethod(const std::string& className, const std::string& methodName) {
  try {
    return TableOf(className).GetFunction(methodName);
  } catch (const LuaError& failure) {
    // Only the absence of this very module is taken silently; if it exists but requires another
    // that doesn't, the message names the other one and the error goes on.
    if (!str::Contains(failure.what(), "module '" + className + "' not found")) throw;
    modules.emplace(className, LuaTable());  // so that the loader complains only once
    return {};
  }
}

Value LuaExtensions::InvokeMethod(const std::string& className, const std::string& methodName,
                                  const Value::List& param) {
  return GetLuaMethod(className, methodName).Call(param);
}

void LuaExtensions::ClearCaches() {
  functions.clear();
  modules.clear();
}
