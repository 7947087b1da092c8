#pragma once

#include <deque>

#include "localserver/room/session/Player.h"

namespace localserver {

// A player without a client, so that tests and drive scripts have company at their table. It sends the handlers what a
// client would: it fires, reports hits, changes its bet, buys and uses cards, and reports the blasts and the ends of
// the shows of the special fish that it kills.
class StandIn : public SeatState {
 public:
  bool plays = true;  // otherwise its last shots and shows end, and it only sits there

  // At a table that has company, if there is one. Throws when the room is full.
  static StandIn& Seat(Room& room, Account& account);

  explicit StandIn(Player& player);
  void Tick() override;

 private:
  struct Bullet {
    uint16_t id = 0;
    int hitsAt = 0;
  };

  template <class... Parts>
  void Send(int type, const Parts&... parts);
  void Fire();
  void FireGun(int gun);
  void Hit(uint16_t shotId);
  void PlayShows();
  void Blast(int mainId);
  void ChangeBet();
  void UseCard();
  void Chat();

  Player& player_;
  int ticks_ = 0;
  uint16_t lastShotId_ = 0;
  std::deque<Bullet> bullets_;
};

}  // namespace localserver
