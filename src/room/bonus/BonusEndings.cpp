/*
 * Brings the prize of a finished bonus game to the player by one of several shows: panels, flying
 * coins, the wheel or a badge. The endings differ in who adds the money: some add it here, others
 * leave it to the panel or the coins. Prizes travel as total and bet, and are multiplied only
 * where gold is needed.
 */
#include "room/bonus/BonusEndings.h"

#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/scores/ZQ_BombFishSmallPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/hud/wins/ZQ_BigWinPanel.h"

namespace bonus_endings {

void PayAndBroadcast(int total, int bet, int fishType, int mainId) {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  // The threshold goes along so that the big-win panel takes over at the same total as in
  // PayInCoins.
  ui.ShowGoldAwardPanel(total, bet, kBigWinTotal);
  ui.SendKillSpecialFishResultBroadcast(total, bet, fishType, mainId);
}

void PayInCoins(int64_t total, int64_t bet, float popUpDelay) {
  constexpr int kSecondsToNextGame = 1;
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  // A total of 2000 ends here and leaves the paying to the panel, while 1999 goes on to the coins.
  // The list has the bet first, unlike the parameters.
  if (total >= kBigWinTotal) return room::Raise(ZQ_BigWinPanel::SHOW_BIG_WIN, Value::ListOf(bet, total));
  DropCoins(room::OwnSeat(), total, bet);
  ui.BaoFuPanel()->ShowPanel(total * bet, popUpDelay);
  room::Raise(ZQ_UIMediator::CHECK_WAITING_PANEL, kSecondsToNextGame);
}

void PayWithWheel(int total, int bet, int seat, int fishType) {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  // Widened before the product: a total of 12000 at a bet of 1000000 makes 12000000000, too much
  // for 32 bits.
  ui.AddMoneyOfSeat(seat, int64_t{total} * bet);
  ui.ZhuanpanPanel()->ShowZhuanPan(total, bet, seat, 0, fishType, false, false);
  if (ui.IsOwnSeat(seat)) TellNews(total, bet, fishType);
}

void PayWithBadge(int64_t gold, int seat, int fishType) {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  ui.BombFishSmallPanel()->GetGold(gold, seat, fishType);
  ui.AddMoneyOfSeat(seat, gold);
}

void DropCoins(int seat, int64_t total, int64_t bet, const std::string& playerGuid) {
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  // The record comes from the driver's idle ones. Assigning it as a whole resets the fields not
  // named here, so nothing of an earlier drop stays in it.
  const std::shared_ptr<PropGeneralInfo> coins = driver.GetIdlePropGeneral();
  *coins = {.PlayerGuid = playerGuid, .iPos = seat, .iPropNum = total, .iBetValue = bet, .m_iGlodNumWithoutTax = total};
  driver.AddPropGeneralInfo(coins);
}

void TellNews(int64_t total, int64_t bet, int fishType) {
  ZQ_UIMediator::Instance()->BullPanel()->Display(bet, fishType, 0, total, false);
}

void TellOfRobotGame(int total, int bet, int mainId) {
  constexpr int kType = ZQ_GameUdpMsgType::UDP_ROBOT_FISH_SHOW_PANEL_REQ;
  // The message carries the own seat, so it is only for prizes won here.
  const RobotFishShowSmallPanelReqDef result{
      .cMsgType = kType, .cPos = room::OwnSeat(), .iTotalBet = total, .iMainId = mainId, .iShotBet = bet};
  room::Send(kType, result);
}

}  // namespace bonus_endings
