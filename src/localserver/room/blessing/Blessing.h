#pragma once

#include "localserver/room/session/Player.h"

namespace localserver {

struct Shot;

// The god of wealth's blessing, in his own room: for a while a player catches far more. Each of her shots there saves a
// little for it, and what a fury takes beyond that is saved before the next one; so in the long run she wins as much as
// elsewhere.
class Blessing : public SeatState {
 public:
  enum Kind : uint8_t { None, TheGodComes, WealthFromAllSides };

  explicit Blessing(Player& player) : player_(player), next_(DrawNext()) {}
  void Tick() override;
  bool IsRunning() const { return kind_ != None; }

  // For scripts: saves up for that one at once.
  void Prepare(Kind kind);
  // How many times its stake a shot is worth.
  double TakeLuck(const Shot& shot);
  void CountWin(int64_t gold) { won_ += gold; }
  // Tells a newcomer of one that runs, or what it has saved itself.
  void DescribeTo(Player& newcomer);

 private:
  Kind DrawNext() const;
  int64_t& Savings() const;
  int64_t PriceOf(Kind kind) const;
  int PercentSaved() const;
  void TellSavings();
  void Begin(Kind kind);
  void End();

  Player& player_;
  Kind kind_ = None;
  Kind next_ = None;    // drawn in time, since one costs more than the other
  bool plays_ = false;  // since the last one: none begins behind the loading screen, or for who has stopped
  int told_ = 0;        // percent
  int bet_ = 0;         // for which the one that runs was saved, and which clients lock
  int ticksLeft_ = 0;   // of the one that runs, or until another may
  int64_t won_ = 0;
};

}  // namespace localserver
