#pragma once

#include <vector>

#include "cards/holdem/rules/DZPK_JudgeCardController.h"

namespace localserver {
class Chance;
}

// Hold'em against the banker, without time or messages. The rules page and the pay table in content/ say the same.
namespace localserver::holdem {

using Judge = DZPK_JudgeCardController;
using BestFive = Judge::AmhCardInfoDef;

inline constexpr std::array<int32_t, 5> kChips = {100, 200, 500, 1000, 5000};
inline constexpr int kLeastGold = kChips.front() * dzpk::kGoldPerFirstBet;

struct Deal {
  dzpk::PerHand<dzpk::HoleCards> hands{};
  dzpk::FiveCards community{};

  static Deal Shuffled(Chance& chance);
  // Whether these are 17 different cards.
  bool IsSound() const;
  BestFive BestOf(int hand) const;
};

// What a seat has put on the table. The first bet is laid twice: against the banker, and as the side bet.
struct Bets {
  int first = 0;
  int times = 0;  // of the one raise; who has made none by the end has given up

  int Stake() const { return first * (2 + times); }
};

// Wins are on top of the stake, and losses negative.
struct Verdict {
  dzpk::Outcome outcome = dzpk::kSatOut;
  int win = 0;
  int sideWin = 0;
  int sideTimes = 0;

  int Net() const { return win + sideWin; }
};

std::vector<int8_t> FullDeck();
// 0, to watch or to pass, is always allowed.
bool MayBet(int first, int64_t gold);
bool MayRaise(int times, dzpk::TableState round);
Verdict Settle(const Bets& bets, const BestFive& own, const BestFive& banker);

}  // namespace localserver::holdem
