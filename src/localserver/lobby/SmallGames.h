#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace localserver {

class LocalServer;

// A game that the lobby offers beside the fishing rooms. A constant of the game's own file puts it into the login's
// `gameIds` and into the lobby's lists of games, names and servers:
//   const SmallGame kGame({.id = 301, .package = "DZPK", .name = Name, .rooms = Rooms});
class SmallGame {
 public:
  struct Room {
    int serverId = 0;  // which no other room has; the fishing rooms count from 1
    int kind = 1;      // the client's `iRoomId`
    int port = 0;
    int players = 0;
    int leastGold = 0;  // the price of entry. The game's own is that of its cheapest room.
  };

  struct Row {
    int id = 0;
    std::string package;                                 // the name of its scene, by which the client finds it
    std::string (*name)(LocalServer& server) = nullptr;  // as players read it; it may change
    // The client opens no game without a room, so one that needs no server lists one without a port.
    std::vector<Room> (*rooms)(LocalServer& server) = nullptr;
  };

  explicit SmallGame(Row row);
};

}  // namespace localserver
