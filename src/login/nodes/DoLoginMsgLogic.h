#pragma once

#include "engine/scene/Routine.h"
#include "login/nodes/StateMachine.h"
#include "net/IGameLogic.h"

class GameObject;

// Opens the channel to the web server, whose replies go to the `ZQ_LoginCommand`.
class DoLoginMsgLogic : public LoginNode {
 public:
  void OnEnter(LoginStateContext& context) override;

 private:
  CommandList m_mainCommandList;
  Ref<GameObject> _loginMsgLogic;
};

// Loads the configuration and the scripts, and puts up the login screen. It stays current while the player logs in.
class DisplayLoginPanel : public LoginNode {
 public:
  void OnEnter(LoginStateContext& context) override;

 private:
  Routine ShowLoginScreen();

  LoginStateContext* _loginStateContext = nullptr;
};
