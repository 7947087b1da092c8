/*
 * Keeps a room's players and its tables in use, and finds seats for those who come in. Admit adds
 * a player, OpenTable makes a table when its number is first asked for, and Tick removes gone
 * players and empty tables before it runs the states of the rest. Both containers keep their
 * objects in place as they grow, so references to a player or table survive the arrival of others.
 */
#include "localserver/room/session/Room.h"

#include "data/global/RoomTypes.h"
#include "net/records/SessionRecords.h"

namespace localserver {

Player& Room::Admit(Account& account, std::string token, Link& mainLink) {
  return *players_.emplace_back(std::make_unique<Player>(*this, account, std::move(token), mainLink));
}

Player* Room::FindPlayer(int userId) const {
  for (const auto& player : players_) {
    // A player who has left stays in the list until the next tick, so without this test a new
    // visit could be mistaken for the old one.
    if (!player->IsGone() && player->account.id == userId) return player.get();
  }
  return nullptr;
}

int Room::PlayerCount() const {
  int count = 0;
  for (const auto& entry : tables_) count += entry.second.PlayerCount();
  return count;
}

Table* Room::OpenTable(int number) {
  if (number < 1 || number > kTables) return nullptr;
  return &tables_.try_emplace(number, *this, number).first->second;
}

int Room::PlayersAt(int tableNumber) const {
  const auto found = tables_.find(tableNumber);
  return found == tables_.end() ? 0 : found->second.PlayerCount();
}

int Room::VipTables() const { return type == ROOM_ZHONGJI_CHOOSE ? 2 : 0; }

// A table with company goes before an empty one. With 2 VIP tables, a full table 3 and one player
// at table 5, the result is 5, though 4 is empty.
Table* Room::FindFreeSeat() {
  for (auto& [number, table] : tables_) {
    if (number > VipTables() && table.PlayerCount() > 0 && !table.IsFull()) return &table;
  }
  for (int number = VipTables() + 1; number <= kTables; ++number) {
    if (PlayersAt(number) == 0) return OpenTable(number);
  }
  return nullptr;
}

void Room::AddBulletinLink(Link& link) {
  std::erase_if(bulletinLinks_, [](const Ref<Link>& old) { return !old; });
  bulletinLinks_.push_back(&link);
}

// A client links the bulletin port only when it is redirected, which never happens here; so players are told too.
void Room::Announce(const std::string& text, int type, int vipLevel) {
  const BullNotice notice{
      .szBullContent = text, .cType = static_cast<uint8_t>(type), .cVipType = static_cast<uint8_t>(vipLevel)};
  for (const auto& player : players_) player->Send(FactoryMessage::GAME_BULL_NOTICE_MSG, notice);
  for (const Ref<Link>& link : bulletinLinks_) {
    if (link) link->Send(FactoryMessage::GAME_BULL_NOTICE_MSG, notice);
  }
}

void Room::Tick() {
  if (players_.empty() && tables_.empty()) return;
  std::erase_if(players_, [](const auto& player) { return player->IsGone(); });
  // A table that was opened but not sat at goes too, so a pointer to it mustn't be kept until a
  // later tick.
  std::erase_if(tables_, [](const auto& entry) { return entry.second.PlayerCount() == 0; });
  for (auto& entry : tables_) entry.second.TickStates();
  // The index stays valid if the list grows during the loop, where an iterator might not.
  for (size_t i = 0; i < players_.size(); ++i) {  // a player's state may seat another player
    if (!players_[i]->IsGone()) players_[i]->TickStates();
  }
}

}  // namespace localserver
