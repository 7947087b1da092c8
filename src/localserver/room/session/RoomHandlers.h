#pragma once

#include "localserver/Handlers.h"
#include "localserver/LocalServer.h"

struct MyselfExtraRes;
struct PlayerExtraInfoNoticeDef;

// What the themes of the rooms are written with. A message of a type without a handler is ignored.
namespace localserver {

class Catch;

// The main socket, once the player is authenticated.
using RoomHandlers = Handlers<Player, void, struct MainSocket>;

// The fish socket, once user, token and table of its login are checked; so `player.table` is set. The login itself is
// the first message that is handed on.
using FishHandlers = Handlers<Player, void, struct FishSocket>;

// The fish socket's union message (252), by the sub-type in its second byte. The record begins at the first.
using UnionHandlers = Handlers<Player, void, struct UnionMessage>;

// The room-list socket, which tells anyone how full the tables are.
struct Onlooker {
  Room& room;
  Link& link;
};
using RoomListHandlers = Handlers<Onlooker, void>;

// A shot that has been paid for.
struct Shot {
  int bet = 0;
  int level = 1;  // it costs, and is worth, so many bets
};

// A fish that has died, and what it is worth in all: `points` times `bet`.
struct Kill {
  int fishType = 0;
  int points = 0;
  int bet = 0;
  int mainId = 0;
};

// The events of a visit that a feature wants to hear of, in a constant of its file:
//   const RoomHooks kHooks({.fishKilled = CountForMission});
// Features hear of an event in no promised order.
class RoomHooks {
 public:
  template <class... Details>
  using Hook = void (*)(Player&, Details...);
  struct Row {
    Hook<> authenticated = nullptr;  // after the result, and before the account data
    Hook<> seated = nullptr;         // after the result and the roster
    // Set the fields of a feature in what the table is told of a seat, and in what only its player is.
    Hook<PlayerExtraInfoNoticeDef&> describingSeat = nullptr;
    Hook<MyselfExtraRes&> describingOwnSeat = nullptr;
    Hook<> joinedGame = nullptr;             // its fish socket has been told of the sea and the seats
    Hook<> dayBegins = nullptr;              // tell it again what counts by the day
    Hook<const Shot&> shotFired = nullptr;   // after the table has been told
    Hook<Catch&> closingCatch = nullptr;     // before it is paid and sent: add match points, tax or extra gold to it
    Hook<const Catch&> catchPaid = nullptr;  // that of a blast, too
    Hook<const Kill&> fishKilled = nullptr;  // after the table has been told
    Hook<> leavingTable = nullptr;           // while it still has its seat, however it leaves
  };

  explicit RoomHooks(Row row);

  template <class... Details>
  static void Raise(Hook<Details...> Row::*event, Player& player, std::type_identity_t<Details>... details) {
    for (const Row& row : All()) {
      if (row.*event) Guarded("a hook of the local server", [&] { (row.*event)(player, details...); });
    }
  }

 private:
  static std::vector<Row>& All();
};

}  // namespace localserver
