#pragma once

#include "app/SceneMainScript.h"

// What the main scripts of Dou Dizhu, Hold'em and the gem game have in common: the two sockets, the sound, and the
// tear-down of both.
class CardGameLife : public SceneLife {
 public:
  void Update() override;
  void OnDestroy() override;

 protected:
  // As the game's own way out does, once there is one.
  virtual void AskToLeave() {}

  // After `GDUtil::init`. Points the scene's parameters at the server that the lobby has chosen or, without a lobby, at
  // the one of the settings as `testUserId`; and describes the main and the bulletin socket with their commands.
  void SetUpSockets(int testUserId, std::shared_ptr<IGameLogicMediator> mediator);
};

// `T` is the deriving class.
template <class T>
class CardGameMain : public MainScriptOf<T, CardGameLife> {};
