/*
 * Stores a new recharge total and shows the level that follows from it. Only a step from level 0
 * to a VIP level goes on to the reliefs and the lottery.
 */
#include "lobby/vip/RechargeTotal.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Limits.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "trade/TradeScene.h"

void lobby::TakeRechargeTotal(int cents) {
  // Must be read before SetTotalRecharge, or the two levels could not be compared.
  const int levelBefore = Player().getVipLevel();
  Player().SetTotalRecharge(cents);
  ZQ_GlobalData::g_iTotalInfullNum = cents;
  TradeScene::Current().ShowVipLevel();
  const int level = Player().getVipLevel();
  if (levelBefore > 0 || level < 1) return;
  Player().m_iRemainReceiveTimes += rules::ReliefsADay(level) - rules::ReliefsADay(levelBefore);
  Lobby().fuliCenterPanel()->Relief();
  Lobby().LeftMenuPanel()->OfferVipLottery();
}
