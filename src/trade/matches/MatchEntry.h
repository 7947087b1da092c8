#pragma once

#include "ui/dialogs/MessageCallBack.h"

// The way into the matches, from the lobby or from another room.

struct MatchEntrant {
  int64_t highestBet = 0;  // unlocked
  int64_t gold = 0;
};

// Where a question says no, an alert has told the player what is missing. `recharge` runs if he agrees to it there.
bool MayEnterPrizeMatch(const MatchEntrant& player, const MessageCallBack& recharge);
bool MayEnterFreeMatch(const MatchEntrant& player);
bool HasBetForMatch(int64_t highestBet, int64_t leastBet);
bool HasGoldForPrizeMatch(int64_t gold, const MessageCallBack& recharge);

inline constexpr char kRechargeTooLowForMatch[] = "您的充值金额尚未满足大奖赛需求！";

// Leaves the present room for that of a match, whose servers the room list has named.
void GoToPrizeMatch();
void GoToFreeMatch();
