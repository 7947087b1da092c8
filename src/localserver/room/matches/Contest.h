#pragma once

#include <map>

#include "localserver/Calendar.h"

namespace localserver {

class Player;
struct Account;

// An account's part in one of the two matches: the attempt that is running, and what the earlier ones have brought.
struct Contest {
  bool isRunning = false;
  int shotsLeft = 0;
  int points = 0;
  int bonus = 0;  // on the points at the end, in tenths of a percent
  Daily<int> signUps;
  std::map<int, int> results;  // the best of each day, of late
  int settledDay = 0;          // the last whose place in the ranking has been awarded

  int Best(int day = calendar::Today()) const;
  // From the week's first day up to that one.
  int WeekTotal(int day = calendar::Today()) const;
  void Begin(int shots, int bonusOnPoints);
  // False when none is left.
  bool TakeShot();
  void End(int finalPoints);
};

// The matches, by the numbers that the mail gives their rankings.
enum class MatchKind { Prize, Free };

struct PrizeMatch {
  Contest contest;
};
struct FreeMatch {
  Contest contest;
};
Contest& ContestOf(Account& account, MatchKind kind);
const Contest& ContestOf(const Account& account, MatchKind kind);

// The contest that the player is in the middle of, for those who add to its points; null outside the match rooms and
// between two attempts.
Contest* RunningContest(Player& player);

}  // namespace localserver
