#pragma once

#include <vector>

#include "localserver/room/session/RoomHandlers.h"
#include "net/records/room/MissionRecords.h"

namespace localserver {

// The timed missions of one player's match, each to catch so many of three kinds of fish. The match begins and ends
// them, and counts the kills that its own rules allow:
//   player.Get<Missions>().Begin(AddPoints);
class Missions : public SeatState {
 public:
  using Reward = void (*)(Player&, int points);  // before the client is told

  explicit Missions(Player& player) : player_(player) {}
  void Begin(Reward reward);
  void End();  // a mission that still runs fails
  void Count(const Kill& kill);
  void Tick() override;

 private:
  void Start();
  void Finish(bool accomplished);

  Player& player_;
  Reward reward_ = nullptr;  // null outside a match
  int ticksUntilNext_ = 0;
  int ticksLeft_ = 0;  // of the running one, or 0
  MissionStart mission_;
  std::array<int, 4> kills_{};
};

}  // namespace localserver
