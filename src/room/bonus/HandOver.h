#pragma once

#include "room/bonus/BonusEndings.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

// How an own kill gets to the panel of its bonus game, which waits in the queue for its turn. Without the panel only
// the game is lost, not the prize.
namespace hand_over {

template <class Panel>
void ToPanel(ZQ_UIMediator& ui, const std::shared_ptr<SpecialFishInfo>& info, Ref<Panel> (ZQ_UIMediator::*find)()) {
  if (!info || !ui.IsOwnSeat(info->notice.cPos)) return;
  const KillSpecialFishDetailhNoticeDef& kill = info->notice;
  const Ref<Panel> panel = (ui.*find)();
  if (!panel) return bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, info->fishType, kill.iMainID);
  panel->AddNotice(info);
  ui.AddSpeFishPanel(kill.cPos, panel);
}

// For the bosses whose kills are told in records of their own. `bets` are what the panel takes besides.
template <class Panel, class Notice, class... Bets>
void ToPanel(ZQ_UIMediator& ui, int64_t total, int64_t bet, Ref<Panel> panel, const Notice& notice, Bets... bets) {
  if (!panel) return bonus_endings::PayInCoins(total, bet, 0);
  panel->AddNotice(notice, bets...);
  ui.AddSpeFishPanel(notice.cPos, panel);
  ui.ResetWaitPanelTime();
}

}  // namespace hand_over
