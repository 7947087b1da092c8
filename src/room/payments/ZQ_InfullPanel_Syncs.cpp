/*
 * Asks the room's server what the player now owns and acts on the answer, over three exchanges.
 * RequirePropSyn leads to onGetPropSync, which lists what a purchase brought and hands it to one
 * presenter. SyncReward and SyncWeaponUnLock each send a request, count it and start a reply
 * timer; redisGetReward and redisWeaponUnlock stop that timer and repeat a refused request until
 * its limit is reached. OnRewardSuccess stores a callback, holds the seat and starts the reward
 * exchange.
 */
#include "app/TimerManager.h"
#include "data/rules/SyncedProps.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/HighestBet.h"
#include "models/room/Me.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomHandling.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

namespace {

constexpr int kPaymentDone = 1;  // as the scripts are told
constexpr int kSecondsForReward = 10;
constexpr float kSecondsForReply = 5;

void Cancel(int& timer) { TimerManager::GetInstance().CancelEvent(std::exchange(timer, 0)); }

void AwaitReply(int& timer, Action onSilence) {
  Cancel(timer);
  timer = TimerManager::GetInstance().AddEvent(onSilence, kSecondsForReply);
}

void TellFailure(const std::string& failure) {
  ShowAlert(failure + "，请重新登录游戏核对信息；如果问题仍然存在，请及时联系客服。", {.closable = true});
}

}  // namespace

void ZQ_InfullPanel::RequirePropSyn() {
  REPLACEABLE(this);
  Log::Info("RequirePropSyn");
  DispatcherUtil::SendMsg(ZQ_GameMsgType::SYN_PROP_INFO_REQ, SyncPropInfoReq{}, GDUtil::GameGlobalParam()->m_strKey);
}

void ZQ_InfullPanel::onGetPropSync(const SyncPropInfoRes& propRes) {
  REPLACEABLE(this, propRes);
  listPropIds.clear();
  listPropNums.clear();
  const auto list = [this](int id, int64_t count) {
    if (count < 1) return;
    listPropIds.push_back(id);
    listPropNums.push_back(count);
  };
  list(ZQ_PropManage::g_iVoskPoint, iTempAddMoney);
  list(ZQ_PropManage::g_iRedGemID, iTempAddGem);
  for (size_t slot = 0; slot < rules::kSyncedProps.size(); ++slot) {
    // If the server has 12 and the model 10, then 2 are listed; with equal counts the difference
    // is 0 and the lambda drops it. Widening to 64 bits first keeps the subtraction from
    // overflowing. The model itself is not changed here.
    list(rules::kSyncedProps[slot], int64_t{propRes.propNums[slot]} - room::Me().GetPropNum(rules::kSyncedProps[slot]));
  }
  TakeMaxBet(propRes);
  ZQ_QuibPointPanel::GetInstance()->RefreshItemId();

  ZQ_QuibPointManager& points = ZQ_QuibPointManager::GetInstance();
  if (m_GetRewardCallFunc) {
    for (size_t i = 0; i < listPropIds.size(); ++i)
      Log::Info("The reward holds {} of prop {}", listPropNums[i], listPropIds[i]);
    // Emptied before it runs, so the callback may store a new one and a second reply does not run
    // it again.
    std::exchange(m_GetRewardCallFunc, {})();
  } else if (points.CheckAristocraticId(m_iItemID)) {
    points.QuibPointCallBack(points.lastItemId, 0, 0, iTempAddMoney);
  } else {
    ZQ_GameLuaBrige::GetInstance()->gameInfullCallLuaBack(kPaymentDone);
  }
}

