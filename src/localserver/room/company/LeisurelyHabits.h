#pragma once

#include "localserver/room/play/StandIn.h"

namespace localserver {

// The habits of company, which are those of people: it keeps after a fish that it likes, fires in bursts and rests,
// keeps a bet for minutes, and speaks seldom.
class LeisurelyHabits : public SeatState {
 public:
  explicit LeisurelyHabits(Player& player);
  void Tick() override;

  // Once a great win has been watched.
  void Applaud();
  // Once its last shots and shows have ended.
  void Depart() { ticksToStay_ = 0; }

 private:
  void TakeLeave();
  void Speak();
  void Play();
  void Fire();
  const Sea::Fish* ChoosePrey() const;
  bool IsFairGame(const Sea::Fish& fish) const;
  const Sea::Fish& FirstOnTheWayTo(const Sea::Fish& prey) const;
  int TicksWithin(double leastSeconds, double mostSeconds) const;

  Player& player_;
  StandIn& standIn_;
  Chance& chance_;
  int ticksToStay_ = 0;
  int ticksOfFarewell_ = 0;
  int ticksToNextBet_ = 0;
  int ticksOfBurst_ = 0;
  int ticksToRest_ = 0;
  int phrase_ = 0;  // that it is going to say
  int ticksToSpeak_ = 0;
  UdpShotDeadFishInfoDef prey_;
  int shotsAtPrey_ = 0;
};

}  // namespace localserver
