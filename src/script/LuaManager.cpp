/*
 * Owns the Lua environment and feeds it modules from text assets. InitLuaEnv replaces an earlier
 * environment, installs the loader and requires "Language" before anything else; a require then
 * reaches LuaLoaderFunc, which turns the module's name into an asset key. GetLuaTable lets errors
 * through, while TryGetLuaTable answers them with an empty table.
 */
#include "script/LuaManager.h"

#include "assets/AssetsUtil.h"
#include "script/LuaExtensions.h"

namespace {

std::string AssetKeyOf(const std::string& module) {
  constexpr char kEnding[] = "_bytes";
  if (module.ends_with(kEnding)) return module;
  // Folder and last extension are cut: "ui/Shop.lua" becomes "Shop_bytes". Without a slash, npos +
  // 1 wraps to 0 and the whole name stays.
  const std::string file = module.substr(module.rfind('/') + 1);
  return file.substr(0, file.rfind('.')) + kEnding;
}

}  // namespace

std::optional<std::string> LuaManager::LuaLoaderFunc(const std::string& filepath) {
  if (const auto script = AssetsUtil::GetAsset<TextAsset>(AssetKeyOf(filepath))) return script->text;
  Log::Error("MyLuaLoader Error:{}", filepath);
  return std::nullopt;
}

void LuaManager::InitLuaEnv() {
  DisposeLuaEnv();
  _luaEnv = std::make_unique<LuaState>();
  _luaEnv->AddLoader(&LuaLoaderFunc);
  try {
    GetLuaTable("Language");
  } catch (...) {
    DisposeLuaEnv();  // so that the next attempt begins anew
    throw;
  }
  _convertArrFunc = LuaEnv()->Globals().GetFunction("_convertNativeArrayToTable");
}

void LuaManager::DisposeLuaEnv() {
  if (!_luaEnv) return;
  // This function and the caches belong to the environment, so they are let go before it is
  // destroyed.
  _convertArrFunc = {};
  LuaExtensions::ClearCaches();
  _luaEnv.reset();
}

LuaTable LuaManager::GetLuaTable(const std::string& fileName) const {
  // Cuts from the first ".lua" on, so "Shop.lua" and "Shop" ask for the same module.
  return LuaTable::From(LuaEnv()->Require(fileName.substr(0, fileName.find(".lua"))));
}

LuaTable LuaManager::TryGetLuaTable(const std::string& fileName) const {
  LuaTable table;
  Guarded("LuaManager.GetLuaTable", [&] { table = GetLuaTable(fileName); });
  return table;
}

LuaTable LuaManager::NewLuaTable(const std::string& className) const {
  try {
    // The class name is passed as an argument, not pasted into the source, so no character in it
    // can break the chunk.
    return LuaTable::From(LuaEnv()->Compile("return new(...)")(className));
  } catch (const std::exception& failure) {
    Log::Error("{}", failure.what());
    return {};
  }
}

void LuaManager::Update() {
  if (_luaEnv) _luaEnv->Tick();
}
