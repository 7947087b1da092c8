#pragma once

#include "data/global/RoomTypes.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"
#include "testing/InLobby.h"

// A fresh account that is logged in to the local server. Set up the account or the table, then call `EnterRoom`.
class BeforeRoom : public BeforeLobby {
 protected:
  // Loads the room's scene, by way of the lobby unless the player is there, and returns when the player is seated and
  // the loading screen has ended. Throws when it doesn't get that far.
  void EnterRoom(int roomType = ROOM_CHUJI);
  // Only starts the loading, and returns once the room's main script has woken.
  void BeginToEnterRoom(int roomType = ROOM_CHUJI);
  // As the exit dialog does; returns when the lobby takes input.
  void LeaveRoom();

  static ZQ_GameMain& Main() { return *ZQ_GameMain::GetInstance(); }
  static ZQ_GameContain& Driver() { return *ZQ_GameContain::Instance(); }
  static ZQ_GamePlayerNode& Me();
  static ZQ_GameTableItem& Table();
  static ZQ_GameGlobalParam& Params();
};

// Seated in the beginners' room, with the fish swimming.
class InRoom : public BeforeRoom {
 protected:
  void SetUp() override { EnterRoom(); }
};
