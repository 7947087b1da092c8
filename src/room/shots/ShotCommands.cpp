/*
 * Keeps the books of shots: charges the shooters, counts the own shots that are still unanswered,
 * and settles refusals. An own shot is booked and paid for when it is fired; the server's echo
 * then only lowers the waiting count, while other seats pay when their shot is reported. Each
 * fired shot overwrites the table's one m_lastBaseShot, so a handler fills it before it prices the
 * shot, and whoever needs it must read it before the next shot. Virtual nets go to the room's
 * driver as queued records.
 */
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/core/SpareEntries.h"
#include "models/room/Me.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/ShotRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/seat/SeatPanels.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/shots/GeneralInfos.h"

using namespace room_net;

namespace {

using ShotType = Room::ShotType;

// Net places arrive in hundredths of a world unit: 250 stands for 2.5.
constexpr float kNetUnitsAUnit = 100;

int ShotTypeOf(int specialType, ShotType otherwise = ShotType::SHOT_NORMAL) {
  switch (specialType) {
    case UdpNewShotReqDef::kLightning:
      return static_cast<int>(ShotType::SHOT_LIGHTINT);
    case UdpNewShotReqDef::kLaser:
      return static_cast<int>(ShotType::SHOT_LASER);
    case UdpNewShotReqDef::kStorm:
      return static_cast<int>(ShotType::SHOT_STORM);
    default:
      return static_cast<int>(otherwise);
  }
}

// What both shot records call by the same names.
template <class Shot>
void TakeAimAndBet(LogicShotInfo& last, const Shot& shot) {
  last.fAngleValue = shot.sAngleValue;
  last.iShotLevel = shot.cShotLevel;
  last.iBetValue = shot.usBetValue;
  last.iShowShot = 0;
}

template <class Shot>
void TakeLock(LogicShotInfo& last, const Shot& shot) {
  last.iLockedMainId = shot.uLockedMainId;
  last.iLockedSubId = shot.usLockedSubId;
  last.iLockedTarget = shot.cLockedTarget;
}

void TakeNewShot(LogicShotInfo& last, const UdpNewShotReqDef& shot) {
  TakeAimAndBet(last, shot);
  last.iShotID = shot.usShotID;
  last.iPos = shot.Seat();
  last.iVirtual = shot.Gun();
}

// Level 3 at a bet of 10 costs 30, and 60 for two hits.
int PriceOf(const LogicShotInfo& shot, int hits = 1) { return shot.iShotLevel * shot.iBetValue * hits; }

// The player's own maximum counts even below the match's minimum: with a minimum of 100 and a
// maximum of 50, a bet of 50 counts and one of 20 doesn't. Without a match configuration only the
// maximum counts.
bool CountsInMatch(const ZQ_GamePlayerNode& player, int bet) {
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  return (match && bet >= match->m_iMatchChangeBetMin) || static_cast<uint32_t>(bet) == player.m_iCurMaxBetValue();
}

// Only a recent shot can still be refunded.
void RememberCharge(std::map<int, int>& charges, int shotId, int charge) {
  // Booking shot 1500 drops the entry of shot 500, so consecutive ids leave at most 1000 entries.
  constexpr int kRecentShots = 1000;
  static SpareEntries<int, int> spare;
  spare.Erase(charges, shotId - kRecentShots);
  spare.Set(charges, shotId, charge);
}

struct Shots : RoomHandler<ZQ_GameUdpGunCommand> {
  // The own bullet flies and is paid for at once; the server's echo only confirms it.
  void BookOwn(const UdpNewShotReqDef& shot) {
    ZQ_GamePlayerNode& me = room::Me();
    LogicShotInfo& last = tableItem()->m_lastBaseShot;
    const bool penetrates = me.m_dicLogicGunStatus.contains(Room::GUNBASE_PENETRATE_STATUS);
    // Filled before Charge: PriceOf reads the level and bet from this record, and Charge writes
    // into it the amount that RememberCharge stores.
    TakeNewShot(last, shot);
    TakeLock(last, shot);
    last.iShotType = ShotTypeOf(shot.cSpecialType, penetrates ? ShotType::SHOT_PENETRATE : ShotType::SHOT_NORMAL);
    last.iPenetrateNum(1);
    last.iCostOffType = shot.usClientFreeShot;

    // Independent of the price: a free shot uses up a match shot as well.
    if (globalParam()->m_bIsMatchRoom && CountsInMatch(me, last.iBetValue)) me.ReduceMatchShotNum(1);
    const bool isFree = shot.usClientFreeShot == kFreeShotMark || tableItem()->ShotsAreFree();
    Charge(me, isFree ? 0 : PriceOf(last));
    me.SetAlreadyShotReq(false, last.iVirtual);
    // A shot fired while this is set has been charged, but isn't counted and can't be found in the
    // charge history.
    if (tableItem()->m_bNewerGuiding) return;

    ++me.m_iCurExistsShot;
    ++me.m_iShotReqConfirCount;
    ++me.m_iAllShotNum;
    RememberCharge(me.m_dicShotMoneyHistroy, shot.usShotID, last.charge);
    std::erase(me.m_lisFailShot, shot.usShotID);
    if (!Global::need_log) return;
    ++me.m_reduceMoneyLog[shot.usBetValue][shot.cShotLevel];
    me.m_iReduceMoneyTotal += last.charge;
  }

