#pragma once

#include <optional>

#include "app/ModuleManager.h"
#include "app/MonoSingleton.h"
#include "events/EventTypes.h"
#include "login/nodes/StateMachine.h"

// Carries the client from the start-up to the lobby: it runs the nodes of the login one after the other, and goes when
// the lobby is entered.
class LoginManager : public MonoSingleton<LoginManager> {
 public:
  // Only the first call acts.
  void Run();
  void EnterLobby();
  void LoadLuaScriptModule();

  void Awake() override;
  // The teardown, which leaves the loading screen to the next scene.
  void Clean();

 private:
  void Update() override;
  void FinishScriptDownload(const ModuleEventDefine::OnModuleDownloadOver& over);

  bool _isRun = false;
  LoginStateContext _loginStateContext;
  std::optional<StateMachine> _stateMachine;
  Ref<ZQ_LoadingRoot> _loadingRoot;
  Callback<void(const ModuleEventDefine::OnModuleDownloadOver&)> _onDownloadOver;
};
