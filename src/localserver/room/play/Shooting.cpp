// Shots, and what their nets catch.

#include "localserver/room/play/Catch.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/ShotRecords.h"

namespace localserver {

namespace {

// What the two records of a shot have in common.
struct Order {
  uint16_t id;
  uint16_t checkValue;
  int64_t bet;
  int gun;
  int level;
  bool claimsToBeFree;
  bool isForEnergy;
};

ShotResult Charge(Player& player, const Order& order) {
  const bool isSound = order.checkValue == ShotCheckValue(order.id) && !order.claimsToBeFree &&
                       order.isForEnergy == PlaysForEnergy(player);
  if (!isSound) return ShotResult::ShotIsWrong;
  Gunner& gunner = player.Get<Gunner>();
  const bool isAllowed = gunner.RoomOffers(order.bet) && order.bet <= gunner.HighestBet();
  if (!isAllowed) return ShotResult::BetIsNotAllowed;
  const RoomRules::Row& rules = RoomRules::Of(player.room.type);
  if (rules.letsFire && !rules.letsFire(player, order.bet)) return ShotResult::ShotIsWrong;
  if (!gunner.TakeTurn(order.gun, order.level)) return ShotResult::ShotIsWrong;
  if (PayForShot(player, order.bet * order.level)) return ShotResult::Fired;
  // The other answer would set the seat's gold, which only a room that plays for gold can take.
  const bool costsGold = !PlaysForEnergy(player) && !rules.takeFreeShot;
  return costsGold ? ShotResult::GoldIsOutOfStep : ShotResult::ShotIsWrong;
}

void Refuse(Player& player, uint16_t shotId, ShotResult result) {
  const int64_t balance = BalanceOf(player);
  player.SendFish(FishMsg::UDP_SHOT_FALI_NOTICE_MSG,
                  UdpShotFailNoticeDef{.cPos = player.seat,
                                       .cFailType = static_cast<uint8_t>(result),
                                       .cShotID = shotId,
                                       .iRealMoneyHigh = static_cast<uint32_t>(balance >> 32),
                                       .iRealMoneyLow = static_cast<uint32_t>(balance)});
}

// `tell` lets the table know of a shot that has been paid.
void Fire(Player& player, const Order& order, const auto& tell) {
  if (const ShotResult result = Charge(player, order); result != ShotResult::Fired) {
    return Refuse(player, order.id, result);
  }
  const Shot shot{static_cast<int>(order.bet), order.level};
  player.Get<Gunner>().Fire(order.id, shot);
  tell();
  RoomHooks::Raise(&RoomHooks::Row::shotFired, player, shot);
}

void FireForGold(Player& player, const UdpNewShotReqDef& shot) {
  const bool claimsToBeFree = shot.usClientFreeShot == kFreeShotMark;
  UdpNewShotReqDef echo = shot;
  echo.cPosAndShotPos = UdpNewShotReqDef::PackSeatAndGun(player.seat, shot.Gun());
  // Clients take over a shot's lock only from the second of these.
  const auto tell = [&] {
    player.SendFish(FishMsg::UDP_NEW_SHOT_REQ_MSG, echo);
    for (Player* other : player.table->Players()) {
      if (other != &player) other->SendFish(FishMsg::UDP_SHOT_RES_MSG, UdpShotResDef::Of(echo));
    }
  };
  Fire(player, {shot.usShotID, shot.usCheckShotID, shot.usBetValue, shot.Gun(), shot.cShotLevel, claimsToBeFree, false},
       tell);
}

void FireForEnergy(Player& player, const UdpShotResDef& shot) {
  const bool claimsToBeFree = shot.usClientFreeShort == kFreeShotMark;
  UdpShotResDef echo = shot;
  echo.cPos = player.seat;
  echo.cPenetrateNum = 1;  // the others multiply the cost by it
  Fire(player, {shot.cShotID, shot.usCheckID, shot.usBetValue, shot.cVirtualPos, shot.cShotLevel, claimsToBeFree, true},
       [&] { player.table->SendFish(FishMsg::UDP_PET_SHOT_MSG, echo); });
}

double StakeOf(Player& player, const Shot& shot) {
  const RoomRules::Row& rules = RoomRules::Of(player.room.type);
  return shot.level * (rules.luck ? rules.luck(player, shot) : 1);
}

// The table hears of a net that caught nothing too: that ends the bullet on the others' screens.
void Hit(Player& player, const UdpShotNetReqDef& report, RecordReader& rest) {
  if (report.usCheckID != ShotCheckValue(report.cShotID)) return;
  const std::optional<Shot> shot = player.Get<Gunner>().TakeShot(report.cShotID);
  if (!shot) return;
  player.Get<Gunner>().lastHit = report.cShotID;
  Catch caught = Catch::OfBullet(player, shot->bet);
  caught.head.cShotID = report.cShotID;
  const std::vector<Sea::Fish*> netted = player.table->Get<Sea>().Find(ReadFish(rest));
  for (Sea::Fish* fish : netted) fish->isSought |= !player.IsCompany();
  if (!netted.empty()) caught.Haul(netted, StakeOf(player, *shot));
  caught.Settle();
}

const FishHandlers kHandlers = {
    {FishMsg::UDP_NEW_SHOT_REQ_MSG, FireForGold},
    {FishMsg::UDP_PET_SHOT_MSG, FireForEnergy},
    {FishMsg::UDP_SHOT_NET_REQ_MSG, Hit},
    {FishMsg::UDP_PET_SHOT_NET_MSG, Hit},
};

}  // namespace

}  // namespace localserver
