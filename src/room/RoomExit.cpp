/*
 * Asks a player who wants to leave a room, carries the seat's values over into the global state
 * and closes the room's connections. The questions only open a dialog and pass on what its buttons
 * do; leaving itself happens in those callbacks. Handing back reads the player and the room's
 * parameters, so it has to run while both still exist.
 */
#include "room/RoomExit.h"

#include "data/global/ZQ_GlobalData.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using Global = ZQ_GlobalData;

constexpr int kGiftToCome = 1;
constexpr int kGiftToClaim = 2;

// `stay` serves the button of that label, and `dismiss` the close button and the countdown.
bool AskOrLeave(const std::string& question, const std::string& label = "继续游玩", const Action& stay = {},
                const Action& dismiss = {}, const Action& leave = ZQ_AlertPanel::exitGameFun) {
  // The result tells whether the dialog took the question. If it didn't, none of the callbacks
  // will run.
  return ZQ_AlertPanel::GetInstance()->DisplayWithDoubleCancel(question, label, stay, leave, "立即离开", dismiss,
                                                               dismiss, false);
}

// Whoever asked to leave may have told the lobby where to go on to, which mustn't hold for a later leave.
void ForgetDestination() {
  Global::strLastEnterSmallGameModule.clear();
  Global::ifEnterNextLevelRoom = false;
}

// In some rooms the gun, the wings and the bets are the room's, not the player's.
bool HasOwnGun(const ZQ_GamePlayerNode& player) {
  // The room's parameters are read without a check, so the player must have them. The test for
  // weapons is what lets `WriteBack` take the first one.
  const ZQ_GameGlobalParam& room = *player.globalParams;
  return !room.IsPowerRoom() && !Global::IsSmallBetRoom(room.m_iRoomType) && !player.m_equipmentWeapons.empty();
}

void WriteBack(const ZQ_GamePlayerNode& player) {
  Global::g_iYinhIntegral = player.m_iYinhIntegral;
  Global::g_iKelvoExperience = player.m_iCurExpValue;
  Global::g_iKelvoLevel = player.m_iCurExpLevel;
  Global::g_iIntegral = player.m_iIntegral();
  // While the flag is set, one gold is held back: 5001 is written as 5000. `HandBack` clears the
  // flag only afterwards, or the one would be counted in.
  Global::g_iMoney = player.GetRealGold() - (Global::g_bIsRendMoney ? 1 : 0);
  Global::g_iQuibPoint = player.m_iQuibPoint();
  Global::g_iPokerMoney = player.m_iPokerMoney;
  const Ref<ZQ_LbPlayerNode> lobbyPlayer = GDUtil::KeptLobbyPlayer();
  // Energy is written only from a power room, and only if a lobby player was kept; elsewhere the
  // lobby's value stands.
  if (lobbyPlayer && player.globalParams->IsPowerRoom()) lobbyPlayer->CurEnergy(player.m_iEnergy);
  // Otherwise the global state keeps the gun and bet it had before, instead of taking over the
  // room's.
  if (HasOwnGun(player)) {
    Global::g_iCurMaxBetValue = player.m_iCurMaxBetValue_Sever;
    Global::g_iEquipGunBaseId = player.m_equipmentWeapons.front().sPropID;
    Global::g_iEquipGunSeatPropId = player.m_iEquipGunSeatPropId;
  }
  Global::m_listDailyTaskInfo = player.m_listDailyTaskInfo;
  Global::g_bFirstRoomMaxWin = player.m_bFirstRoomMaxWin;
  Global::g_iCanReliefCount = player.m_iCanReliefCount;
}

void LogSpending(const ZQ_GamePlayerNode& player) {
  Log::Info("==============reduceMoneyLog===============");
  Log::Info("[reduceMoney:-{}]", player.m_iReduceMoneyTotal);
  // Doubled braces print as single ones, so 300 gives {reduceViewMoney:-300}.
  Log::Info("{{reduceViewMoney:-{}}}", player.m_viewReduceMoney);
  for (const auto& [bet, levels] : player.m_reduceMoneyLog) {
    for (const auto& [level, count] : levels) Log::Info("BetValue:{} shotLevel:{} Num:{}", bet, level, count);
  }
}

void LogGains(const ZQ_GamePlayerNode& player) {
  Log::Info("=================addMoneyLog================");
  Log::Info("[addMoneyFish:{}]", player.m_iAddMoneyTotal);
  Log::Info("[addMoneyShotFail:{}]", player.m_iAddMoneyShotFailTotal);
  Log::Info("[addMoneyLockBet:{}]", player.m_iAddMoneyLockBetTotal);
  Log::Info("[addMoneyReliefTotal:{}]", player.m_iAddMoneyReliefTotal);
  Log::Info("[addMoneyLott:{}]", player.m_iAddMoneyLott);
  Log::Info("{{addViewMoney:{}}}", player.m_viewAddMoney);
  Log::Info("=====shotfail====");
  for (const auto& [bet, count] : player.m_addMoneyFailShotLog) Log::Info("BetValue:{} Num:{}", bet, count);
}

