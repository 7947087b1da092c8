#include "room/bonus/BonusEndings.h"

#include "net/InsideMsgUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"

namespace bonus_endings {

void PayAndBroadcast(int total, int bet, int fishType, int mainId) {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  ui.ShowGoldAwardPanel(total, bet, kBigWinTotal);
  ui.SendKillSpecialFishResultBroadcast(total, bet, fishType, mainId);
}

void PayInCoins(int64_t total, int64_t bet, float popUpDelay) {
  constexpr int kSecondsToNextGame = 1;
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  const std::string& key = ui.globalParam()->m_strFishChildKey;
  if (total >= kBigWinTotal) return InsideMsgUtil::SendInsideMsg("showBigWin", Value::ListOf(bet, total), key);
  DropCoins(ui.myPlay()->m_iTableNumExtra, total, bet);
  ui.BaoFuPanel()->ShowPanel(total * bet, popUpDelay);
  InsideMsgUtil::SendInsideMsg(ZQ_UIMediator::CHECK_WAITING_PANEL, kSecondsToNextGame, key);
}

void DropCoins(int seat, int64_t total, int64_t bet) {
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const std::shared_ptr<PropGeneralInfo> coins = driver.GetIdlePropGeneral();
  *coins = {.iPos = seat, .iPropNum = total, .iBetValue = bet, .m_iGlodNumWithoutTax = total};
  driver.AddPropGeneralInfo(coins);
}

}  // namespace bonus_endings
