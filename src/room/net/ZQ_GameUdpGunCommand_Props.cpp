/*
 * Applies the server's answers about props, gems, match sign-ups, relief and special notices to
 * the player at the seat they name. The handlers share a pattern: find the player, drop the flag
 * that marks a pending request, leave on a refusal, then book the costs and gains. Costs are
 * booked for other players' seats too, while counters that matter to one's own play are kept for
 * the own seat. Some notices are just stored on the table or handed to a panel.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "room/net/HitResult.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

constexpr int kSignUpFailed = 1;

void ZQ_GameUdpGunCommand::HandleLottChoose(const LottChooseReq& reply) {
  if (!IsOwnSeat(reply.Seat()) || reply.Outcome() != 0) return;
  myPlay()->m_iCurAwardFishNum = 0;
  // The own count starts again from 0 and runs towards this number.
  myPlay()->m_iNeedAwardFishNum = reply.cNeedFish;
  myPlay()->m_iCurAwardPoolGoldNum = reply.uiCurPoolAwardNum;
  ++Global::g_iTotalLottNum;
}

void ZQ_GameUdpGunCommand::HandleMatchSignUp(const MatchSignUp& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  if (reply.cResult == kSignUpFailed) return ShowAlert("报名失败！");
  // Paid before the check for the own seat, so that the gems and gold of the other seats stay
  // right as well.
  if (reply.cCostType == ZQ_PropManage::g_iRedGemID) player->ReduceGem(reply.uiCostNum);
  if (reply.cCostType == ZQ_PropManage::g_iVoskPoint) player->ReduceMoney(reply.uiCostNum);
  if (!IsOwnSeat(reply.cPos)) return;
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  ++player->m_iMatchSignUpCount;
  // Both counts start equal, and REFRESH_SELF_MATCH_SHOT later sets the first back to the second.
  // Without a match configuration both are 0.
  player->m_iMatchLeftShotNum = player->m_iMatchLeftShotNumFromServer = match ? match->m_iMaxShotNum : 0;
  player->m_iMatchCurPoint = 0;
}

void ZQ_GameUdpGunCommand::HandleRelief(const ReliefRes& relief) {
  const auto player = PlayerAt(relief.cPos);
  // The wait ends with any answer, so this stands before the check for a granted relief.
  if (player) player->m_bAlreadySendReliefReq = false;
  if (!player || relief.cReliefType != ReliefRes::kGranted) return;
  // The reply names the new total, so the gold is set. Adding uiAddMoney as well would count it
  // twice; that sum is merely queued as an extra gain.
  player->SetRealGold(relief.iNowMoney);
  if (relief.uiAddMoney > 0) player->m_queExtraAddMoney.push_back(relief.uiAddMoney);
  --player->m_iCanReliefCount;
  if (!IsOwnSeat(relief.cPos)) return;
  Global::ClearReliefTimestamp(player->m_iUserID);
  player->m_activeTime = RoomNowMs();
  player->m_iAddMoneyReliefTotal += relief.uiAddMoney;
}

void ZQ_GameUdpGunCommand::HandleFreeMatchInfo(const UdpFreeMatchExtraInfoDef& info) {
  const auto player = PlayerAt(info.cPos);
  if (!player) return;
  player->m_iFreeMatchSignUpNum = info.cSignUpNum;
  player->m_iFreeMatchLeftShotNum = info.usFreeMatchShotNum;
  player->m_iFreeMatchCurPoint = info.usCurFreeMatchPoint;
  player->m_iFreeMatchRankPoint = info.usRankFreeMatchPoint;
}

void ZQ_GameUdpGunCommand::HandleFreeMatchSignUp(const UdpFreeMatchSignUpDef& reply) {
  const auto player = PlayerAt(reply.cPos);
  // A refused sign-up leaves points, shots and gems as they were.
  if (!player || reply.cResult != 0) return;
  player->m_iFreeMatchCurPoint = 0;
  ++player->m_iFreeMatchSignUpNum;
  player->m_iFreeMatchLeftShotNum = ZQ_FreeMatchProfile::SHOT_NUM_AMOUNT;
  player->ReduceGem(reply.cSignUpCost);
  UseUpFreeMatchCards(*player);
}

void ZQ_GameUdpGunCommand::HandleReleaseFish(const RealseFishReq& reply) {
  if (!IsOwnSeat(reply.cPos)) return;
  // Dropped before the error check, so that a refused request doesn't leave the flag standing.
  myPlay()->m_bAlreadyUsePropReq = false;
  if (reply.cErrorType != 0 || reply.cUseType != 0) return;
  myPlay()->m_activeTime = RoomNowMs();
  myPlay()->UseProp(reply.usUseID, 1);
}

void ZQ_GameUdpGunCommand::HandleBuyProp(const BuyPropReq& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  // Falls for a refused purchase too; gems and props change below only if cErrorType is 0.
  player->m_bSpendingRedGem = false;
  if (reply.cErrorType != 0) return;
  player->ReduceGem(reply.usCostMoney);
  player->AddProp(reply.usBuyPropID, reply.usBuyPropNum, 0, 0);
}

void ZQ_GameUdpGunCommand::HandleRefiningFurnace(const RefiningFurnaceNotice& notice) {
  tableItem()->lastRefiningObj = std::make_shared<RefiningFurnaceNotice>(notice);
}

void ZQ_GameUdpGunCommand::HandleRobotFish(const RobotFishNoticeDef& notice) {
  // In this room the panel alone gets the notice; the table's list and robotFishMainID stay
  // untouched.
  if (Global::IsRongYanRoom()) {
    ZQ_UIMediator::Instance()->FireLordZhuaZhuaLePanel()->AddFishNoticeInfo(notice);
    return;
  }
  tableItem()->m_lisRobotFishNotices.push_back(notice);
  globalParam()->robotFishMainID = notice.iMainId;
}

void ZQ_GameUdpGunCommand::HandleKillMysticalTraderNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  // The fixed part has to be read first, since its cShopPropSize tells how many shop props follow.
  // If it can't be read whole, nothing is stored.
  const auto trader = reader.ReadWhole<UdpMysticalTraderResDef>();
  if (!trader) return;
  tableItem()->m_listKillWuguiNotices.push_back(
      {trader->cPos, trader->iMainId, reader.ReadList<UdpShopPropInfo>(trader->cShopPropSize)});
}

void ZQ_GameUdpGunCommand::HandleSeahorseLaserBaoFu(const ZQ_GamePlayerNode& player, int64_t iTotalGoldNum,
                                                    int64_t iTotalExtraGoldNum) {
  REPLACEABLE(this, player, iTotalGoldNum, iTotalExtraGoldNum);
  // While the player waits for the lucky box the extra gold is held out of the display: a total of
  // 500 with 200 extra shows 300, and otherwise 500.
  HitResult::ShowBigGold(iTotalGoldNum - (player.m_bWaitLuckyBox ? iTotalExtraGoldNum : 0));
}

void ZQ_GameUdpGunCommand::UnlockBetSuggest() {
  REPLACEABLE(this);
  Global::ifEnterNextLevelRoom = true;
  ZQ_UIMediator::Instance()->OptionPanel()->LeaveGame(false);
}
