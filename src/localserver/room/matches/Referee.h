#pragma once

#include "localserver/room/matches/Contest.h"
#include "localserver/room/session/Player.h"

namespace localserver {

// What an attempt has brought.
struct Outcome {
  int points = 0;
  int finalPoints = 0;  // with all bonuses
  int gems = 0;         // for the day's first result that is good enough
  int rank = 0;         // of the day's best result, which needn't be this one
};

struct GemAward {
  int leastPoints = 0;
  int gems = 0;
};

// Ends the player's attempt, and pays the gems. `moreBonus` is added to that of the sign-up.
Outcome Conclude(Player& player, MatchKind kind, int moreBonus, const GemAward& award);

// Watches a seat in a match room, and calls out the end of an attempt once its last bullet has landed. It does so from
// when it is given `announceEnd`.
class Referee : public SeatState {
 public:
  void (*announceEnd)(Player&) = nullptr;

  explicit Referee(Player& player) : player_(player) {}
  // The missions run as long as the attempt does; so this is for its beginning, and for a player who comes back to it.
  void BeginMissions();
  void Tick() override;

 private:
  bool IsOver() const;

  Player& player_;
  int ticksSinceEnd_ = 0;
};

}  // namespace localserver
