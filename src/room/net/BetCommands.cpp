/*
 * Keeps the bets of the seats in step with the server and works out a default bet. Messages reach
 * Bets through two route tables, and its handlers ignore a seat without a player. An unlock is
 * paid for and stored for whichever seat it names, and the own seat then goes on to
 * FollowOwnUnlock. The values live in the shared player nodes, from which GetDefaultGunBet reads
 * the own seat's.
 */
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/HighestBet.h"
#include "models/room/Me.h"
#include "net/records/room/BetRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/switching/ZQ_NextRoomPanel.h"
#include "script/lobby/LobbyScripts.h"

using namespace room_net;

namespace {

constexpr int kFirstBetMilestone = 1000;
constexpr int kGrowthFundBet = 10;

// The record number is 1000 plus the bet's place in the list, counted from zero: the third bet
// reports 1002. A bet that isn't listed reports nothing.
void ReportUnlocked(int bet) {
  const std::vector<int>& bets = ZQ_GlobalInfoProfiles::m_listAllBets;
  for (int step = 0; step < std::ssize(bets); ++step) {
    if (bets[step] == bet) ReportRecord(kFirstBetMilestone + step);
  }
}

void OfferGrowthFund() { RunLobbyScript("EventSystem.SendEvent('ShowGrowthFundGiftPanel')"); }

struct Bets : RoomModels {
  void Unlocked(const NextUnlockBetRes& unlock) {
    const auto player = PlayerAt(unlock.cPos);
    if (!player) return;
    // Cleared before the result is looked at, so that a refused unlock ends the spending too.
    player->m_bSpendingRedGem = false;
    if (unlock.cResult != 0) return;
    player->ReduceGem(unlock.usCurBetRedGemNum);
    player->AddMoney(unlock.uiCurBetAwardGold);
    player->ListGain(unlock.uiCurBetAwardGold);
    highest_bet::Unlock(*player, unlock.usCurBetValue);
    player->m_iNextBetValue = unlock.usNextBetValue;
    player->m_iNextBetRedGemValue = unlock.uiNextBetRedGemNum;
    player->m_iNextBetAwardGold = unlock.uiNextBetAwardGold;
    if (IsOwnSeat(unlock.cPos)) FollowOwnUnlock(unlock);
  }

  void FollowOwnUnlock(const NextUnlockBetRes& unlock) {
    ZQ_GamePlayerNode& me = room::Me();
    ReportUnlocked(unlock.usCurBetValue);
    me.m_activeTime = RoomNowMs();
    me.m_iAddMoneyLockBetTotal += unlock.uiCurBetAwardGold;
    const Action afterwards = me.m_iCurMaxBetValue_Sever == kGrowthFundBet ? Action(OfferGrowthFund) : Action();
    ZQ_UIMediator::Instance()->NextRoomPanel()->CheckIfNextRoom(afterwards);

    const int highest = me.m_iCurMaxBetValue();
    EventUtils::Dispatch(EventTypes::OnGunBetLevelUpEvent{highest, static_cast<int>(me.m_iNextBetValue)});
    // The new bet is requested only if this type of room admits it; otherwise it stays unlocked
    // without being chosen.
    const bool roomAllowsIt = ZQ_RoomProfiles::GetMaxGunBet(globalParam()->m_iRoomType) >= highest;
    if (me.JudgeChangeFenZhi() && roomAllowsIt) me.ChangeBetReq(highest);
  }

  void Changed(const ChangeBetReq& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    // A zero keeps the current bet, but the request still counts as answered.
    if (reply.cBetValue != 0) player->m_iCurBetValue = reply.cBetValue;
    player->m_bAlreadyChangeBetReq = false;
    tableItem()->m_lastChangeBetPos = reply.cPos;
  }

  void HighestTold(const SyncGunBetRes& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    player->m_iCurMaxBetValue_Sever = reply.uiMaxGunBet;
    player->m_iCurMaxBetValue(reply.uiMaxGunBet);
    if (!IsOwnSeat(reply.cPos)) return;
    RunLobbyScript("EventSystem.SendEvent('REFRESH_GUN_BET',0)");
    highest_bet::Unlock(*player, reply.uiMaxGunBet);
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_NEXT_UNLOCK_BET_NOTICE, &Bets::Unlocked},
    {Udp::UDP_CHANGE_BET_REQ, &Bets::Changed},
};

const UnionRoutes kUnionRoutes = {{Main::UDP_ZQ_SYNC_GUNBET_REQ, &Bets::HighestTold}};

}  // namespace

// The highest bet at which the seat's money lasts for the expected shots.
uint32_t ZQ_GameUdpGunCommand::GetDefaultGunBet(int roomMaxBet, int roomMinBet, int expectedShotNum) {
  REPLACEABLE(this, roomMaxBet, roomMinBet, expectedShotNum);
  const ZQ_GamePlayerNode& me = room::Me();
  const int64_t unlocked = me.m_iCurMaxBetValue();
  if (unlocked <= roomMinBet) return unlocked;
  const int64_t allowed = std::min<int64_t>(roomMaxBet, unlocked);
  // The division rounds down, and an expected count of zero or less makes nothing affordable. With
  // 5000 money and 100 shots, 50 is affordable: if 80 is allowed and the room's minimum is 10,
  // GetFitBet(50) decides. With 10000 money, 100 is affordable and the allowed 80 is returned.
  const int64_t affordable = expectedShotNum > 0 ? me.getMoney() / expectedShotNum : 0;
  if (allowed <= affordable) return allowed;
  return affordable <= roomMinBet ? roomMinBet : me.GetFitBet(affordable);
}

void ZQ_GameUdpGunCommand::UnlockBetSuggest() {
  REPLACEABLE(this);
  // Set before LeaveGame, so that whatever leaving runs at once already finds it.
  Global::ifEnterNextLevelRoom = true;
  ZQ_UIMediator::Instance()->OptionPanel()->LeaveGame(false);
}
