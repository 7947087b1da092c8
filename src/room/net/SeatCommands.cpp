/*
 * Fills a table's seats from the fish socket's messages: who sits where, with what money, bet and
 * weapons, and at which place on the screen. kRoutes leads four message types to Seats, which
 * writes into the room's models and raises inside messages when a player sits down or moves.
 * InfoTold enters a player through Occupy; PlaceTaken or WeaponsTold then seats them through
 * SitDown. The command also remembers leavers for a short time, so that a notice overtaken by the
 * leave doesn't fill the seat again.
 */
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Money.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/HighestBet.h"
#include "models/room/Me.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/session/GDUtil.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

// Comes in the cost field of the reply to a seat request, in place of a price.
constexpr int kSeatTaken = -1;
constexpr int kLastDisplayPos = 5;
constexpr double kSecondsOfALateNotice = 2;

void TakeSeatInfo(ZQ_GamePlayerNode& player, const PlayerExtraInfoNoticeDef& info, const Room& room) {
  player.m_iOnlineGiftValue = info.cOnlineGiftValue;
  player.SetYinhMoney(Global::yinhMoney);
  player.m_iCurExpLevel = info.cCurExpLevel;
  player.m_iCurExpValue = info.iCurExpValue;
  // The bet is capped at the room's highest: 500 told in a room that allows 100 becomes 100.
  player.m_iCurBetValue = std::min<uint32_t>(info.cBetValue, ZQ_RoomProfiles::GetMaxGunBet(room.m_iRoomType));
  player.m_iDisplayPos = info.cDisplayPos;
  player.m_iBlood = info.sBlood;
  player.m_iMaxBlood = info.sBloodUpperLimit;
  player.m_iEquipGunSeatPropId = info.sGunSeatPropId;
  if (room.IsPowerRoom()) {
    // Replaces the gun seat taken just above. A power room also leaves the gold as it was.
    player.m_iEquipGunSeatPropId = ZQ_GunBase::EnergyRoomGunId();
  } else {
    player.SetRealGold(Joined(info.iGoldNumHigh, info.iGoldNumLow));
  }
  player.m_iVipLev = info.cVipType;
  player.CalculateHitFrameAddSpeed();
  player.m_iMatchCurPoint = info.usMatchPoint;
  player.m_iIntegral(info.iSecondMoney);
}

void TakeRoomLimits(Room& room, const MyselfExtraRes& info) {
  room.m_iFireSpeed = info.usFireSpeed;
  room.m_fMoveSpeed = info.cMoveSpeed;
  room.m_iShotMaxNum = info.cShotMaxNum;
  room.m_fShotMoveMaxSpeed = info.cShotMoveMaxSpeed;
  room.m_iPowerMaxNum = info.uiPowerMax;
  room.m_iBuyFrenzySecondMoney = info.cBuyFrenzySecondMoney;
  room.m_iBuyShoutSecondMoney = info.cBuyShoutSecondMoney;
  room.m_iNewTaskBeginMonth = info.cNewTaskBeginMonth;
  room.m_iNewTaskBeginDay = info.cNewTaskBeginDay;
  room.m_iNewTaskEndMonth = info.cNewTaskEndMonth;
  room.m_iNewTaskEndDay = info.cNewTaskEndDay;
}

void TakeProgress(ZQ_GamePlayerNode& own, const MyselfExtraRes& info) {
  own.m_iCurPower = info.uiCurPower;
  highest_bet::Unlock(own, info.usCurMaxBetValue);
  own.m_iNextBetValue = info.usNextBetValue;
  own.m_iNextBetRedGemValue = info.uiNextBetRedGem;
  own.m_iNextBetAwardGold = info.uiNextBetAwardGold;
  own.m_iCanReliefCount = info.cCanReliefCount;
  own.m_iCurAwardFishNum = info.cPhoneAwardStepCatched;
  own.m_iNeedAwardFishNum = info.cPhoneAwardStepNeedCatch;
  own.m_iCurAwardPoolGoldNum = info.uiPhoneAwardPool;
  // The total is kept twice: divided here, which OwnInfoTold needs for the no-fire limit, and
  // undivided in the next field.
  own.m_iInfullCount = info.uiTotalInfullNum / rules::kHundredths;
  own.m_iInfullCountWithPoint = info.uiTotalInfullNum;
  own.m_iMatchLeftShotNumFromServer = info.uiMatchLeftShotNum;
  // The server's number less the count held here: 100 told with a count of 3 leaves 97.
  own.m_iMatchLeftShotNum = own.m_iMatchLeftShotNumFromServer - own.m_iShotReqConfirCount;
  own.m_iMatchCurPoint = info.uiMatchCurPoint;
  own.m_iMatchSignUpCount = info.uiMatchSignupCount;
  own.m_iMatchHighestPoint = info.uiMaxMatchPoint;
  own.m_iCurWeekMatchPoint = info.uiCurWeekMatchPoint;
  own.m_bNewTask = info.HasNewTask();
  own.m_iNewTaskStep = info.NewTaskStep();
  own.m_iAllShotNum = info.sAllNum;
}

