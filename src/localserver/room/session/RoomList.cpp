// How full a room's tables are, for the lobby's table chooser.

#include "localserver/room/session/RoomHandlers.h"
#include "net/records/lobby/RoomListRecords.h"

namespace localserver {

namespace {

constexpr int kBitsPerTable = 4;

void ListTables(Onlooker& onlooker) {
  ClientRoomTableRes reply;
  static_assert(Room::kTables <= 2 * sizeof reply.cTablePlayer);
  for (int index = 0; index < Room::kTables; ++index) {
    reply.cTablePlayer[index / 2] |= onlooker.room.PlayersAt(index + 1) << (index % 2 * kBitsPerTable);
  }
  onlooker.link.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG, reply);
}

void CheckTable(Onlooker& onlooker, const ClientRoomCheckTableMsgDef& request) {
  onlooker.link.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG,
                     ClientRoomCheckTableResDef{.iPlayerCount = onlooker.room.PlayersAt(request.iTableNum + 1)});
}

// The greeting carries no token and needs no answer.
void Greet(Onlooker&) {}

const RoomListHandlers kHandlers = {
    {ZQ_LbRoomMsgType::CLIENT_ROOM_AUTHEN_MSG, Greet},
    {ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG, ListTables},
    {ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG, CheckTable},
};

}  // namespace

}  // namespace localserver
