#pragma once

#include <map>
#include <optional>

#include "localserver/room/session/RoomHandlers.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"

namespace localserver {

using FishMsg = ZQ_GameUdpMsgType;

// The fish that follow a report. Their number goes by the message's length.
std::vector<UdpShotDeadFishInfoDef> ReadFish(RecordReader& rest);

// A player's gun: its bet, its timed statuses and its shots in flight. It also sends the player's heartbeat.
class Gunner : public State {
 public:
  struct Shot {
    int bet = 0;
    int level = 0;
    int firedAt = 0;
  };

  int bet = 0;
  bool hasSatDown = false;  // the others see its gun
  int freezeShots = 0;      // paid for, and not yet fired
  int freezeNets = 0;       // fired, and not yet reported

  explicit Gunner(Player& player) : player_(player) {}
  void Tick() override;

  // Whether the room offers that bet, unlocked or not.
  bool RoomOffers(int64_t wanted) const;

  void Fire(int shotId, int shotBet, int level) { shots_[shotId] = {shotBet, level, ticks_}; }
  // A shot hits once.
  std::optional<Shot> TakeShot(int shotId);
  bool HasShotsInFlight() const { return !shots_.empty(); }

  // Tells the table. Meanwhile the gun fires `level` times its bet.
  void StartStatus(int status, int seconds, int level = 1);
  void DescribeStatuses(Player& newcomer) const;

 private:
  struct Status {
    int endsAt = 0;
    int level = 1;
  };

  void SendStatus(Player& listener, int id, const Status& status) const;
  void SendHeartbeat();

  Player& player_;
  int ticks_ = 0;
  std::map<int, Shot> shots_;
  std::map<int, Status> statuses_;
};

}  // namespace localserver