// Rebuilds the whole map from display place to seat, so a place just left doesn't keep its old
// seat. A player in seat 2 at place 4 gives entry 4 the value 2; places without a player hold
// kNoSeat.
void IndexDisplayPositions(ZQ_GameTableItem& table) {
  table.m_arrPlayerSIndex.fill(kNoSeat);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    const auto player = table.PlayerAt(seat);
    if (player && table.IsRoomSeat(player->m_iDisplayPos)) table.m_arrPlayerSIndex[player->m_iDisplayPos] = seat;
  }
}

struct Seats : RoomHandler<ZQ_GameUdpGunCommand> {
  // The main socket tells who leaves, and may overtake what this one still tells of that player's seat.
  void InfoTold(const PlayerExtraInfoNoticeDef& info) {
    // Occupy writes into the seat array by this number, so one that is no seat must stop here.
    if (!ZQ_GameTableItem::IsRoomSeat(info.cPos)) return;
    // Only a free seat is checked for a leaver. While somebody sits there, the notice updates that
    // player.
    if (!PlayerAt(info.cPos) && command.HasJustLeft(info.iUserID)) return;
    ZQ_GamePlayerNode& player = Occupy(info.cPos, info.iUserID);
    TakeSeatInfo(player, info, *globalParam());
    if (player.getMoney() < 0 || player.m_iIntegral() < 0) ShowExitAlert("玩家信息获取错误，请退出重进");
    // Comes after the check for negative amounts, so the loan can't hide an error, and before
    // m_starMoney is taken, which therefore includes the lent 1.
    if (player.getMoney() == 0 && globalParam()->m_iRoomType == ROOM_FREE_MATCH) {
      player.AddMoney(1);  // lent, since a seat without any can't fire
      if (IsOwnSeat(info.cPos)) Global::g_bIsRendMoney = true;
    }
    player.m_starMoney = player.getMoney();
    std::erase_if(player.m_strNickName, [](char c) { return c == '\0' || c == ' '; });
  }

  // The fish socket may tell of a newcomer before the main socket does.
  ZQ_GamePlayerNode& Occupy(int seat, int userId) {
    // Whoever sits there already is kept, and userId is used only for a newcomer.
    if (const auto player = PlayerAt(seat)) return *player;
    const auto newcomer = std::make_shared<ZQ_GamePlayerNode>();
    newcomer->m_iTableNumExtra = seat;
    newcomer->m_iUserID = userId;
    tableItem()->m_ArrSPlayers[seat] = newcomer;
    // Both arrays hold the same object, one by the server's seat number and one by the client's,
    // so a change through either is seen in both.
    tableItem()->m_ArrCPlayers.at(DealPlayerDataUtil::SChangeC(seat)) = newcomer;
    return *newcomer;
  }

  void OwnInfoTold(const MyselfExtraRes& info) {
    Room& room = *globalParam();
    ZQ_GamePlayerNode& me = room::Me();
    TakeRoomLimits(room, info);
    TakeProgress(me, info);
    Global::extraObj = std::make_shared<MyselfExtraRes>(info);
    // Needs the m_iInfullCount that TakeProgress has just set.
    room.m_iNoFireLimtTime = ZQ_RoomProfiles::GetNoFireLimitTime(room.m_iRoomType, me.m_iInfullCount);

    const int64_t minBet = ZQ_RoomProfiles::GetMinGunBet(room.m_iRoomType);
    // A power room has no lowest bet to meet. Elsewhere, a player whose highest bet is below the
    // room's lowest is told to leave.
    if (room.IsPowerRoom() || me.m_iCurMaxBetValue_Sever >= minBet) return;
    ShowExitAlert(fmt::format("此房间需{}倍炮才可进入\n请选择其他房间", Global::CLIENT_BET * minBet));
    EndLoading();
  }

  // Serves both the first seating and later moves, told apart by m_bAlreadySitedown. A refusal is
  // shown only to the own player and, like a place out of range, changes nothing.
  void PlaceTaken(const SelectSeatReq& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    const bool own = IsOwnSeat(reply.cPos);
    if (own && reply.cCostMoney == kSeatTaken) return ShowRoomTip("该位置已有其他玩家");
    if (reply.cSelectSeat < 0 || reply.cSelectSeat > kLastDisplayPos) return;

    // The old place is kept, because the message about a move names both.
    const int before = std::exchange(player->m_iDisplayPos, reply.cSelectSeat);
    if (tableItem()->m_bNewerGuiding && !own) {
      // During the guide, others are only marked as seated; no aircraft is raised for them.
      player->m_bAlreadySitedown = true;
    } else if (player->m_bAlreadySitedown) {
      Raise(ZQ_GameUdpGunCommand::CHANGE_SEAT, Value::ListOf(reply.cPos, before, reply.cCostMoney));
      player->m_lastChangeSeatTime = RoomNowSeconds();
    } else {
      SitDown(*player);
      if (own) {
        player->ChangeBetReq(ChooseStartingBet());
        player->m_LimitSpeakerId.clear();
      }
    }
    // Runs last, since it reads the display places just changed.
    IndexDisplayPositions(*tableItem());
  }

