/*
 * Holds the one mediator of the room, passes incoming messages to their routes and brings changes
 * of gold and gems to the seats' counters. A message is looked up by its type or name, and one
 * without a route is ignored. The regular tick sets up the own seat after login, moves the queues
 * of shows on and watches the daily loss. Server seats are turned into screen positions before a
 * counter is touched, except where the caller already supplies a position.
 */
#include "room/hud/ZQ_UIMediator.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameMain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "ui/dialogs/ShowAlert.h"

std::shared_ptr<ZQ_UIMediator> ZQ_UIMediator::g_sUIMediator;

// Empty before CreateInstance and after ReleaseInstance.
Ref<ZQ_UIMediator> ZQ_UIMediator::Instance() {
  REPLACEABLE();
  return g_sUIMediator.get();
}

Ref<ZQ_UIMediator> ZQ_UIMediator::CreateInstance(Ref<ZQ_GameMain> gameMain) {
  REPLACEABLE(gameMain);
  // A later call keeps the existing mediator and ignores its own gameMain.
  if (!g_sUIMediator) {
    g_sUIMediator = std::make_shared<ZQ_UIMediator>();
    g_sUIMediator->gameMain = gameMain;
  }
  return Instance();
}

void ZQ_UIMediator::ReleaseInstance() {
  REPLACEABLE();
  if (!g_sUIMediator) return;
  g_sUIMediator->Dispose();
  // Gives up this share only; the object lives on while another holder keeps its own.
  g_sUIMediator.reset();
}

void ZQ_UIMediator::Dispose() { REPLACEABLE(this); }

// A handler that fails, say for a panel that can't be had, ends the handling of this message and of no other.
void ZQ_UIMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, key);
  const HudRoute* const route = HudRoutes::Find(iMsgType);
  if (route) Guarded("ZQ_UIMediator::HandleNetMsg", [&] { route->run(*this, pMsg); });
}

// A handler's failure is logged here, and doesn't reach the sender. "myselfNetRepairGold" comes too, and needs no
// route.
void ZQ_UIMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  const HudInsideRoute* const route = HudInsideRoutes::Find(strMsgType);
  if (route) Guarded(strMsgType, [&] { route->run(*this, msgContent); });
}

void ZQ_UIMediator::UpdateFiftyMs() {
  REPLACEABLE(this);
  // Tried at each tick after login until bInit is set.
  if (bLogin && !bInit) Init();
  StepQueues();
  CheckDailyLoss();
}

void ZQ_UIMediator::CheckDailyLoss() {
  if (ZQ_GlobalData::isSpeSHAgent != 1 || hasShow) return;
  // The loss is the day's opening gold less the present gold. From 50000 down to 20000 is 30000,
  // which reaches a limit of 30000 and raises the alert; after a win the difference is negative.
  if (ZQ_GlobalData::dayStartMoney - room::Me().GetRealGold() < ZQ_GlobalData::lostMoneyMax) return;
  // Keeps the alert from coming back at every tick.
  hasShow = true;
  ShowExitAlert("今日已达输分上限，请明日再来");
}

void ZQ_UIMediator::AddMoneyOfSeat(int seat, int64_t amount) {
  const Ref<ZQ_GamePlayerNode> player = ShownPlayerAt(seat);
  if (player) PlayMainPanel()->AddMoney(amount, player->m_iDisplayPos);
}

void ZQ_UIMediator::AddGemOfSeat(int seat, int gems) {
  const Ref<ZQ_GamePlayerNode> player = ShownPlayerAt(seat);
  if (player) PlayMainPanel()->AddGem(gems, player->m_iDisplayPos);
}

void ZQ_UIMediator::ReduceGemOfSeat(int seat, int gems) {
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(seat);
  if (player) PlayMainPanel()->ReductionGem(gems, player->m_iDisplayPos);
}

// Only starts the show. The counter isn't changed here but in HandleGoldReachTarget, when the gold
// arrives.
void ZQ_UIMediator::HandleGoldReadyApper(int64_t propNum, int64_t betValue, Vec3 appearPos, int showPos,
                                         int64_t iGoldNum, int showZhuanpan, int iFishType, bool isKilledBySpeFish) {
  REPLACEABLE(this, propNum, betValue, appearPos, showPos, iGoldNum, showZhuanpan, iFishType, isKilledBySpeFish);
  DropPanel()->AddGoldNum(propNum, betValue, appearPos, showPos, isKilledBySpeFish);
  if (showZhuanpan == PropGeneralInfo::kWithoutWheel) return;
  ZhuanpanPanel()->ShowZhuanPan(iGoldNum, betValue, showPos, 0, iFishType, false, false);
}

void ZQ_UIMediator::HandleGoldReachTarget(int64_t propNum, int playerPos, int shotId, int64_t betValue,
                                          bool isBombFish) {
  REPLACEABLE(this, propNum, playerPos, shotId, betValue, isBombFish);
  if (!PlayerAt(playerPos)) return;
  // Five pieces at a bet of 200 make 1000. For a bomb fish the counter is left alone, but an own
  // shot still has the 1000 taken off its explosion gold.
  const int64_t gold = propNum * betValue;
  if (!isBombFish) AddMoneyOfSeat(playerPos, gold);
  if (IsOwnSeat(playerPos)) tableItem()->ReduceNetExplosionGold(shotId, gold);
}

// The sign picks the call: -300 gold becomes a reduction by 300, and 0 does nothing. iLastPos goes
// to the counters untranslated, so it must already be a screen position.
void ZQ_UIMediator::HandleSynchroUserInfo(int iLastPos, int iAddGold, int iAddGem) {
  REPLACEABLE(this, iLastPos, iAddGold, iAddGem);
  Log::Info("HandleSynchroUserInfo {} {} {}", iLastPos, iAddGold, iAddGem);
  if (!ZQ_GameTableItem::IsRoomSeat(iLastPos)) return;
  if (iAddGold > 0) PlayMainPanel()->AddMoney(iAddGold, iLastPos);
  // Widened before the sign is turned, since the lowest int has no positive counterpart in an int.
  if (iAddGold < 0) PlayMainPanel()->ReductionMoney(-int64_t{iAddGold}, iLastPos);
  if (iAddGem > 0) PlayMainPanel()->AddGem(iAddGem, iLastPos);
  if (iAddGem < 0) PlayMainPanel()->ReductionGem(-iAddGem, iLastPos);
}

void ZQ_UIMediator::HandleMakeUpMoney(const std::vector<int>& data) {
  REPLACEABLE(this, data);
  // Stops at the end of the list or of the room's positions, whichever comes first, so surplus
  // entries are ignored.
  for (int position = 0; position < std::ssize(data) && ZQ_GameTableItem::IsRoomSeat(position); ++position) {
    PlayMainPanel()->AddMoney(data[position], position);
  }
}
