/*
 * Looks up the rules of a room type and answers what depends on them: who may enter, how a shot is
 * paid for and where a win goes. Constructing a RoomRules files its row under each room type that
 * the row names, and a type without one gets a row of defaults. Where a row sets takeFreeShot or
 * takeWin, that function replaces the usual payment in the row's currency.
 */
#include "localserver/room/session/RoomRules.h"

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Limits.h"
#include "localserver/GameData.h"
#include "localserver/room/session/Room.h"

namespace localserver {

namespace {

std::map<int, RoomRules::Row>& RulesByRoom() {
  static std::map<int, RoomRules::Row> all;
  return all;
}

}  // namespace

RoomRules::RoomRules(const Row& row) {
  for (const int room : row.rooms) {
    // emplace doesn't overwrite, so a second rule for the same type fails here instead of being
    // silently dropped.
    if (!RulesByRoom().emplace(room, row).second) throw std::logic_error(fmt::format("room {} has two rules", room));
  }
}

const RoomRules::Row& RoomRules::Of(int roomType) {
  static const Row kUsual;
  const auto found = RulesByRoom().find(roomType);
  return found == RulesByRoom().end() ? kUsual : found->second;
}

bool IsTooRich(const Account& account, int roomType) {
  // Exactly the limit is still allowed, and rooms that play for another currency ignore the
  // account's gold.
  return RoomRules::Of(roomType).currency == kGold && account.gold > rules::kMostGoldInARoom;
}

bool MayEnter(const Account& account, int roomType) {
  NeedGameData();
  const RoomRules::Row& own = RoomRules::Of(roomType);
  // The room's own test comes last, so it sees only accounts that have passed the gold and gun bet
  // limits.
  return !IsTooRich(account, roomType) && account.gunBet >= ZQ_RoomProfiles::GetEnterMinGunBet(roomType) &&
         ZQ_RoomProfiles::CheckMaxGunLimit(roomType, account.gunBet) && (!own.admits || own.admits(account));
}

bool PlaysForEnergy(const Player& player) { return RoomRules::Of(player.room.type).currency == kEnergy; }

bool FiresGold(const Player& player) {
  return !PlaysForEnergy(player) && !RoomRules::Of(player.room.type).takeFreeShot;
}

bool PlaysAtLeisure(const Player& player) {
  const int room = player.room.type;
  return !PlaysForEnergy(player) && room != ROOM_MATCH && room != ROOM_FREE_MATCH;
}

int64_t BalanceOf(const Player& player) { return PlaysForEnergy(player) ? player.account.energy : player.account.gold; }

bool PayForShot(Player& player, int64_t cost) {
  const RoomRules::Row& rules = RoomRules::Of(player.room.type);
  // With takeFreeShot the cost is ignored, and its result alone decides whether the shot counts as
  // paid.
  return rules.takeFreeShot ? rules.takeFreeShot(player) : Take(player.account, rules.currency, cost);
}

void PayWin(Player& player, int64_t amount) {
  const RoomRules::Row& rules = RoomRules::Of(player.room.type);
  if (rules.takeWin) return rules.takeWin(player, amount);
  Grant(player.account, rules.currency, amount);
}

}  // namespace localserver
