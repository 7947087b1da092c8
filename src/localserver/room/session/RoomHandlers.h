#pragma once

#include "localserver/Handlers.h"
#include "localserver/LocalServer.h"

// What the themes of the rooms are written with. A message of a type without a handler is ignored.
namespace localserver {

// The main socket, once the player is authenticated.
using RoomHandlers = Handlers<Player, void, struct MainSocket>;

// The fish socket, once user, token and table of its login are checked; so `player.table` is set. The login itself is
// the first message that is handed on.
using FishHandlers = Handlers<Player, void, struct FishSocket>;

// The room-list socket, which tells anyone how full the tables are.
struct Onlooker {
  Room& room;
  Link& link;
};
using RoomListHandlers = Handlers<Onlooker, void>;

// The steps of a visit that a theme wants to hear of, in a constant of its file:
//   const RoomHooks kHooks({.leavingTable = RefundShots});
// Themes hear of a step in no promised order.
class RoomHooks {
 public:
  using Hook = void (*)(Player&);
  struct Row {
    Hook authenticated = nullptr;  // after the result, and before the account data that makes the client sit down
    Hook seated = nullptr;         // after the result and the roster
    Hook leavingTable = nullptr;   // while it still has its seat, however it leaves
  };

  explicit RoomHooks(Row row);
  static void Raise(Hook Row::*step, Player& player);
};

}  // namespace localserver
