// Where the rooms are. The id of a kind of room is its type, since the table chooser takes the one for the other.
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/ServerLists.h"
#include "localserver/room/session/FishingRooms.h"

namespace localserver {

namespace {

// A server that runs alone has read no room configuration, and leaves it to the clients' own.
bool IsOffered(const Room& room) {
  return ZQ_RoomProfiles::m_dicRoomAttri.empty() || ZQ_RoomProfiles::IsOpen(room.type);
}

ServerLists ListsOf(LocalServer& server) {
  ServerLists lists;
  for (const Room& room : server.FindService<FishingRooms>()->rooms) {
    if (IsOffered(room))
      lists.Add({.iRoomId = room.type, .iIfFreeRoom = room.type}, room.id, room.port, room.PlayerCount());
  }
  return lists;
}

std::vector<SingleRoomOnlineExtandDef> VipTablesOf(LocalServer& server) {
  std::vector<SingleRoomOnlineExtandDef> kept;
  for (const Room& room : server.FindService<FishingRooms>()->rooms) {
    if (room.VipTables() > 0) kept.push_back({room.id, Room::kLeastVipLevel, room.VipTables()});
  }
  return kept;
}

Bytes ListRooms(Caller& caller) {
  const ServerLists lists = ListsOf(caller.server);
  const RoomListInfoResDef head{.iSingleServersIPNum = static_cast<int32_t>(lists.servers.size()),
                                .iSingleRoomsNum = static_cast<int32_t>(lists.kinds.size()),
                                .iSingleRoomOnlineNum = static_cast<int32_t>(lists.occupancy.size())};
  return XConvert::ToByte(head, lists.servers, lists.kinds, lists.occupancy, Counted(VipTablesOf(caller.server)));
}

Bytes RoomsBlock(Caller& caller) {
  const ServerLists lists = ListsOf(caller.server);
  if (lists.kinds.empty()) return Zeros(1);
  return XConvert::ToByte(Counted(lists.kinds), Counted(lists.occupancy), Counted(lists.servers));
}

const Blocks kBlocks = {{Block::kRooms, RoomsBlock}};
const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GET_ROOM_LIST_INFO, ListRooms}};

}  // namespace

}  // namespace localserver
