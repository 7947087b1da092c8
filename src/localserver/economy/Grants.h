#pragma once

#include "localserver/Account.h"

// The one way in which an account is paid and pays.
namespace localserver {

// The currencies, by the ids that the game's tables and replies give them. Every other id is a prop, a gun or a wing.
inline constexpr int kGold = 0;
inline constexpr int kGems = 1;
inline constexpr int kEnergy = 2;
// In hundredths. Only the server knows this id: replies have fields of their own for points.
inline constexpr int kPoints = -1;

// The count of a gun or wing that never expires.
inline constexpr int kForEver = 9999;
// How long props that run out last after the last of their kind was granted.
inline constexpr int kDaysOfTimedProps = 7;

struct Item {
  int id = 0;
  int64_t count = 0;  // of a gun or wing: days
  bool operator==(const Item&) const = default;
};
using Items = std::vector<Item>;

// As replies list them: in records that hold an id and a count, or as two texts, of the ids and of the counts.
template <class Record>
std::vector<Record> RecordsOf(const Items& items) {
  std::vector<Record> records;
  for (const Item& item : items) records.push_back({item.id, static_cast<int32_t>(item.count)});
  return records;
}
std::pair<std::string, std::string> TextsOf(const Items& items, std::string_view separator);

// Whether the game's tables have that id, whatever it is.
bool IsKnown(int id);
// Whether the catalogue has that id, and it is no currency, gun or wing. Ask it of an id that a client names.
bool IsProp(int id);
// How many the account has. Guns and wings pay for nothing.
int64_t Held(const Account& account, int id);

// Gives as much as the account has room for, and tells how much that was: the client adds what it is told without a
// limit, so send it this. A timed gun or wing is extended, and one that is owned for ever has no room.
int64_t Grant(Account& account, int id, int64_t count);
// The same for each. What had no room at all is left out.
Items Grant(Account& account, const Items& items);
// Whether all would fit, for what is bought or handed over and so must not be cut short.
bool HasRoomFor(const Account& account, const Items& items);

// Takes all or nothing, and tells which. Gold that is at stake in a running game can't be taken. A count below 0 is
// refused. Points that are taken count as a recharge.
[[nodiscard]] bool Take(Account& account, int id, int64_t count);
[[nodiscard]] bool Take(Account& account, const Items& items);
// What a player reads whose gold couldn't be taken.
const char* ExplainLackOfGold(const Account& account);

}  // namespace localserver