void ZQ_InfullPanel::TakeMaxBet(const SyncPropInfoRes& reply) {
  ZQ_GamePlayerNode& me = room::Me();
  iTempBet = reply.curBet;
  Log::Info("old bet->{}  new bet->{}", me.m_iCurMaxBetValue(), reply.curBet);
  // curBet is an index into m_allBet, not an amount; 0 and indexes past the end unlock nothing,
  // though iTempBet has kept them.
  if (reply.curBet == 0 || reply.curBet >= Global::m_allBet.size()) return;
  const uint32_t bet = Global::m_allBet[reply.curBet];
  // The bet can only rise here: if the server's value is 1000, an index that stands for 500
  // changes nothing.
  if (me.m_iCurMaxBetValue_Sever >= bet) return;
  highest_bet::Unlock(me, bet);
  me.m_iNextBetValue = reply.uiNextBetValue;
  me.m_iNextBetRedGemValue = reply.usNextBetRedGemNum;
  me.m_iNextBetAwardGold = reply.uiNextBetAwardGold;
  ZQ_UIMediator::Instance()->LockBetPanel()->BetSuccess(0);
}

void ZQ_InfullPanel::OnRewardSuccess(MessageCallBack getRewardCallBack) {
  REPLACEABLE(this, getRewardCallBack);
  m_GetRewardCallFunc = getRewardCallBack;
  HoldSeat(true);
  m_iCountTime = kSecondsForReward;
  nowSyncTime = 0;
  // An id other than 0 means a request is still out, and its reply will run the new callback, so
  // no second request is sent.
  if (syncPropFailEventId == 0) SyncReward();
}

void ZQ_InfullPanel::SyncReward() {
  REPLACEABLE(this);
  room::Me().SyncRedisProp();
  ++nowSyncTime;
  // Silence for 5 seconds ends the attempt without a retry; an answer with an error is what gets
  // repeated.
  AwaitReply(syncPropFailEventId, {this, [this] {
                                     OnInfullQuit();
                                     GetRewardFail();
                                   }});
}

void ZQ_InfullPanel::redisGetReward(int result, const std::string& callBackString) {
  REPLACEABLE(this, result, callBackString);
  Cancel(syncPropFailEventId);
  if (result != 0) Log::Warning("syncRewardFailed {}", result);
  // With a limit of 10, the tenth request has raised nowSyncTime to 10, so an error in its answer
  // is final.
  if (result != 0 && nowSyncTime < maxSyncTime) return SyncReward();
  OnInfullQuit();
  result == 0 ? std::exchange(m_GetRewardCallFunc, {})() : GetRewardFail(std::to_string(result));
}

void ZQ_InfullPanel::GetRewardFail() {
  REPLACEABLE(this);
  GetRewardFail("");
}

void ZQ_InfullPanel::GetRewardFail(const std::string& errorType) {
  REPLACEABLE(this, errorType);
  TellFailure("奖励领取失败" + errorType);
  // Also clears the id of a timer that has just fired; OnRewardSuccess would otherwise take it for
  // a pending request and send nothing.
  Cancel(syncPropFailEventId);
}

void ZQ_InfullPanel::SyncWeaponUnLock() {
  REPLACEABLE(this);
  room::Me().SyncRedisWeaponUnLock();
  ++nowWeaponUnLockSyncTime;
  AwaitReply(weaponUnLockFailEventId, {this, [this] { syncWeaponUnLockFail(); }});
}

void ZQ_InfullPanel::redisWeaponUnlock(int result, const std::string& callBackString) {
  REPLACEABLE(this, result, callBackString);
  Cancel(weaponUnLockFailEventId);
  if (result == 0) return;
  Log::Warning("syncWeaponUnlockFailed {}", result);
  if (nowWeaponUnLockSyncTime < maxWeaponUnLockSyncTime) return SyncWeaponUnLock();
  OnInfullQuit();
  syncWeaponUnLockFail(std::to_string(result));
}

void ZQ_InfullPanel::syncWeaponUnLockFail() {
  REPLACEABLE(this);
  syncWeaponUnLockFail("");
}

void ZQ_InfullPanel::syncWeaponUnLockFail(const std::string& errorType) {
  REPLACEABLE(this, errorType);
  TellFailure("武器解锁同步失败" + errorType);
  Cancel(weaponUnLockFailEventId);
}
