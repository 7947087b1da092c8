#pragma once

#include "cards/gems/LHDB_Msg.h"

namespace localserver {
class Chance;
}

// What the gem game offers and pays. The groups give back about 85 % of what is bet, and the treasure box another 11.
namespace localserver::gems {

// Of each bet, for the pot of the player's next treasure box.
inline constexpr int kPotPercent = 11;

// Multiples of 100, so that the amounts which the client shows for the groups add up to what is paid.
inline constexpr lhdb::BetPointConfDef kBets{
    .iBetLever = {250'000, 750'000, 2'500'000, 7'500'000, 25'000'000, 75'000'000},
    .iBetPoint = {100, 500, 1000, 5000, 10'000, 50'000, 100'000}};

bool IsOffered(int bet);
const lhdb::LineWinTimeDef& PayTable(int level);

struct Play {
  std::vector<uint8_t> stones;  // in the order in which they were needed
  int pay = 0;                  // hundredths of the bet
  int kills = 0;
};

// Plays by the client's own rules and draws each stone when a place needs one, so a replay can only come to the same.
Play Deal(int level, Chance& chance);

struct Prize {
  int id = 0;  // see `LHDB_PROP_ID`
  int count = 0;
  int64_t budget = 0;  // its share of the pot, of which the pieces may leave something over
};
using Prizes = std::array<Prize, lhdb::kBoxCards>;

// In gold.
int64_t WorthOf(int prizeId);
// Their budgets average the pot.
Prizes PrizesFor(int64_t pot);

}  // namespace localserver::gems
