/*
 * Fills the seats with players and keeps their bets, guns and display positions. The extra info of
 * a seat creates its player if the main socket hasn't yet, and the own extra info adds the room's
 * limits and the own progress. Choosing a seat then brings in the aircraft and, for the own
 * player, asks for a starting bet. Unlocked bets are booked for the seat they name, and the own
 * unlock also leads to reports, offers and a request for the higher bet. Seats are the server's
 * throughout; m_arrPlayerSIndex leads back to them from display positions.
 */
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Money.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/HighestBet.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/session/GDUtil.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/switching/ZQ_NextRoomPanel.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

// The position in the list of all bets is added to this: the bet at index 3 is reported as 1003.
constexpr int kFirstBetMilestone = 1000;
constexpr int kGrowthFundBet = 10;
// Comes in cCostMoney, in the place of a price.
constexpr int kSeatTaken = -1;
constexpr int kLastDisplayPos = 5;

void TakeSeatInfo(ZQ_GamePlayerNode& player, const PlayerExtraInfoNoticeDef& info, const Room& room) {
  player.m_iOnlineGiftValue = info.cOnlineGiftValue;
  player.SetYinhMoney(Global::yinhMoney);
  player.m_iCurExpLevel = info.cCurExpLevel;
  player.m_iCurExpValue = info.iCurExpValue;
  // The room's highest bet caps what the notice says: 50 in a room that allows 30 becomes 30.
  player.m_iCurBetValue = std::min<uint32_t>(info.cBetValue, ZQ_RoomProfiles::GetMaxGunBet(room.m_iRoomType));
  player.m_iDisplayPos = info.cDisplayPos;
  player.m_iBlood = info.sBlood;
  player.m_iMaxBlood = info.sBloodUpperLimit;
  player.m_iEquipGunSeatPropId = info.sGunSeatPropId;
  // A power room takes the gun seat from ZQ_GunBase and leaves the gold alone; elsewhere the gold
  // arrives in two halves that Joined puts together.
  if (room.IsPowerRoom()) {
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
  // This field gets the sum divided by kHundredths, the next one the undivided sum.
  // HandleMyselfExtra looks up the no-fire limit by the divided one.
  own.m_iInfullCount = info.uiTotalInfullNum / rules::kHundredths;
  own.m_iInfullCountWithPoint = info.uiTotalInfullNum;
  own.m_iMatchLeftShotNum = own.m_iMatchLeftShotNumFromServer = info.uiMatchLeftShotNum;
  own.m_iMatchCurPoint = info.uiMatchCurPoint;
  own.m_iMatchSignUpCount = info.uiMatchSignupCount;
  own.m_iMatchHighestPoint = info.uiMaxMatchPoint;
  own.m_iCurWeekMatchPoint = info.uiCurWeekMatchPoint;
  own.m_bNewTask = info.HasNewTask();
  own.m_iNewTaskStep = info.NewTaskStep();
  own.m_iAllShotNum = info.sAllNum;
}

void ReportUnlocked(int bet) {
  const std::vector<int>& bets = ZQ_GlobalInfoProfiles::m_listAllBets;
  // Goes by the position of the bet, not its size. A bet that isn't in the list reports nothing.
  for (int step = 0; step < std::ssize(bets); ++step) {
    if (bets[step] == bet) ReportRecord(kFirstBetMilestone + step);
  }
}

void OfferGrowthFund() { RunLobbyScript("EventSystem.SendEvent('ShowGrowthFundGiftPanel')"); }

void IndexDisplayPositions(ZQ_GameTableItem& table) {
  // Emptied first, or a position that a player has left would still lead to him. If seat 2 moves
  // from position 0 to 3, entry 3 becomes 2 and entry 0 is kNoSeat again.
  table.m_arrPlayerSIndex.fill(kNoSeat);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    const auto player = table.PlayerAt(seat);
    if (player && table.IsRoomSeat(player->m_iDisplayPos)) table.m_arrPlayerSIndex[player->m_iDisplayPos] = seat;
  }
}

constexpr double kSecondsOfALateNotice = 2;

}  // namespace

ZQ_GameUdpGunCommand::ZQ_GameUdpGunCommand() {
  EventUtils::AddListener<EventTypes::S2C_PlayerLeave>({this, &ZQ_GameUdpGunCommand::NoteLeaver});
}

