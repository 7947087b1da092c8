// Where the rooms are. Each has one server, whose id also serves as the id of its kind.
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/ServerRecords.h"

namespace localserver {

namespace {

constexpr int kHoursOfADay = 24;

// A server that runs alone has read no room configuration, and leaves it to the clients' own.
bool IsOffered(const Room& room) {
  return ZQ_RoomProfiles::m_dicRoomAttri.empty() || ZQ_RoomProfiles::IsOpen(room.type);
}

struct RoomLists {
  std::vector<SingleRoomsDef> kinds;
  std::vector<SingleRoomOnlineDef> occupancy;
  std::vector<SingleServersIPDef> servers;

  explicit RoomLists(LocalServer& server) {
    for (const Room& room : server.Rooms()) {
      if (!IsOffered(room)) continue;
      kinds.push_back(
          {.iRoomId = room.id, .iMaxMoneyLimit = ZQ_GlobalData::MAX_MONEY, .iChecked = 1, .iIfFreeRoom = room.type});
      occupancy.push_back({.iServerId = room.id,
                           .iRoomTypeId = room.id,
                           .iEndTime = kHoursOfADay,
                           .iRoomOnLineNum = room.PlayerCount(),
                           .iChecked = 1});
      servers.push_back({room.id, LocalServer::kHost, room.port, LocalServer::kHost, room.port});
    }
  }
};

Bytes ListRooms(Caller& caller) {
  const RoomLists lists(caller.server);
  const int32_t count = lists.kinds.size();
  const CheckHaveNext vipLimits;
  return XConvert::ToByte(RoomListInfoResDef{0, count, count, count}, lists.servers, lists.kinds, lists.occupancy,
                          vipLimits);
}

// The result, and neither games nor their servers.
Bytes ListSmallGames(Caller&) { return Zeros(3); }

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::GET_ROOM_LIST_INFO, ListRooms},
    {ZQ_LbMsgType::ON_UPDATE_SMALL_GAME_INFO, ListSmallGames},
};

}  // namespace

Bytes RoomsBlock(LocalServer& server) {
  const RoomLists lists(server);
  if (lists.kinds.empty()) return Zeros(1);
  return XConvert::ToByte(Counted(lists.kinds), Counted(lists.occupancy), Counted(lists.servers));
}

}  // namespace localserver
