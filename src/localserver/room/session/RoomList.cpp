// How full a room's tables are, for the lobby's table chooser.

#include "localserver/lobby/Arrival.h"
#include "localserver/room/session/RoomHandlers.h"
#include "net/records/SessionRecords.h"
#include "net/records/lobby/RoomListRecords.h"

namespace localserver {

namespace {

void ListTables(Onlooker& onlooker) {
  static_assert(Room::kTables <= ClientRoomTableRes::kMostTables && Table::kSeats == ClientRoomTableRes::kSeats);
  ClientRoomTableRes reply;
  for (int index = 0; index < Room::kTables; ++index) reply.AddPlayers(index, onlooker.room.PlayersAt(index + 1));
  onlooker.link.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG, reply);
}

// A table that doesn't exist has no free seat.
void CheckTable(Onlooker& onlooker, const ClientRoomCheckTableMsgDef& request) {
  const bool exists = request.iTableNum >= 0 && request.iTableNum < Room::kTables;
  const int players = exists ? onlooker.room.PlayersAt(request.iTableNum + 1) : Table::kSeats;
  onlooker.link.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG,
                     ClientRoomCheckTableResDef{.iPlayerCount = players});
}

// Any byte keeps a link alive.
void KeepAlive(Onlooker&) {}

void OfferSeats(Caller&, AuthenticationReply& reply) {
  constexpr int kOffersSeats = 8;
  reply.parameters.SetSwitch(login_switches::kFourthWord, kOffersSeats);
}

// The greeting is answered with the tables: a client that had to fetch the list of servers first opens its chooser
// only when they arrive.
const RoomListHandlers kHandlers = {
    {ZQ_LbRoomMsgType::CLIENT_ROOM_AUTHEN_MSG, ListTables},
    {ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG, ListTables},
    {ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG, CheckTable},
    {FactoryMessage::KEEP_ALIVE_MSG, KeepAlive},
};
const ArrivalHooks kHooks({.authenticating = OfferSeats});

}  // namespace

}  // namespace localserver
