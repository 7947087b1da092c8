#pragma once

#include <list>
#include <map>

#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/session/Player.h"

struct UdpShotDeadFishInfoDef;

namespace localserver {

// The shows of the special fish that a player has killed, for as long as its client has something to report of them:
// blasts, each of which pays a burst once, or the end, which the table is then told of. No amount is ever taken from a
// client's message.
class Shows : public SeatState {
 public:
  // After so long without a blast, the bursts that are left are paid all the same.
  static constexpr int kPatienceSeconds = 120;
  static constexpr int kEndingSeconds = 15;
  // No show of which the client reports nothing takes longer.
  static constexpr int kSilentSeconds = 60;

  struct Show {
    Win win;
    size_t burstsPaid = 0;
    Bytes closing;
    int ticksSinceReport = 0;
    // Those who saw the kill. Who came later knows nothing of the show, and got the seat's gold as it was then.
    std::vector<Ref<Player>> witnesses;

    bool AwaitsBlast() const { return burstsPaid < win.prize.bursts.size(); }
  };

  explicit Shows(Player& player) : player_(player) {}
  void Tick() override;

  // Tells the table of the kill, and gives the part of the prize that the hit result is to carry as extra gold.
  int Begin(const Win& win);
  const std::list<Show>& Running() const { return running_; }
  // Whether the player may still watch one, or that of this fish. Its gold reaches the seat some time after the last
  // report.
  bool AreWatched() const { return !watchedTicks_.empty(); }
  bool IsWatched(int mainId) const { return watchedTicks_.contains(mainId); }

  void Blast(int mainId, const std::vector<UdpShotDeadFishInfoDef>& caught);
  // The oldest show that ends by that message type. A main id or a fish type of 0 fits any.
  void End(int messageType, int mainId, int fishType = 0);
  // Ends the shows for whose end the clients keep the dead fish: a player that leaves no longer reports it.
  void ReleaseFish();

 private:
  int BookBursts(Show& show, size_t count);
  void PayRest(Show& show);
  void ExpectEndWithin(int seconds, int mainId);

  Player& player_;
  std::list<Show> running_;
  std::map<int, int> watchedTicks_;  // that are left at most, by the fish's main id
};

}  // namespace localserver
