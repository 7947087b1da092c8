#pragma once

#include "localserver/Account.h"

// What players do, as the welfare centre counts it: for the tasks of the day and the week, and for the newcomers.
namespace localserver {

enum class Deed {
  SignIn,
  WinGold,   // as often as the gold is worth
  KillFish,  // the detail is its type
  JoinQuickMatch,
  JoinFreeMatch,
  JoinPrizeMatch,
  DrawLottery,  // the detail is the draw's grade, from 0; a task that asks for a grade counts the higher ones too
  SpendPoints,
  Count,  // no deed: how many there are
};

// Whoever runs such a thing calls this, once for each time that a player does it:
//   CountDeed(player.account, Deed::JoinFreeMatch);
//   CountDeed(player.account, Deed::DrawLottery, grade);
void CountDeed(Account& account, Deed deed, int detail = 0, int64_t times = 1);

}  // namespace localserver