  void SitDown(ZQ_GamePlayerNode& player) {
    player.m_bAlreadySitedown = true;
    player.m_iEnterTime = RoomNowSeconds();
    Raise(ZQ_GameUdpGunCommand::ADD_AIRCRAFT, player.m_iTableNumExtra);
  }

  int ChooseStartingBet() {
    const int roomType = globalParam()->m_iRoomType;
    const int lowest = ZQ_RoomProfiles::GetMinGunBet(roomType);
    int highest = ZQ_RoomProfiles::GetMaxGunBet(roomType);
    const bool forEnergy = globalParam()->IsPowerRoom();
    if (forEnergy) highest = std::min(highest, room::Me().m_iPetMaxBet);  // which no gun doubles
    // Read and reset in one step, so a wish counts for one seating only, even where a power room
    // ignores it.
    const int wish = std::exchange(Global::m_iFitBet, 0);                 // chosen for the player's gold
    if (wish == 0 || forEnergy) {
      return command.GetDefaultGunBet(highest, lowest, ZQ_RoomProfiles::GetExpectedShowNum(roomType));
    }
    const int unlocked = room::Me().m_iCurMaxBetValue();
    // The lowest bet is applied last and so wins. With a fitting bet of 80, 50 unlocked and a room
    // of 10 to 100, the result is 50; with only 5 unlocked it is 10.
    return std::max(std::min({room::Me().GetFitBet(wish), unlocked, highest}), lowest);
  }

  void WeaponsTold(const Bytes& message) {
    RecordReader reader(message);
    const auto notice = reader.ReadWhole<UseEquipmentNotice>();
    const auto player = notice ? PlayerAt(notice->cPos) : nullptr;
    if (!player) return;
    const bool own = IsOwnSeat(notice->cPos);
    // The own player's weapons are not taken from this notice.
    if (own && static_cast<int>(notice->iUserID) == player->m_iUserID) return;
    // The weapons follow the record in the same message, so the same reader goes on from there.
    std::ranges::copy(reader.ReadList<UserWeapon>(notice->usEquipmentNum),
                      std::back_inserter(player->m_equipmentWeapons));
    // Others sit down here, as InfoTold has already brought their place. The own player waits for
    // PlaceTaken.
    if (player->m_iDisplayPos <= kLastDisplayPos && !own && !tableItem()->m_bNewerGuiding) SitDown(*player);
    player->CalculateHitFrameAddSpeed();
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_PLAYER_EXTRA_INFO_NOTICE, &Seats::InfoTold},
    {Udp::UDP_MYSELF_EXTRA_RES, &Seats::OwnInfoTold},
    {Udp::UDP_SELECT_SEAT_REQ, &Seats::PlaceTaken},
    {Udp::UDP_USE_EQUIPMENT_NOTICE, &Seats::WeaponsTold},
};

}  // namespace

ZQ_GameUdpGunCommand::ZQ_GameUdpGunCommand() {
  EventUtils::AddListener<EventTypes::S2C_PlayerLeave>({this, &ZQ_GameUdpGunCommand::NoteLeaver});
}

void ZQ_GameUdpGunCommand::NoteLeaver(const EventTypes::S2C_PlayerLeave& leave) {
  // The event names only a seat, so the user id has to be read while the leaver still sits there.
  // An empty seat notes nothing.
  if (const auto leaver = PlayerAt(leave.PlayerPos)) leftAt_[leaver->m_iUserID] = Clock::Now();
}

bool ZQ_GameUdpGunCommand::HasJustLeft(int userId) const {
  const auto left = leftAt_.find(userId);
  // 1.5 seconds after leaving this is true, and from 2 seconds on it is false.
  return left != leftAt_.end() && Clock::Now() - left->second < kSecondsOfALateNotice;
}

void ZQ_GameUdpGunCommand::HandleMakeUpMoney(const std::vector<int>& data) {
  REPLACEABLE(this, data);
  // The index is the seat: {0, 50} takes 50 from the player in seat 1. Empty seats are skipped.
  for (int seat = 0; seat < std::ssize(data); ++seat) {
    if (const auto player = PlayerAt(seat)) player->ReduceMoney(data[seat]);
  }
}
