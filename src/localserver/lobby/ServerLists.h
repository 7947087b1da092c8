#pragma once

#include <vector>

#include "net/records/lobby/ServerRecords.h"

namespace localserver {

// Where rooms are, in the three lists that the client joins by their ids. Each reply has them in an order of its own.
struct ServerLists {
  std::vector<SingleRoomsDef> kinds;
  std::vector<SingleRoomOnlineDef> occupancy;
  std::vector<SingleServersIPDef> servers;

  // A room that is open all day, and to any amount of gold that a player may bring.
  void Add(SingleRoomsDef kind, int serverId, int port, int players);
};

}  // namespace localserver
