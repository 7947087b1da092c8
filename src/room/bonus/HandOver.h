#pragma once

#include <functional>

#include "net/Routes.h"
#include "room/bonus/BonusEndings.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

// The bonus game of a fish that tells `ZQ_UIMediator::HandleSpecialFishInfo` of its death. The game lists it, by the
// fish type, in a constant of its own file:
//   const BonusGames kGame = {{1700, hand_over::To<KrakenPanel>}};
struct BonusGame {
  int key;
  std::function<void(ZQ_UIMediator&, const std::shared_ptr<SpecialFishInfo>&)> play;
};
using BonusGames = Routes<BonusGame>;

// How an own kill gets to the panel of its bonus game, which waits in the queue for its turn. Without the panel only
// the game is lost, not the prize.
namespace hand_over {

// `find` gives the panel, and is a method of the mediator or a function.
template <class Find>
void ToPanel(ZQ_UIMediator& ui, const std::shared_ptr<SpecialFishInfo>& info, Find find) {
  if (!info || !ui.IsOwnSeat(info->notice.cPos)) return;
  const KillSpecialFishDetailhNoticeDef& kill = info->notice;
  const auto panel = std::invoke(find, ui);
  if (!panel) return bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, info->fishType, kill.iMainID);
  panel->AddNotice(info);
  ui.AddSpeFishPanel(kill.cPos, panel);
}

// To a panel that makes itself.
template <class Panel>
void To(ZQ_UIMediator& ui, const std::shared_ptr<SpecialFishInfo>& info) {
  ToPanel(ui, info, [](ZQ_UIMediator&) { return Panel::GetInstance(); });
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
