#pragma once

#include "localserver/room/session/Table.h"

namespace localserver {

class Chance;
class LocalServer;

// Sees to it that nobody sits alone at a table for four. Some seconds after a person has sat down, one of the cast
// joins him, and later perhaps a second one; they stay for some minutes, and others come. One seat at least is always
// free for a person.
class Company : public State {
 public:
  explicit Company(Table& table);
  void Tick() override;
  // Simulated runs are without company, so that they stay as they are, until somebody asks for it.
  static void Invite(LocalServer& server, bool comes);

  // If a person has taken the last seat.
  void MakeRoom();
  // What fits the room and those who play there, so many steps higher.
  int BetFor(int taste) const;
  // Says whether one of them may now catch a fish with a show: seldom, and never beside another one. If so, that
  // counts.
  bool TakeGreatWin();
  void Applaud(const Player& winner);

 private:
  std::vector<Player*> Members() const;
  std::vector<Player*> Persons() const;
  void SeatSomebody();

  Table& table_;
  Chance& chance_;
  int ticks_ = 0;
  int secondsToNext_;
  int secondsToGreatWin_;
  size_t present_ = 0;
};

}  // namespace localserver
