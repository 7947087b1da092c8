// Where the rooms are. Each has one server, whose id also serves as the id of its kind.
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
      lists.Add({.iRoomId = room.id, .iIfFreeRoom = room.type}, room.id, room.port, room.PlayerCount());
  }
  return lists;
}

Bytes ListRooms(Caller& caller) {
  const ServerLists lists = ListsOf(caller.server);
  const int32_t count = lists.kinds.size();
  const CheckHaveNext vipLimits;
  return XConvert::ToByte(RoomListInfoResDef{0, count, count, count}, lists.servers, lists.kinds, lists.occupancy,
                          vipLimits);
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
