/*
 * Keeps who sits where and passes messages to those who sit. The array of seats and the player's
 * own table and seat describe the same thing, so Seat and Unseat change them together; Unseat
 * finds the entry to clear by the player's seat.
 */
#include "localserver/room/session/Table.h"

#include "localserver/room/session/RoomHandlers.h"
#include "net/records/SessionRecords.h"

namespace localserver {

std::vector<Player*> Table::Players() const {
  std::vector<Player*> players(seats_.begin(), seats_.end());
  std::erase(players, nullptr);
  return players;
}

int Table::PlayerCount() const { return kSeats - std::ranges::count(seats_, nullptr); }

void Table::Seat(Player& player) {
  std::vector<int> free;
  for (int seat = 0; seat < kSeats; ++seat) {
    if (!seats_[seat]) free.push_back(seat);
  }
  player.seat = player.IsCompany() ? room.server.chance.Of("company").OneOf(free) : free.front();
  seats_.at(player.seat) = &player;
  player.table = this;
  player.ready = false;
}

void Table::Unseat(Player& player) {
  // Hooks and notice come first, while table, seat and link still stand, so the one who leaves is
  // also told.
  RoomHooks::Raise(&RoomHooks::Row::leavingTable, player);
  Send(FactoryMessage::ESCAPE_NOTICE_MSG,
       EscapeNoticeDef{.cTableNumExtra = static_cast<int8_t>(player.seat), .iUserID = player.account.id});
  if (player.fishLink) player.fishLink->Dismiss();
  player.fishLink = nullptr;
  player.table = nullptr;
  player.RetireStates<SeatState>();
  seats_[player.seat] = nullptr;
}

void Table::SendOn(Ref<Link> Player::*link, int type, const Bytes& message) {
  for (Player* player : seats_) {
    // Someone seated may have no fish link yet, and is then passed over.
    if (player && player->*link) (player->*link)->SendBytes(type, message);
  }
}

}  // namespace localserver
