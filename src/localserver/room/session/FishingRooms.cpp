#include "localserver/room/session/FishingRooms.h"

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "localserver/LocalServer.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/session/RoomPorts.h"

namespace localserver {

namespace {

const RunsService<FishingRooms> kService;

}  // namespace

FishingRooms::FishingRooms(LocalServer& server, Ports& ports) : server_(server) {
  // Scripts and tests meet the same fish at every new table.
  if (Clock::IsSimulated()) server.chance.Of("beginnings").ForceAlways(0);
  for (const std::string& type : str::SplitSkippingEmpty(Settings::Get("local_rooms"), '|')) {
    const int mainPort = ports.Reserve(Room::kPorts) + 1;  // the room list has the first
    OpenRoomPorts(rooms.emplace_back(server, rooms.size() + 1, str::Parse<int>(type), mainPort), ports.sockets);
  }
}

Room* FishingRooms::FindRoom(int type) {
  const auto found = std::ranges::find(rooms, type, &Room::type);
  return found == rooms.end() ? nullptr : &*found;
}

Player* FishingRooms::FindPlayer(int userId) {
  for (Room& room : rooms) {
    if (Player* player = room.FindPlayer(userId)) return player;
  }
  return nullptr;
}

// Every login passes here, and so collects what a server that died in the middle of a show still owes.
void FishingRooms::KickOut(int userId) {
  if (Player* player = FindPlayer(userId)) player->KickOut(KickReason::LoggedInElsewhere);
  if (Account* account = server_.ledger.Find(userId)) PayOwedPrizes(*account);
}

void FishingRooms::Tick() {
  for (Room& room : rooms) room.Tick();
}

void FishingRooms::Announce(const std::string& text, int type) {
  for (Room& room : rooms) room.Announce(text, type);
}

}  // namespace localserver