void ZQ_GameUdpGunCommand::NoteLeaver(const EventTypes::S2C_PlayerLeave& leave) {
  // Kept by user id, not by seat, so that another player who takes the seat at once isn't mistaken
  // for the one who left. If the seat is already empty when the event comes, nothing is noted.
  if (const auto leaver = PlayerAt(leave.PlayerPos)) leftAt_[leaver->m_iUserID] = Clock::Now();
}

// The main socket tells who leaves, and may overtake what this one still tells of that player's seat.
void ZQ_GameUdpGunCommand::HandlePlayerExtraInfo(const PlayerExtraInfoNoticeDef& info) {
  // Must come first, since Occupy writes to the table's array at this index.
  if (!ZQ_GameTableItem::IsRoomSeat(info.cPos)) return;
  const auto left = leftAt_.find(info.iUserID);
  // Ignores a notice for an empty seat whose user left less than two seconds ago; it would bring
  // the leaver back. Someone who left at 10.0 is ignored at 11.5 and taken in at 12.0. If the seat
  // has a player, the notice is taken in whatever the time.
  if (!PlayerAt(info.cPos) && left != leftAt_.end() && Clock::Now() - left->second < kSecondsOfALateNotice) return;
  ZQ_GamePlayerNode& player = Occupy(info.cPos, info.iUserID);
  TakeSeatInfo(player, info, *globalParam());
  // The alert doesn't end the method; the rest of the seat is still set up.
  if (player.getMoney() < 0 || player.m_iIntegral() < 0) ShowExitAlert("玩家信息获取错误，请退出重进");
  if (player.getMoney() == 0 && globalParam()->m_iRoomType == ROOM_FREE_MATCH) {
    player.AddMoney(1);  // lent, since a seat without any can't fire
    if (IsOwnSeat(info.cPos)) Global::g_bIsRendMoney = true;
  }
  // Taken after the loan, so a lent coin is part of the starting gold.
  player.m_starMoney = player.getMoney();
  // Spaces go from the middle of a name too: "a b" becomes "ab".
  std::erase_if(player.m_strNickName, [](char c) { return c == '\0' || c == ' '; });
}

// The fish socket may tell of a newcomer before the main socket does.
ZQ_GamePlayerNode& ZQ_GameUdpGunCommand::Occupy(int seat, int userId) {
  // A player who is already there is kept with his user id; the id passed in serves just for a new
  // node.
  if (const auto player = PlayerAt(seat)) return *player;
  const auto newcomer = std::make_shared<ZQ_GamePlayerNode>();
  newcomer->m_iTableNumExtra = seat;
  newcomer->m_iUserID = userId;
  // Both arrays share the one node, here by the server's seat and below by the client's, so a
  // change made through one is seen through the other.
  tableItem()->m_ArrSPlayers[seat] = newcomer;
  tableItem()->m_ArrCPlayers.at(DealPlayerDataUtil::SChangeC(seat)) = newcomer;
  return *newcomer;
}

void ZQ_GameUdpGunCommand::HandleMyselfExtra(const MyselfExtraRes& info) {
  Room& room = *globalParam();
  ZQ_GamePlayerNode& own = *myPlay();
  TakeRoomLimits(room, info);
  // Has to run before the lookup of the no-fire limit, which reads the m_iInfullCount set in it.
  TakeProgress(own, info);
  Global::extraObj = std::make_shared<MyselfExtraRes>(info);
  room.m_iNoFireLimtTime = ZQ_RoomProfiles::GetNoFireLimitTime(room.m_iRoomType, own.m_iInfullCount);

  const int64_t minBet = ZQ_RoomProfiles::GetMinGunBet(room.m_iRoomType);
  // Power rooms ask for no entry bet. Elsewhere a highest bet equal to the room's lowest is
  // enough.
  if (room.IsPowerRoom() || own.m_iCurMaxBetValue_Sever >= minBet) return;
  // The text names the bet multiplied by CLIENT_BET, unlike the values compared above.
  ShowExitAlert(fmt::format("此房间需{}倍炮才可进入\n请选择其他房间", Global::CLIENT_BET * minBet));
  EndLoading();
}