void LogKills(const ZQ_GamePlayerNode& player) {
  Log::Info("=====fishdead====");
  int64_t total = 0;
  for (const auto& [fishType, golds] : player.m_addMoneyFishDeadLog) {
    for (const auto& [gold, bets] : golds) {
      for (const auto& [bet, count] : bets) {
        Log::Info("fish type:{} goldNum:{} BetValue:{} Num:{}", fishType, gold, bet, count);
        // Widened before multiplying, as a product can pass 32 bits: 5000 gold at a bet of 1000000
        // is already 5000000000. The sum can be held against the total that `LogGains` prints for
        // fish.
        total += int64_t{gold} * bet * count;
      }
    }
  }
  Log::Info("iDeadFishGold:{}", total);
}

}  // namespace

bool room_exit::AskInBonusTime(const Callback<void()>& leave) {
  const int state = Global::g_iHBRState;
  // The state is read once, so that this test and the name in the warning agree. States other than
  // 1 and 2 leave the question to the caller.
  if (!Global::IsCaiShenRoom() || (state != 1 && state != 2)) return false;
  // The power is multiplied by 100 for the percent sign, so 0.5 would read as 50%.
  const std::string warning =
      fmt::format("您当前正处于“{}”福利时间\n当前捕鱼成功率提高[FFB400][b]{}%[/b][-]\n现在离开将提前结束此模式",
                  state == 1 ? "财神驾到" : "八方来财", Global::g_iHBRPower * 100);
  // Staying forgets the destination, while leaving keeps it because it is needed then. If the
  // dialog wasn't shown, no button can forget it, so that is done here. The result is true even
  // so: it tells of the bonus time, not of the dialog.
  if (!AskOrLeave(warning, "继续游玩", &ForgetDestination, &ForgetDestination, leave)) ForgetDestination();
  return true;
}

// A gift still to come and one ready to claim get different questions; only the second gives the
// staying button something to do.
void room_exit::AskToLeave(const Callback<void()>& openOnlineGift) {
  const ZQ_GamePlayerNode& me = room::Me();
  if (me.m_iOnlineGiftState == kGiftToCome) {
    AskOrLeave("继续游玩还可领取在线奖励，确定要离开了吗？");
  } else if (me.m_iOnlineGiftState == kGiftToClaim) {
    AskOrLeave("您还有在线奖励未领取，确定要离开了吗？", "立即领取", openOnlineGift);
  } else {
    ZQ_AlertPanel::GetInstance()->DisplayExitGame(me.GetLeaveGameTip(), "", false);
  }
}

void room_exit::HandBack() {
  // A seat that was never taken, as after a failed download, doesn't know yet what the player has.
  if (const auto player = GDUtil::GamePlayerNode(); player && player->m_bUdpLoginSuccess) WriteBack(*player);
  Global::g_iChooseTableNum = 0;
  // Lifts a value below the limit up to it and leaves a higher one alone.
  Global::g_iBloodValue = std::max(Global::g_iBloodValue, ZQ_GamePlayerNode::m_iBloodLowerLimit);
  Global::g_bIsRendMoney = false;
}

void room_exit::CloseFishSocket() {
  const auto room = GDUtil::GameGlobalParam();
  // Without a dispatcher there is nothing to close, and the log mustn't claim that there was.
  if (!room || !DispatcherUtil::GetDispatcher(room->m_strFishChildKey)) return;
  DispatcherUtil::DestorySocketDispatcher(room->m_strFishChildKey);
  Log::Info("child Socket closed!");
}

void room_exit::CloseAllSockets() {
  const auto room = GDUtil::GameGlobalParam();
  if (!room) return;
  // The list holds copies of the keys, so closing one connection can't change the key of the next.
  // A room without parameters has no keys to go by.
  for (const std::string& key : {room->m_strFishChildKey, room->m_strKey, room->m_strBullKey}) {
    DispatcherUtil::DestorySocketDispatcher(key);
  }
}

// Start and end come first, so that the totals below can be set against their difference.
void room_exit::LogMoneyAudit(const ZQ_GamePlayerNode& player) {
  Log::Info("[star money:{}]", player.m_starMoney);
  Log::Info("[end money:{}]", player.GetRealGold());
  LogSpending(player);
  LogGains(player);
  LogKills(player);
  Log::Info("==================endlog====================");
}
