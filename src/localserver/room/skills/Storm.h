#pragma once

#include "localserver/room/play/Gunner.h"

namespace localserver {

struct StormEnergy {
  int gathered = 0;  // by the shots that were fired under wings with a storm
};

// Only to a player whose wings have one.
void TellStormEnergy(Player& player);

// A player's storm. Its win is drawn when it begins, and owed until each whirlwind's report has paid its share.
class Storm : public SeatState {
 public:
  // As the clients fire them.
  static constexpr int kTicksBetweenBombs = 5 * kTicksASecond;

  explicit Storm(Player& player) : player_(player) {}
  void Tick() override { ++ticks_; }

  // What it takes at the seat's bet; 0 without such wings, and in the rooms that have no storm.
  int64_t EnergyNeeded() const;
  bool IsReady() const;
  void Begin();
  // Whether a whirlwind has been fired whose report hasn't come.
  bool AwaitsReport() const { return bombsPaid_ < bombs_ && TicksOfNextBomb() >= 0; }
  int TicksOfNextBomb() const { return ticks_ - bombsPaid_ * kTicksBetweenBombs; }
  void PayBomb(const std::vector<UdpShotDeadFishInfoDef>& candidates);

 private:
  bool Rages() const { return ticks_ < bombs_ * kTicksBetweenBombs; }

  Player& player_;
  int ticks_ = 0;  // since it began
  int bombs_ = 0;
  int bombsPaid_ = 0;
  int bet_ = 0;
  // Of each whirlwind. They are all alike, since a client values an answer by the last one that it has seen fired.
  int multiple_ = 0;
  std::vector<Ref<Link>> witnesses_;  // the fish links that were told of its beginning
};

}  // namespace localserver
