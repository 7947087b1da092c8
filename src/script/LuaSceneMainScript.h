#pragma once

#include "app/SceneMainScript.h"

// A scene's life in which a script module hears of every stage, after the native handler.
class ScriptedSceneLife : public SceneLife {
 public:
  std::string m_luaScriptName;  // empty for none
  LuaFunction LuaOnNetReady;
  LuaFunction LuaOnAssetLoadStart;
  LuaFunction LuaOnAssetLoadProcess;
  LuaFunction LuaOnAssetLoadFinish;
  LuaFunction LuaOnModuleDownloadBegin;
  LuaFunction LuaOnModuleDownloadOver;
  LuaFunction LuaOnModuleDownloadProgress;

  void BindingLuaFunc() override;
  void UnbindingLua() override;

  // Binds the module.
  void Init() override;
  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                int64_t currentDownloadBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;
  void OnAssetLoadStart() override;
  void OnAssetLoadProcess(float percent) override;
  void OnAssetLoadFinish() override;
  void OnNetReady() override;

 private:
  void CacheStageFunctions();
};

// The base of the lobby's and the rooms' main scripts. `T` is the deriving class.
template <class T>
class LuaSceneMainScript : public MainScriptOf<T, ScriptedSceneLife> {};