  // A free match takes a shot instead of money. The counter follows by the `charge` of the record.
  void Charge(ZQ_GamePlayerNode& shooter, int price) {
    const bool inFreeMatch = globalParam()->m_bIsFreeMatchRoom;
    // A free shot has price 0 but still takes one from a free match's count.
    tableItem()->m_lastBaseShot.charge = inFreeMatch ? 0 : price;
    inFreeMatch ? shooter.ReduceFreeMatchShotNum(1) : shooter.ReduceMoney(price);
  }

  void Relayed(const UdpNewShotReqDef& shot) {
    const auto shooter = PlayerAt(shot.Seat());
    if (!shooter || !ZQ_GamePlayerNode::IsGun(shot.Gun())) return;
    LogicShotInfo& last = tableItem()->m_lastBaseShot;
    TakeNewShot(last, shot);
    last.iShotType = ShotTypeOf(shot.cSpecialType == UdpNewShotReqDef::kStorm ? 0 : shot.cSpecialType);
    Confirm(*shooter, last.iVirtual, PriceOf(last));
  }

  void Fired(const UdpShotResDef& shot) {
    const auto shooter = PlayerAt(shot.cPos);
    if (!shooter || !ZQ_GamePlayerNode::IsGun(shot.cVirtualPos)) return;
    LogicShotInfo& last = tableItem()->m_lastBaseShot;
    TakeAimAndBet(last, shot);
    TakeLock(last, shot);
    last.iShotID = shot.cShotID;
    last.iShotType = ShotTypeOf(shot.cSpecialType);
    last.iPos = shot.cPos;
    last.iVirtual = shot.cVirtualPos;
    last.iPenetrateNum(shot.cPenetrateNum);
    // Paid for every hit it can make: level 2, bet 10 and a penetration of 3 cost 60.
    Confirm(*shooter, last.iVirtual, tableItem()->ShotsAreFree() ? 0 : PriceOf(last, last.iPenetrateNum()));
  }

  // Own shots were charged in BookOwn, so charging here too would take the money twice; only the
  // waiting count falls. Other seats are charged now, as nothing was booked for them before.
  void Confirm(ZQ_GamePlayerNode& shooter, int gun, int price) {
    if (IsOwnSeat(shooter.m_iTableNumExtra)) {
      --shooter.m_iShotReqConfirCount;
      ++shooter.m_iResponseShotNum;
      // exchange returns the old value and leaves true behind, so later echoes don't report again.
      if (!std::exchange(command.firstShotConfirmed, true)) Report(Milestone::FirstShot);
      return;
    }
    Charge(shooter, price);
    shooter.SetAlreadyShotReq(true, gun);  // counts the shot and stamps its time
    shooter.SetAlreadyShotReq(false, gun);
  }

  void Refused(const UdpShotFailNoticeDef& refusal) {
    if (!ZQ_GameTableItem::IsRoomSeat(refusal.cPos)) return;
    tableItem()->m_playerShotNumArr[refusal.cPos] = 0;
    if (!IsOwnSeat(refusal.cPos)) return;

    ZQ_GamePlayerNode& me = room::Me();
    ++me.iTotalErrorNum;
    // A refusal is an answer too: it settles one waiting request as Confirm does, and also takes
    // the bullet off the existing ones that BookOwn counted.
    ++me.m_iResponseShotNum;
    --me.m_iCurExistsShot;
    --me.m_iShotReqConfirCount;
    me.m_lisFailShot.push_back(refusal.cShotID);
    Log::Info("UDP_SHOT_FALI_NOTICE_MSG, type:{}", refusal.cFailType);
    // The server's total replaces the local sum, so refunding the charge as well would credit it
    // twice.
    if (ShotResult{refusal.cFailType} == ShotResult::GoldIsOutOfStep) {
      AdoptServerGold(Joined(refusal.iRealMoneyHigh, refusal.iRealMoneyLow));
    } else {
      Refund(refusal);
    }
  }

