#pragma once

#include <memory>

#include "net/RecordReader.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/LogicRecords.h"
#include "room/net/RoomModels.h"

class PerformFishInfo;

// The server's word on one hit or blast. Settling it lists its dead fish on the table, for the mediators to kill, and
// pays the seat that fired. "Points" are multiples of the bet.
class HitResult : RoomModels {
 public:
  HitResult(const RoomModels& models, int type, ByteView message) : RoomModels(models), type_(type), fish_(message) {}

  void Settle();

  // The pop-up of a big win.
  static void ShowBigGold(int64_t gold, float delaySeconds = 1);

 private:
  bool IsOfBullet() const;
  bool IsOfSupportWeapon() const;
  bool IsBlast() const;
  bool IsBigKill() const { return performance_ || IsBlast(); }
  int64_t Points() const;
  int64_t GoldOfFish() const;

  bool FindPerformance();
  void EndOwnShot();
  void TakeMatchScore();
  bool ChargesSpecialGun() const;
  void ListDeadFish();
  LogicFishDeadInfo DeadFishOf(const UdpShotDeadFishInfoDef& sent, RecordReader& drops) const;
  void Count(const LogicFishDeadInfo& fish);
  void PriceBigKill();
  void Pay();
  void RewardOwnSeat();
  void Celebrate();
  void CountMissionFish();
  void Audit();

  int type_;
  RecordReader fish_;
  UdpShotNetReqDef head_;
  Ref<ZQ_GamePlayerNode> shooter_;  // empty when it has left meanwhile
  bool own_ = false;
  bool chargesGun_ = false;

  // The special fish whose performance killed these, if one did.
  int performer_ = 0;
  std::shared_ptr<PerformFishInfo> performance_;
  bool paysInBursts_ = false;

  int64_t taxedPoints_ = 0;
  int64_t untaxedPoints_ = 0;
  int64_t extraPoints_ = 0;
  bool hasRelatedFish_ = false;
  int64_t gold_ = 0;
  int64_t goldWithoutCoins_ = 0;  // the part of it that no coins bring to the counter
};
