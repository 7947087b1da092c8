#pragma once

#include "localserver/room/play/StandIn.h"

namespace localserver {

// The habits of the stand-ins that tests and drive scripts seat: without a pause, and with all that a player can do.
class BusyHabits : public SeatState {
 public:
  bool plays = true;  // otherwise its last shots and shows end, and it only sits there

  explicit BusyHabits(Player& player);
  void Tick() override;

 private:
  void Fire();
  void Chat();
  void ChangeBet();
  void UseCard();

  Player& player_;
  StandIn& standIn_;
  int ticks_ = 0;
};

}  // namespace localserver
