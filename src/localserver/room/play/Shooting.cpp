// Shots, and what they catch.

#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "net/records/room/ShotRecords.h"

namespace localserver {

namespace {

constexpr double kReturn = 0.96;  // of the gold that is bet, in the long run
constexpr int kHighestLevel = 5;
constexpr int kFreeShotMark = 2;

enum ShotResult : uint8_t { kFired = 0, kBetIsNotAllowed = 1, kGoldIsOutOfStep = 2, kShotIsWrong = 3 };

// Each with its chance for a point of the dead fish's score.
struct Drop {
  uint16_t propId;
  double chance;
};
constexpr Drop kDrops[] = {
    {ZQ_PropManage::g_iRedGemID, 0.008},
    {ZQ_PropManage::m_sc_iLockFishCardID, 0.002},
    {ZQ_PropManage::m_sc_iLockScreenCardID, 0.002},
};

ShotResult Charge(Player& player, const UdpNewShotReqDef& shot) {
  const bool isSound = shot.usCheckShotID == ShotCheckValue(shot.usShotID) && shot.usClientFreeShot != kFreeShotMark &&
                       shot.cShotLevel >= 1 && shot.cShotLevel <= kHighestLevel;
  if (!isSound) return kShotIsWrong;
  const int64_t bet = shot.usBetValue;
  if (!player.Get<Gunner>().RoomOffers(bet) || bet > player.account.gunBet) return kBetIsNotAllowed;
  return Take(player.account, kGold, bet * shot.cShotLevel) ? kFired : kGoldIsOutOfStep;
}

void Fire(Player& player, const UdpNewShotReqDef& shot) {
  if (const ShotResult result = Charge(player, shot); result != kFired) {
    const int64_t gold = player.account.gold;
    return player.SendFish(FishMsg::UDP_SHOT_FALI_NOTICE_MSG,
                           UdpShotFailNoticeDef{.cPos = static_cast<uint8_t>(player.seat),
                                                .cFailType = result,
                                                .cShotID = shot.usShotID,
                                                .iRealMoneyHigh = static_cast<uint32_t>(gold >> 32),
                                                .iRealMoneyLow = static_cast<uint32_t>(gold)});
  }
  player.Get<Gunner>().Fire(shot.usShotID, shot.usBetValue, shot.cShotLevel);
  UdpNewShotReqDef echo = shot;
  echo.cPosAndShotPos = player.seat << 4 | (shot.cPosAndShotPos & 0xF);
  player.table->SendFish(FishMsg::UDP_NEW_SHOT_REQ_MSG, echo);
}

// The fish that one net has caught, and what they dropped.
class Catch {
 public:
  std::vector<UdpShotDeadFishInfoDef> dead;
  std::vector<UdpDeadFishExtraInfoDef> drops;

  Catch(Player& player, Gunner::Shot shot)
      : account_(player.account), chance_(player.room.server.chance), shot_(shot) {}

  // The fish under a net share its stake, so a net is worth the same wherever it opens.
  void Haul(Sea& sea, const std::vector<Sea::Fish*>& netted) {
    for (const Sea::Fish* fish : netted) {
      const int score = TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(fish->type);
      if (score == 0 || !chance_.Of("kills").Happens(kReturn * shot_.level / netted.size() / score)) continue;
      Grant(account_, kGold, int64_t{score} * shot_.bet);
      account_.experience += score;
      dead.emplace_back(fish->Name()).cExtraInfo = DropSomething(score);
      sea.Remove(*fish);
    }
  }

 private:
  bool DropSomething(int score) {
    for (const Drop& drop : kDrops) {
      if (!chance_.Of("drops").Happens(drop.chance * score) || !Grant(account_, drop.propId, 1)) continue;
      drops.push_back({.sPropID1 = drop.propId, .cPropOneNum = 1});
      return true;
    }
    return false;
  }

  Account& account_;
  ChanceStreams& chance_;
  Gunner::Shot shot_;
};

// The table hears of a net that caught nothing too: that ends the bullet on the others' screens.
void Hit(Player& player, const UdpShotNetReqDef& report, RecordReader& rest) {
  if (report.usCheckID != ShotCheckValue(report.cShotID)) return;
  const std::optional<Gunner::Shot> shot = player.Get<Gunner>().TakeShot(report.cShotID);
  if (!shot) return;
  Sea& sea = player.table->Get<Sea>();
  Catch caught(player, *shot);
  caught.Haul(sea, sea.Find(ReadFish(rest)));
  const UdpShotNetReqDef head{.cFishNum = static_cast<uint8_t>(caught.dead.size()),
                              .cPos = static_cast<uint8_t>(player.seat),
                              .cIsMatchShot = 1,  // which says that it is none
                              .cShotID = report.cShotID,
                              .usBetValue = static_cast<uint32_t>(shot->bet)};
  player.table->SendFish(FishMsg::UDP_SHOT_NET_REQ_MSG, head, caught.dead, caught.drops);
}

const FishHandlers kHandlers = {
    {FishMsg::UDP_NEW_SHOT_REQ_MSG, Fire},
    {FishMsg::UDP_SHOT_NET_REQ_MSG, Hit},
};

}  // namespace

}  // namespace localserver
