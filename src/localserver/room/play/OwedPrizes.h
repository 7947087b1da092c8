#pragma once

#include <cstdint>

// A prize that is won at once but paid bit by bit stands in the account meanwhile. What is left of it is paid when the
// player leaves the table or, should the server have died first, at the next login; so it is paid exactly once.
namespace localserver {

class Player;
struct Account;

struct OwedPrizes {
  int64_t gold = 0;
  int64_t energy = 0;
};

// Both are in the currency of the player's room. Who strikes an amount off pays it in the same step.
void Owe(Player& player, int64_t amount);
void StrikeOffOwed(Player& player, int64_t amount);

void PayOwedPrizes(Account& account);

}  // namespace localserver