void ZQ_GameUdpGunCommand::HandleUnlockBet(const NextUnlockBetRes& unlock) {
  const auto player = PlayerAt(unlock.cPos);
  if (!player) return;
  // Falls on a refusal as well, before the result is looked at.
  player->m_bSpendingRedGem = false;
  if (unlock.cResult != 0) return;
  player->ReduceGem(unlock.usCurBetRedGemNum);
  player->AddMoney(unlock.uiCurBetAwardGold);
  // The queue holds real gains; an unlock without award gold adds no entry of 0.
  if (unlock.uiCurBetAwardGold > 0) player->m_queExtraAddMoney.push_back(unlock.uiCurBetAwardGold);
  highest_bet::Unlock(*player, unlock.usCurBetValue);
  player->m_iNextBetValue = unlock.usNextBetValue;
  player->m_iNextBetRedGemValue = unlock.uiNextBetRedGemNum;
  player->m_iNextBetAwardGold = unlock.uiNextBetAwardGold;
  if (IsOwnSeat(unlock.cPos)) FollowOwnUnlock(unlock);
}

void ZQ_GameUdpGunCommand::FollowOwnUnlock(const NextUnlockBetRes& unlock) {
  ZQ_GamePlayerNode& own = *myPlay();
  ReportUnlocked(unlock.usCurBetValue);
  own.m_activeTime = RoomNowMs();
  own.m_iAddMoneyLockBetTotal += unlock.uiCurBetAwardGold;
  // The offer is handed to the next-room check as its follow-up, and not made here. For bets other
  // than kGrowthFundBet the follow-up is empty.
  const Action afterwards = own.m_iCurMaxBetValue_Sever == kGrowthFundBet ? Action(OfferGrowthFund) : Action();
  ZQ_UIMediator::Instance()->NextRoomPanel()->CheckIfNextRoom(afterwards);

  const int highest = own.m_iCurMaxBetValue();
  EventUtils::Dispatch(EventTypes::OnGunBetLevelUpEvent{highest, static_cast<int>(own.m_iNextBetValue)});
  // The new bet is requested only where the room allows it: with 50 unlocked in a room that ends
  // at 30, the current bet stays.
  const bool roomAllowsIt = ZQ_RoomProfiles::GetMaxGunBet(globalParam()->m_iRoomType) >= highest;
  if (own.JudgeChangeFenZhi() && roomAllowsIt) own.ChangeBetReq(highest);
}

void ZQ_GameUdpGunCommand::HandleChangeBet(const ChangeBetReq& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  // A bet of 0 leaves the present one in place, but the wait still ends and the seat is still
  // noted as the last to change.
  if (reply.cBetValue != 0) player->m_iCurBetValue = reply.cBetValue;
  player->m_bAlreadyChangeBetReq = false;
  tableItem()->m_lastChangeBetPos = reply.cPos;
}

void ZQ_GameUdpGunCommand::HandleChangeGun(const UseEquipmentReq& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  if (reply.cErrorType == 0) {
    // Takes the weapon laid down, the weapon taken up and the latter's equipment id. A refusal
    // changes neither the gun nor the table's last seat.
    player->changeGunSuccess(reply.iUnUseEquipUWID, reply.iWillUseEquipUWID, reply.iWillUseEquipmentID);
    tableItem()->m_lastChangeGunPos = reply.cPos;
  }
  if (IsOwnSeat(reply.cPos)) player->m_bAlreadyUseEquipmentReq = false;
}

void ZQ_GameUdpGunCommand::HandleSelectSeat(const SelectSeatReq& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  const bool own = IsOwnSeat(reply.cPos);
  if (own && reply.cCostMoney == kSeatTaken) return ShowRoomTip("该位置已有其他玩家");
  // Checked before the position is stored, so the valid values are 0 to 5.
  if (reply.cSelectSeat < 0 || reply.cSelectSeat > kLastDisplayPos) return;

  // The old position is needed for CHANGE_SEAT, whose listeners get both where the player was and,
  // through the model, where he is now.
  const int before = std::exchange(player->m_iDisplayPos, reply.cSelectSeat);
  // Three cases: during the newcomer's guide another player counts as seated but gets no aircraft;
  // a seated player moves; and one not yet seated sits down, which raises ADD_AIRCRAFT.
  if (tableItem()->m_bNewerGuiding && !own) {
    player->m_bAlreadySitedown = true;
  } else if (player->m_bAlreadySitedown) {
    Raise(CHANGE_SEAT, Value::ListOf(reply.cPos, before, reply.cCostMoney));
    player->m_lastChangeSeatTime = RoomNowSeconds();
  } else {
    SitDown(*player);
    if (own) {
      // Asked for at the first sitting only; a later move keeps the bet.
      player->ChangeBetReq(ChooseStartingBet());
      player->m_LimitSpeakerId.clear();
    }
  }
  // Comes last, after the new position is in the model, and rebuilds the whole index.
  IndexDisplayPositions(*tableItem());
}

