#pragma once

#include <list>

#include "localserver/Service.h"
#include "localserver/room/session/Room.h"

namespace localserver {

// One room for each type that the setting "local_rooms" names.
class FishingRooms : public Service {
 public:
  std::list<Room> rooms;

  FishingRooms(LocalServer& server, Ports& ports);

  // Both are null when there is none.
  Room* FindRoom(int type);
  Player* FindPlayer(int userId);

  void KickOut(int userId) override;
  void Tick() override;
  void Announce(const std::string& text, int type) override;

 private:
  LocalServer& server_;
};

}  // namespace localserver
