// The players that a drive script seats.

#include "localserver/Secrets.h"
#include "localserver/drive/BusyHabits.h"
#include "localserver/drive/Controls.h"
#include "localserver/room/session/RoomRules.h"

namespace localserver {

namespace {

void Seat(ControlCall& call) {
  const auto name = call.At<std::string>(0);
  Room* room = call.server.FindRoom(call.At<int>(1));
  if (!room) throw std::invalid_argument("there is no such room");
  Account* account = call.server.ledger.FindByName(name);
  if (!account) account = call.server.ledger.Register(name, "");
  if (call.server.FindPlayer(account->id)) throw std::invalid_argument(name + " is in a room already");
  // A newcomer to the power rooms brings as much energy as it has gold.
  if (RoomRules::Of(room->type).currency == kEnergy && account->energy == 0) Grant(*account, kEnergy, account->gold);
  StandIn::Seat(*room, *account).Get<BusyHabits>();
}

void LetPlay(ControlCall& call) { call.WhoPlays().Get<BusyHabits>().plays = call.At<bool>(1); }
void Unseat(ControlCall& call) { call.WhoPlays().Leave(); }

const Controls kControls = {{"seat", Seat}, {"let_play", LetPlay}, {"unseat", Unseat}};

}  // namespace

}  // namespace localserver
