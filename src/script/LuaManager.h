#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app/MonoSingleton.h"
#include "engine/lua/LuaState.h"

// Owns the game's Lua environment, whose modules come from the content packages.
class LuaManager : public MonoSingleton<LuaManager> {
 public:
  // Makes no manager.
  static bool HasEnv() { return CheckInstance() && GetInstance().LuaEnv(); }
  // "A/B/Name.lua" is the asset "Name_bytes".
  static std::optional<std::string> LuaLoaderFunc(const std::string& filepath);

  void InitLuaEnv();
  void DisposeLuaEnv();
  Ref<LuaState> LuaEnv() const { return _luaEnv.get(); }

  // The module's shared table; empty when it returns none. Throws when it is missing or fails.
  LuaTable GetLuaTable(const std::string& fileName) const;
  // The same, but a failure is logged and gives an empty table.
  LuaTable TryGetLuaTable(const std::string& fileName) const;
  // A new object of a script class. A failure is logged and gives an empty table.
  LuaTable NewLuaTable(const std::string& className) const;

  // Empty when the scripts have no converter.
  template <class T>
  LuaTable ConvertNativeArrToTable(const std::vector<T>& array) const {
    return LuaTable::From(_convertArrFunc(array));
  }

  void OnDestroy() override { DisposeLuaEnv(); }

 private:
  void Update() override;

  std::unique_ptr<LuaState> _luaEnv;
  LuaFunction _convertArrFunc;
};
