#pragma once

#include "data/global/RoomTypes.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "testing/InLobby.h"

class IFishEntity;
namespace localserver {
enum class Luck;
}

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

  // The player as the server has it, and a stand-in that sits down at its table and doesn't fire until `plays` is set.
  localserver::Player& MeOnServer();
  localserver::Player& SeatCompanion(const std::string& name);

  // The server sends it on the player's fish socket; returns when the commands and mediators have had it.
  template <class... Parts>
  void Receive(int type, const Parts&... parts) {
    MeOnServer().SendFish(type, parts...);
    RunFrames(2);
  }
  // The server brings that fish into view; returns when the client has made it. Throws when it never does.
  Ref<IFishEntity> Spawn(int fishType);
  // The server lets a net of that player, or of the own seat, kill it at the seat's bet; no shot is paid for. Returns
  // when the client has heard.
  void Kill(Ref<IFishEntity> fish, localserver::Luck luck = {});
  void Kill(Ref<IFishEntity> fish, localserver::Player& killer, localserver::Luck luck = {});

  // The ledger, the seat's model and its counters have the same gold (or energy) and gems, at the latest after so many
  // seconds. Every test of something that pays ends with it.
  void ExpectAgreement(double withinSeconds = 0);
  static void ExpectAgreement(const localserver::Player& player, double withinSeconds = 0);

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
