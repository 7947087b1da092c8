/*
 * Turns one room into rows of the three lists, tied together by the server's id and the kind's id.
 */
#include "localserver/lobby/ServerLists.h"

#include "data/rules/Limits.h"
#include "localserver/LocalServer.h"

namespace localserver {

void ServerLists::Add(SingleRoomsDef kind, int serverId, int port, int players) {
  constexpr int kHoursOfADay = 24;
  kind.iMaxMoneyLimit = rules::kMostGoldInARoom;
  kind.iChecked = 1;
  // Rooms of one kind share a row, and the first one added decides its `iMoneyLimit`. The other
  // two lists get a row for each room.
  if (!std::ranges::count(kinds, kind.iRoomId, &SingleRoomsDef::iRoomId)) kinds.push_back(kind);
  occupancy.push_back({.iServerId = serverId,
                       .iRoomTypeId = kind.iRoomId,
                       .iEndTime = kHoursOfADay,
                       .iRoomOnLineNum = players,
                       .iChecked = 1});
  servers.push_back({serverId, LocalServer::kHost, port, LocalServer::kHost, port});
}

}  // namespace localserver
