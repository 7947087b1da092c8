#pragma once

#include <array>

#include "localserver/room/session/Player.h"

namespace localserver {

// Four seats and the game that is played at them. The game's states are dropped when the table has become empty.
class Table : public States<Table> {
 public:
  static constexpr int kSeats = 4;

  Room& room;
  const int number;  // from 1

  Table(Room& room, int number) : room(room), number(number) {}
  ~Table() { DropStates(); }

  // Null for a free seat and for a number that is no seat.
  Player* At(int seat) const { return seat >= 0 && seat < kSeats ? seats_[seat] : nullptr; }
  // In the order of their seats.
  std::vector<Player*> Players() const;
  int PlayerCount() const;
  bool IsFull() const { return PlayerCount() == kSeats; }

  // To everyone at the table, on the main socket and on the fish socket.
  template <class... Parts>
  void Send(int type, const Parts&... parts) {
    SendOn(&Player::mainLink, type, XConvert::ToByte(parts...));
  }
  template <class... Parts>
  void SendFish(int type, const Parts&... parts) {
    SendOn(&Player::fishLink, type, XConvert::ToByte(parts...));
  }

  // On the first free seat, of which there must be one; company on any of them.
  void Seat(Player& player);
  // Tells the table, and ends the player's fish link.
  void Unseat(Player& player);

 private:
  void SendOn(Ref<Link> Player::*link, int type, const Bytes& message);

  std::array<Player*, kSeats> seats_{};
};

}  // namespace localserver