  void AdoptServerGold(int64_t gold) {
    if (globalParam()->IsPowerRoom()) return Log::Error("UDP_SHOT_FALI_NOTICE_MSG, type:2  ");
    room::Me().SetRealGold(gold);
    if (const auto money = MoneyPanel()) money->ResetMoney(gold, room::Me().m_iDisplayPos);
    Log::Error("UDP_SHOT_FALI_NOTICE_MSG, type:2  {}", gold);
  }

  void Refund(const UdpShotFailNoticeDef& refusal) {
    ZQ_GamePlayerNode& me = room::Me();
    // The charge of such a shot was booked as 0, so only the shot itself goes back.
    if (globalParam()->m_bIsFreeMatchRoom) return me.AddFreeMatchShotNum(1);
    if (globalParam()->m_bIsMatchRoom) me.AddMatchShotNum(1);
    // An id without an entry, for instance one already dropped as too old, refunds 0.
    const auto booked = me.m_dicShotMoneyHistroy.find(refusal.cShotID);
    // The UI mediator hears of the refusal next: it gives the counter the same amount, and then clears the entry.
    const int charge = booked == me.m_dicShotMoneyHistroy.end() ? 0 : booked->second;
    me.AddMoney(charge);
    if (ShotResult{refusal.cFailType} == ShotResult::BetIsNotAllowed) me.ChangeMinBet();
    if (!Global::need_log) return;
    me.m_iAddMoneyShotFailTotal += charge;
    ++me.m_addMoneyFailShotLog[charge];
  }

  void FreezeFired(const UdpFreezeReqDef& shot) {
    const auto shooter = PlayerAt(shot.cPos);
    if (!shooter) return;
    LogicShotInfo& last = tableItem()->m_lastBaseShot;
    last.iShotID = shot.cShotID;
    last.fAngleValue = 0;
    last.iSignFlag = 0;
    last.iShotLevel = 0;
    last.iShotType = static_cast<int>(ShotType::SHOT_FREEZE);
    last.iPos = shot.cPos;
    last.iExtraData = shot.uiSpeShotExtraInfo;
    last.iShowShot = 0;
    shooter->m_activeTime = RoomNowMs();
    if (!IsOwnSeat(shot.cPos)) return;
    shooter->SetAlreadyShotReq(false, ZQ_GunBase::kMainGun);
    ++shooter->m_iCurExistsShot;
  }

  // Only for other seats. The record is borrowed from the driver and moved into its queue, so it
  // must be complete before AddNetGeneral and not used after.
  void NetOpened(const VirtualNet& net) {
    const auto shooter = PlayerAt(net.cPos);
    if (!shooter || IsOwnSeat(net.cPos)) return;
    ZQ_GameContain& driver = *ZQ_GameContain::Instance();
    std::shared_ptr<NetGeneralInfo> record = driver.GetIdleNetGeneral();
    record->iNetID = -1;
    record->netClassType = Room::NET_VIRTUAL;
    record->netType = Room::SHOT_NORMAL;
    record->iPos = net.cPos;
    record->position = Vec3(net.usNetX, net.usNetY, net.usNetZ) / kNetUnitsAUnit;
    record->iBetValue = shooter->m_iCurBetValue;
    if (!shooter->m_equipmentWeapons.empty()) record->iGunID = shooter->m_equipmentWeapons.front().sPropID;
    driver.AddNetGeneral(std::move(record));
  }

  void LaserSwitched(const ContinueShotNoticeDef& notice) {
    const auto shooter = PlayerAt(notice.cPos);
    // A status beyond kEnds is dropped, not taken for an end; the own laser isn't switched from
    // here.
    if (!shooter || IsOwnSeat(notice.cPos) || notice.cStatus > ContinueShotNoticeDef::kEnds) return;
    shooter->m_iLaserShotStatus = notice.cStatus == ContinueShotNoticeDef::kStarts;
  }
};

// Pet shots share Fired, so they are priced and confirmed like a gun's.
const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_NEW_SHOT_REQ_MSG, &Shots::Relayed},
    {Udp::UDP_SHOT_RES_MSG, &Shots::Fired},
    {Udp::UDP_PET_SHOT_MSG, &Shots::Fired},
    {Udp::UDP_SHOT_FALI_NOTICE_MSG, &Shots::Refused},
    {Udp::UDP_FREEZE_REQ_MSG, &Shots::FreezeFired},
    {Udp::UDP_VIRTUAL_NET_REQ_RES, &Shots::NetOpened},
    {Udp::UDP_CONTINUED_SHOT_STATUS, &Shots::LaserSwitched},
};

}  // namespace

void ZQ_GameUdpGunCommand::BookOwnShot(const UdpNewShotReqDef& shot) { Shots{*this}.BookOwn(shot); }