void ZQ_GameUdpGunCommand::SitDown(ZQ_GamePlayerNode& player) {
  player.m_bAlreadySitedown = true;
  player.m_iEnterTime = RoomNowSeconds();
  Raise(ADD_AIRCRAFT, player.m_iTableNumExtra);
}

int ZQ_GameUdpGunCommand::ChooseStartingBet() {
  const int roomType = globalParam()->m_iRoomType;
  const int lowest = ZQ_RoomProfiles::GetMinGunBet(roomType);
  const int highest = ZQ_RoomProfiles::GetMaxGunBet(roomType);
  // Taken and reset in one step, so a wish holds for one sitting. A wish of 0 means there is none.
  const int wish = std::exchange(Global::m_iFitBet, 0);
  if (wish == 0) return GetDefaultGunBet(highest, lowest, ZQ_RoomProfiles::GetExpectedShowNum(roomType));
  const int unlocked = myPlay()->m_iCurMaxBetValue();
  // The room's lowest bet is applied last and wins. A fitting bet of 80 with 50 unlocked in a room
  // from 10 to 30 gives 30; with just 5 unlocked it gives 10.
  return std::max(std::min({myPlay()->GetFitBet(wish), unlocked, highest}), lowest);
}

// The highest bet at which the seat's money lasts for the expected shots.
uint32_t ZQ_GameUdpGunCommand::GetDefaultGunBet(int roomMaxBet, int roomMinBet, int expectedShotNum) {
  REPLACEABLE(this, roomMaxBet, roomMinBet, expectedShotNum);
  const ZQ_GamePlayerNode& own = *myPlay();
  const int64_t unlocked = own.m_iCurMaxBetValue();
  // Returned as it is, even if it lies below the room's lowest bet.
  if (unlocked <= roomMinBet) return unlocked;
  const int64_t allowed = std::min<int64_t>(roomMaxBet, unlocked);
  // Gold 10000 for 200 shots affords 50: if 30 is allowed the result is 30, and if 100 is allowed
  // it is GetFitBet(50). Gold 1000 affords 5, which a room from 10 raises to 10. Without an
  // expected number of shots nothing counts as affordable, which avoids a division by zero and
  // leads to the room's lowest bet.
  const int64_t affordable = expectedShotNum > 0 ? own.getMoney() / expectedShotNum : 0;
  if (allowed <= affordable) return allowed;
  return affordable <= roomMinBet ? roomMinBet : own.GetFitBet(affordable);
}

void ZQ_GameUdpGunCommand::HandleEquipmentNotice(const Bytes& message) {
  RecordReader reader(message);
  const auto notice = reader.ReadWhole<UseEquipmentNotice>();
  const auto player = notice ? PlayerAt(notice->cPos) : nullptr;
  if (!player) return;
  const bool own = IsOwnSeat(notice->cPos);
  // The own player's notice is dropped whole, so his weapons are not appended here.
  if (own && static_cast<int>(notice->iUserID) == player->m_iUserID) return;
  // The weapons follow the fixed part, which gives their number. They are added to those the
  // player has; the list isn't cleared first.
  for (const auto& weapon : reader.ReadList<UserWeapon>(notice->usEquipmentNum)) {
    player->m_equipmentWeapons.push_back(weapon);
  }
  // Another player with a valid display position has sat down before, so his aircraft is raised
  // now without waiting for a seat message. During the guide it stays away.
  if (player->m_iDisplayPos <= kLastDisplayPos && !own && !tableItem()->m_bNewerGuiding) SitDown(*player);
  player->CalculateHitFrameAddSpeed();
}

void ZQ_GameUdpGunCommand::HandleMakeUpMoney(const std::vector<int>& data) {
  REPLACEABLE(this, data);
  for (int seat = 0; seat < std::ssize(data); ++seat) {
    // The index in the list is the server's seat; the entry of an empty seat is skipped.
    if (const auto player = PlayerAt(seat)) player->ReduceMoney(data[seat]);
  }
}
