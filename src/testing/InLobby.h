#pragma once

#include "models/lobby/ZQ_LbPlayerNode.h"
#include "testing/ServerTest.h"
#include "testing/UiTest.h"

class ZQ_LbMainMediator;

// A fresh account that is logged in to the local server, and a client as the login leaves it. Set up the account or the
// global state, then call `EnterLobby`.
class BeforeLobby : public UiTest {
 protected:
  BeforeLobby();

  // Loads the lobby's scene, and returns when it takes input. Throws when it doesn't get that far.
  void EnterLobby();
  // Until no request waits for its reply. Throws when one is never answered.
  static void AwaitReplies();
  static bool LobbyTakesInput();

  static ZQ_LbMainMediator& Mediator();
  static ZQ_LbPlayerNode& Player();
  static void UnlockScreen();
  // Empty while no alert is up.
  static std::string AlertText();
  // Presses one of the alert's buttons once it has faded in, and waits for it to close.
  static void AnswerAlert(std::string_view button = "alert_confirm_btn");

  // A reply as if the web server had sent it: to the lobby's command, then to its mediator.
  static void Receive(int type, const Bytes& reply);

  TestServer server;
  TestServer::User user;
};

// The lobby as a player finds it.
class InLobby : public BeforeLobby {
 protected:
  void SetUp() override { EnterLobby(); }
};
