/*
 * Keeps a running debt to the player in the account, in gold or energy by the kind of room. Owe
 * and StrikeOffOwed move it up and down, and PayOwedPrizes grants what is left when the player
 * leaves the table.
 */
#include "localserver/room/play/OwedPrizes.h"

#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"

namespace localserver {

namespace {

int64_t& OwedTo(Player& player) {
  OwedPrizes& owed = player.account.Get<OwedPrizes>();
  return PlaysForEnergy(player) ? owed.energy : owed.gold;
}

const RoomHooks kHooks({.leavingTable = [](Player& player) { PayOwedPrizes(player.account); }});

}  // namespace

void Owe(Player& player, int64_t amount) { OwedTo(player) += amount; }

void StrikeOffOwed(Player& player, int64_t amount) { OwedTo(player) -= amount; }

void PayOwedPrizes(Account& account) {
  // The debt is emptied as it is read, so a second call grants nothing more.
  const OwedPrizes owed = std::exchange(account.Get<OwedPrizes>(), {});
  Grant(account, kGold, owed.gold);
  Grant(account, kEnergy, owed.energy);
}

}  // namespace localserver
