#pragma once

#include <array>
#include <map>
#include <optional>

#include "localserver/room/session/RoomHandlers.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"

namespace localserver {

using FishMsg = ZQ_GameUdpMsgType;

inline constexpr int kTicksASecond = 1000 / LocalServer::kTickMs;

// Which of its prizes a fish pays whose death is forced.
enum class Luck { Any, Least, Greatest };

// The fish that follow a report. Their number goes by the message's length.
std::vector<UdpShotDeadFishInfoDef> ReadFish(RecordReader& rest);

// A player's gun: its bet, its timed statuses and its shots in flight. It also sends the player's heartbeat.
class Gunner : public SeatState {
 public:
  int bet = 0;
  bool hasSatDown = false;     // the others see its gun
  int freezeShots = 0;         // paid for, and not yet fired
  int freezeNets = 0;          // fired, and not yet reported
  std::optional<int> lastHit;  // the shot whose fish may still be slowed
  // For company, tests and drive scripts, by fish type: the next net on such a fish kills it.
  std::map<int, Luck> doomed;

  explicit Gunner(Player& player);
  void Tick() override;

  // In a power room it is below the room's own, since the clients spend their last energy there at ever lower bets.
  int LeastBet() const;
  // By what the player has unlocked, forged and owns.
  int HighestBet() const;
  // Whether the room offers that bet, unlocked or not.
  bool RoomOffers(int64_t wanted) const;

  void Fire(int shotId, Shot shot) { shots_[shotId] = {shot, ticks_}; }
  // A shot hits once.
  std::optional<Shot> TakeShot(int shotId);
  bool HasShotsInFlight() const { return !shots_.empty(); }
  // Whether one of its guns can have fired such a shot by now; if so, that counts. It asks only for what no honest
  // player ever exceeds, even when a link stalls and then delivers all at once.
  bool TakeTurn(int gun, int level);

  // Tells the table. Meanwhile the gun fires `level` times its bet.
  void StartStatus(int status, int seconds, int level = 1);
  void EndStatus(int status);
  bool HasStatus(int status) const;
  int GunLevel() const;
  void DescribeStatuses(Player& newcomer) const;

 private:
  struct Bullet {
    Shot shot;
    int firedAt = 0;
  };
  static constexpr int kGuns = 3;  // the main one, and the sides of a split one
  struct Status {
    int endsAt = 0;
    int level = 1;
    std::array<int, kGuns> shotsLeft{};  // that it allows, be they late
    bool isOver = false;                 // the table has been told
  };

  bool HasViolentGun() const;
  // One that still allows that gun a shot, among those of which `suits(id, status)` is true.
  template <class Suits>
  Status* FindFor(int gun, Suits suits);
  bool KeepsPace(int gun);
  void SendStatus(Player& listener, int id, const Status& status) const;
  void EndLateStatuses();
  void SendHeartbeat();

  Player& player_;
  int ticks_ = 0;
  std::map<int, Bullet> shots_;
  std::map<int, Status> statuses_;
  std::array<int64_t, kGuns> nextShotAt_{};  // in milliseconds of play
  const bool cameWithViolentGun_;            // on which the client relies for the whole visit
};

}  // namespace localserver
