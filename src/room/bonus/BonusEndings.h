#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Object.h"

// How the prize of a bonus game reaches the counter; the seat's model has had it since the kill. `total` is the prize
// in multiples of the bet. The first two endings let the queue go on.
namespace bonus_endings {

// From this total on, the big-win panel celebrates and pays.
inline constexpr int kBigWinTotal = 2000;

// A smaller prize shows the big-gold pop-up and is added at once. Then the table is told, which releases the dead fish.
void PayAndBroadcast(int total, int bet, int fishType, int mainId);
// A smaller prize flies to the seat as coins, and the big-gold pop-up follows after the delay.
void PayInCoins(int64_t total, int64_t bet, float popUpDelay);
// Any seat's prize is added at once, while the seat's wheel celebrates it. The news tell of the own one.
void PayWithWheel(int total, int bet, int seat, int fishType);
// The panel shows a win of any seat, and then pays it so. Without its template only the show is lost.
template <class Panel>
void ShowAward(Ref<Panel> panel, int total, int bet, int seat, int fishType) {
  panel ? panel->GetAward(total, bet, seat, fishType) : PayWithWheel(total, bet, seat, fishType);
}
// Any seat's gold is added at once, while a badge beside the seat shows it.
void PayWithBadge(int64_t gold, int seat, int fishType);
// Only the coins, from the middle of the screen to any seat; with a player's guid, only if that player still has it.
void DropCoins(int seat, int64_t total, int64_t bet, const std::string& playerGuid = "");

// Of a win of the own player.
void TellNews(int64_t total, int64_t bet, int fishType);
// Tells the other seats what a robot or a fire lord has paid this one.
void TellOfRobotGame(int total, int bet, int mainId);

}  // namespace bonus_endings
