/*
 * Passes the stages of a scene's life, from downloads through asset loading to the network being
 * ready, to functions of a script module. Each stage override runs the native handler first and
 * then calls the cached function with the table and the stage's values. The cache is refilled
 * whenever the table is bound or unbound, so a new stage needs a lookup in `CacheStageFunctions`
 * as well as its override.
 */
#include "script/LuaSceneMainScript.h"

void ScriptedSceneLife::BindingLuaFunc() {
  SceneLife::BindingLuaFunc();
  CacheStageFunctions();
}

void ScriptedSceneLife::UnbindingLua() {
  SceneLife::UnbindingLua();
  // The lookup runs again after the base has unbound, so the functions of the old table aren't
  // kept.
  CacheStageFunctions();
}

void ScriptedSceneLife::CacheStageFunctions() {
  LuaOnNetReady = LuaTable().GetFunction("OnNetReady");
  LuaOnAssetLoadStart = LuaTable().GetFunction("OnAssetLoadStart");
  LuaOnAssetLoadProcess = LuaTable().GetFunction("OnAssetLoadProcess");
  LuaOnAssetLoadFinish = LuaTable().GetFunction("OnAssetLoadFinish");
  LuaOnModuleDownloadBegin = LuaTable().GetFunction("OnModuleDownloadBegin");
  LuaOnModuleDownloadOver = LuaTable().GetFunction("OnModuleDownloadOver");
  LuaOnModuleDownloadProgress = LuaTable().GetFunction("OnModuleDownloadProgress");
}

void ScriptedSceneLife::Init() {
  // The module is bound before the native `Init`, so its stage functions are already cached while
  // that runs. An empty name skips the binding, and the native part runs all the same.
  if (!m_luaScriptName.empty()) Guarded(m_luaScriptName, [&] { BindingLua(m_luaScriptName); });
  SceneLife::Init();
}

void ScriptedSceneLife::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  SceneLife::OnModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
  LuaOnModuleDownloadBegin(LuaTable(), totalDownloadCount, totalDownloadBytes);
}

void ScriptedSceneLife::OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes,
                                                 int64_t currentBytes) {
  SceneLife::OnModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
  LuaOnModuleDownloadProgress(LuaTable(), totalCount, currentCount, totalBytes, currentBytes);
}

void ScriptedSceneLife::OnModuleDownloadOver(bool isSucceed) {
  SceneLife::OnModuleDownloadOver(isSucceed);
  LuaOnModuleDownloadOver(LuaTable(), isSucceed);
}

void ScriptedSceneLife::OnAssetLoadStart() {
  SceneLife::OnAssetLoadStart();
  LuaOnAssetLoadStart(LuaTable());
}

void ScriptedSceneLife::OnAssetLoadProcess(float percent) {
  SceneLife::OnAssetLoadProcess(percent);
  LuaOnAssetLoadProcess(LuaTable(), percent);
}

void ScriptedSceneLife::OnAssetLoadFinish() {
  SceneLife::OnAssetLoadFinish();
  LuaOnAssetLoadFinish(LuaTable());
}

void ScriptedSceneLife::OnNetReady() {
  SceneLife::OnNetReady();
  LuaOnNetReady(LuaTable());
}
