/*
 * Carries the player's state between the lobby's model and the static fields of ZQ_GlobalData,
 * which serve a room in the meantime. LBSetGlobalDate copies it out before a room and
 * LBGetGlobalDate copies it back afterwards. The way back first compares the model with the
 * globals to learn what happened in the room, so those comparisons must run before the totals
 * overwrite the model. Two smaller paths copy just the days of the month card and the recharge
 * total.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalHooks.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Random.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using Global = ZQ_GlobalData;

constexpr int kPiggyBankBet = 100;
enum NewcomerTask { kReachLevel = 1, kReachBet = 2, kPlayMinutes = 3 };

// All of the conditions must hold, so one gain in level, experience, bet or gold ends the state.
// The stored key counts by its presence, whatever its value, and is looked up per user.
bool IsBrandNew(const ZQ_LbPlayerNode& player) {
  return player.m_iKelvoLevel == 1 && player.m_iKelvoExperience == 0 &&
         player.m_iGunBetValue == Global::s_iNewerDefaultBet && player.m_iMoney.gold == Global::m_iNewerStartMoney &&
         !Preferences::HasKey(global_data::UserKey("ZQ_Force_Activity"));
}

void KeepRechargeState(const ZQ_LbPlayerNode& player) {
  Global::g_iMonthCardRemainDays = player.m_iMonthCardRemainDays;
  Global::g_iTotalInfullNum = player.m_iTotalInfullNum;
}

void HandToRoom(ZQ_LbPlayerNode& player) {
  // AdvanceNewcomerTasks measures the time in the room from here.
  player.m_fIntoGameRealtimeSinceStartup = Clock::RealNow();
  Global::g_iKelvoExperience = player.m_iKelvoExperience;
  Global::g_iKelvoLevel = player.m_iKelvoLevel;
  Global::g_iIntegral = player.m_iIntegral();
  Global::g_iCurMaxBetValue = player.m_iGunBetValue;
  Global::g_iMoney = player.m_iMoney.gold;
  Global::g_iPokerMoney = player.m_iPokerMoney;
  Global::g_iGender = player.m_iGender;
  Global::g_iMonthCardRemainDays = player.m_iMonthCardRemainDays;
  Global::g_iQuibPoint = player.m_iQuibPoint();
  if (Global::g_iYinhIntegral > 0) player.UseProp(ZQ_PropManage::g_iRedGemID, Global::g_iYinhIntegral);
  Global::g_szDailyTaskTips = player.GetDailyTaskTips();
}

// Before the totals are taken back: a level or an experience that differs is the sign that the player has played.
void AdvanceNewcomerTasks(ZQ_LbPlayerNode& player) {
  const bool played =
      player.m_iKelvoExperience != Global::g_iKelvoExperience || player.m_iKelvoLevel != Global::g_iKelvoLevel;
  // Whole minutes, with the rest dropped: 150 seconds count as 2 and 59 seconds as 0.
  const int minutes = static_cast<int>(Clock::RealNow() - player.m_fIntoGameRealtimeSinceStartup) / 60;
  for (auto& task : player.m_listNewerTaskInfo) {
    // Minutes add up over several visits, and only if something was gained in this one. The bet
    // and the level below are set to their present value instead, so a repeat changes nothing.
    if (task.iTaskType == kPlayMinutes && played) task.iTaskProgress += minutes;
    if (task.iTaskType == kReachBet) task.iTaskProgress = Global::g_iCurMaxBetValue;
    if (task.iTaskType == kReachLevel) task.iTaskProgress = Global::g_iKelvoLevel;
  }
}

// Offers the piggy bank on the visit in which the highest bet crosses kPiggyBankBet: from 80 to
// 120 it may show, from 100 to 120 it does not. True means that it was shown.
bool OfferPiggyBank(const ZQ_LbPlayerNode& player, int betBefore) {
  if (Global::g_bNeedGuideArena || Global::g_bNeedGuideAquarium) return false;
  if (betBefore >= kPiggyBankBet || Global::g_iCurMaxBetValue < kPiggyBankBet) return false;
  if (player.m_iIsCanOpenPig != 1 || !Global::checkIsOpen(FUNC_TYPE_OPEN::OPEN_PIG)) return false;
  // Asked after the plain checks, so that it is not called for a player who would get no offer
  // anyway.
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::OPEN_PIG)) return false;
  global_hooks::showPiggyBank();
  return true;
}

void TakeBackTotals(ZQ_LbPlayerNode& player) {
  player.m_iMoney = {Global::g_iMoney, Global::CLIENT_BET};
  player.m_iStartMoney = Global::g_iMoney;
  player.m_iPokerMoney = Global::g_iPokerMoney;
  player.m_iIntegral(Global::g_iIntegral);
  player.m_iKelvoLevel = Global::g_iKelvoLevel;
  player.m_iKelvoExperience = Global::g_iKelvoExperience;
  // The room's value is capped by the model's own maximum.
  player.m_iBlood = std::min(Global::g_iBloodValue, player.m_iMaxBlood);
  player.m_iRemainReceiveTimes = Global::g_iCanReliefCount;
  Global::g_bReceiveRelief = false;
  player.SetTotalRecharge(Global::g_iTotalInfullNum);
  player.m_iQuibPoint(Global::g_iQuibPoint);
  // The model is updated in any case, the label just when a lobby exists to show it.
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->PlayMainPanel()->SetQuibPoint(Global::g_iQuibPoint);
  player.m_iMonthCardRemainDays = Global::g_iMonthCardRemainDays;
}

bool TakeBackFromRoom(ZQ_LbPlayerNode& player) {
  const int betBefore = player.m_iGunBetValue;  // raised already by a forging in a room
  // The bet can rise here but not fall: 200 in the model and 150 from the room leave 200. That is
  // why betBefore is kept aside for the piggy bank's comparison.
  player.m_iGunBetValue = std::max<int>(betBefore, Global::g_iCurMaxBetValue);
  const int leastCloak = Global::m_maxBetValueCanBuy;  // whoever has unlocked that has one
  if (player.m_iGunBetValue >= leastCloak) player.m_iCloakBetValue = std::max(player.m_iCloakBetValue, leastCloak);
  AdvanceNewcomerTasks(player);
  const bool offered = OfferPiggyBank(player, betBefore);
  player.m_listDailyTaskInfo = {};
  // Marks the list of props as out of date after the room; the safe box, for one, fetches it again
  // when it finds -1.
  player.hadGetItems = -1;
  TakeBackTotals(player);
  return offered;
}

}  // namespace

bool ZQ_GlobalData::IfNewPlayerForceActivity(ZQ_LbPlayerNode* pLBPlayerNode) {
  REPLACEABLE(pLBPlayerNode);
  return pLBPlayerNode && IsBrandNew(*pLBPlayerNode);
}

// A null player leaves the globals as they are. Otherwise the player's values go out first, then
// the fields that belong to a single visit are reset.
void ZQ_GlobalData::LBSetGlobalDate(ZQ_LbPlayerNode* pLBPlayerNode) {
  REPLACEABLE(pLBPlayerNode);
  if (!pLBPlayerNode) return;
  HandToRoom(*pLBPlayerNode);
  g_bLoginSuccess = false;
  m_listDailyTaskInfo.clear();
  g_iArenaType = 0;
  g_iShotIDBeginNum = Random::Range(10000, 20000);
  g_iBeginGameTime = static_cast<int>(Clock::RealNow());
}

// True comes back for a null player as well as for a shown piggy bank, so it does not by itself
// prove an offer.
bool ZQ_GlobalData::LBGetGlobalDate(ZQ_LbPlayerNode* pLBPlayerNode) {
  REPLACEABLE(pLBPlayerNode);
  return !pLBPlayerNode || TakeBackFromRoom(*pLBPlayerNode);
}

bool ZQ_GlobalData::LbCheckGlobalDate(ZQ_LbPlayerNode* pLBPlayerNode) {
  REPLACEABLE(pLBPlayerNode);
  return true;
}

void ZQ_GlobalData::LBIntoFishPetSetData(ZQ_LbPlayerNode* pLBPlayerNode) {
  REPLACEABLE(pLBPlayerNode);
  if (pLBPlayerNode) KeepRechargeState(*pLBPlayerNode);
}

void ZQ_GlobalData::SaveLbGlobalData() {
  REPLACEABLE();
  // Without a player the recharge fields keep their values, and the sound settings are saved all
  // the same.
  if (const auto player = GDUtil::LobbyPlayerNode()) KeepRechargeState(*player);
  saveSoundNum();
}
