/*
 * Follows the shows of a player's kills from the opening message to the last payment. Begin tells
 * the table, notes the bursts as owed and keeps the show if a report is still to come. The
 * handlers below pass the client's reports on to Blast, which pays the next burst, and to End,
 * which sends the closing to the witnesses. Tick pays what a silent client leaves open. A show
 * stays in the list until its bursts are paid and its closing is sent.
 */
#include "localserver/room/bosses/Shows.h"

#include <numeric>

#include "localserver/room/bosses/GameNotices.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

constexpr int kBlastResult = FishMsg::UDP_ZQ_PERFORM_BOMB_REQ;

// The hero of a staged show would vanish behind more numbers.
constexpr size_t kMostStagedVictims = 6;

bool Saw(const Player* player, const Shows::Show& show) { return std::ranges::count(show.witnesses, player) > 0; }

bool IsOver(const Shows::Show& show) { return !show.AwaitsBlast() && show.closing.empty(); }

void ReportBlast(Player& player, const PerformBombReq& request, RecordReader& rest) {
  player.Get<Shows>().Blast(request.iMainID, ReadFish(rest));
}

void ReportEnd(Player& player, const KillSpecialFishBroadCast& report) {
  player.Get<Shows>().End(report.cMsgType, report.iMainId, report.iFishType);
}

// The records spell their main id differently, so the field is passed as a template argument. They
// give no fish type, so End takes any.
template <class Echo, int32_t Echo::*kMainId>
void ReportGameEnd(Player& player, const Echo& echo) {
  player.Get<Shows>().End(echo.cMsgType, echo.*kMainId);
}

const UnionHandlers kUnionHandlers = {
    {ZQ_GameMsgType::UDP_ZQ_PERFORM_BOMB_REQ, ReportBlast},
    {ZQ_GameMsgType::UDP_ZQ_KILL_SPECIAL_FISH_BROADCAST, ReportEnd},
};

const RoomHooks kHooks({.leavingTable = [](Player& player) { player.Get<Shows>().ReleaseFish(); }});

using RobotEcho = RobotFishShowSmallPanelReqDef;
const FishHandlers kHandlers = {
    {FishMsg::UDP_MECH_WARRIOR_SHOW_PANEL_REQ, ReportGameEnd<MechWarriorNoticeDef, &MechWarriorNoticeDef::iMainId>},
    {FishMsg::UDP_FLY_SNAKE_SHOW_PANEL_REQ, ReportGameEnd<FlySnakeNoticeDef, &FlySnakeNoticeDef::iMainId>},
    {FishMsg::UDP_KING_KONG_SHOW_PANEL_REQ, ReportGameEnd<KingKongShowPanelReqDef, &KingKongShowPanelReqDef::iMianId>},
    {FishMsg::UDP_ROBOT_FISH_SHOW_PANEL_REQ, ReportGameEnd<RobotEcho, &RobotEcho::iMainId>},
};

}  // namespace

int Shows::Begin(const Win& win) {
  const FishRules::Row& rules = FishRules::Of(win.fishType);
  const Notices notices = NoticesOf(rules, win);
  if (!notices.opening.empty()) player_.table->SendFish(notices.opening.front(), notices.opening);
  if (rules.clearsSea || rules.alone) player_.table->Get<Sea>().ExpectClearing();

  Show show{.win = win, .closing = notices.closing};
  for (Player* player : player_.table->Players()) {
    if (player->fishLink) show.witnesses.push_back(player);
  }
  const int toCome = std::reduce(win.prize.bursts.begin(), win.prize.bursts.end());
  // The debt has to stand before the next line, where BookBursts may strike it off again.
  if (toCome > 0) Owe(player_, int64_t{toCome} * win.bet);
  if (rules.paysAtOnce) PayWin(player_, int64_t{BookBursts(show, win.prize.bursts.size())} * win.bet);
  // A show that is over already gets the long time, since no report will tell when the client is
  // done with it. For the others Tick keeps renewing the short one.
  ExpectEndWithin(IsOver(show) ? kSilentSeconds : kEndingSeconds, win.mainId);
  if (!IsOver(show)) running_.push_back(std::move(show));
  if (rules.killed) rules.killed(player_, win);
  // Of a total of 700 with a burst of 300, the hit result carries 400 and the blast brings the
  // rest.
  return win.prize.total - toCome;
}

// Gives the points of the next so many bursts, which the caller pays.
int Shows::BookBursts(Show& show, size_t count) {
  // The count must not exceed the bursts left. With bursts of 120, 80 and 100, of which one is
  // paid, a count of 1 gives 80.
  const auto next = show.win.prize.bursts.begin() + show.burstsPaid;
  const int points = std::reduce(next, next + count);
  show.burstsPaid += count;
  show.ticksSinceReport = 0;
  StrikeOffOwed(player_, int64_t{points} * show.win.bet);
  return points;
}

// The witnesses of a staged show know the burst's worth from the kill detail. Everyone else learns it from the extra
// gold that fills up the victims' scores.
void Shows::Blast(int mainId, const std::vector<UdpShotDeadFishInfoDef>& caught) {
  // A show whose bursts are all paid is passed over, even if its closing is still to come, so a
  // repeated report pays nothing for it.
  const auto show =
      std::ranges::find_if(running_, [&](const Show& one) { return one.win.mainId == mainId && one.AwaitsBlast(); });
  if (show == running_.end()) return;
  const FishRules::Row& rules = FishRules::Of(show->win.fishType);
  const int points = BookBursts(*show, 1);
  Sea& sea = player_.table->Get<Sea>();

  Catch result(player_, kBlastResult, show->win.bet);
  const size_t most = rules.family == Family::Staged ? kMostStagedVictims : UINT8_MAX;
  result.SlayWithin(points, sea.Find(caught), rules.type, most);
  // Copied before the filling up, so that the witnesses of a staged show don't get the extra gold
  // on top of the detail. Those of a blast fish need the filled victims after all, as its detail
  // told 0.
  Catch shown = result;
  result.FillUpTo(points);
  if (rules.family == Family::Blast) shown.victims = result.victims;
  shown.head.uiNumbFishMainID = mainId;

  result.Pay();
  for (Player* listener : player_.table->Players()) (Saw(listener, *show) ? shown : result).SendTo(*listener);
  if (rules.clearsSea && !show->AwaitsBlast()) sea.Clear();
  // This may erase the show, so the iterator must not be used from here on.
  running_.remove_if(IsOver);
  result.ReportKills();
}

// The killer hears of the end too: that releases its dead fish.
void Shows::End(int messageType, int mainId, int fishType) {
  const auto show = std::ranges::find_if(running_, [&](const Show& one) {
    return !one.closing.empty() && one.closing.front() == messageType && (mainId == 0 || one.win.mainId == mainId) &&
           (fishType == 0 || one.win.fishType == fishType);
  });
  if (show == running_.end()) return;
  // Emptied before the sending, so that a second report finds no closing and IsOver can hold.
  const Bytes closing = std::exchange(show->closing, {});
  for (Player* listener : player_.table->Players()) {
    if (Saw(listener, *show)) listener->SendFish(messageType, closing);
  }
  running_.remove_if(IsOver);
}

void Shows::ReleaseFish() {
  // Goes through a copy, because End may erase from the list itself.
  for (const Show& show : std::list(running_)) {
    const bool keepsFish = FishRules::Of(show.win.fishType).family == Family::Show;
    if (keepsFish) End(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, show.win.mainId);
  }
}

void Shows::Tick() {
  for (Show& show : running_) {
    // The count starts anew with each booked burst, so the patience is for one blast and not for
    // the whole show.
    if (++show.ticksSinceReport >= kPatienceSeconds * kTicksASecond && show.AwaitsBlast()) PayRest(show);
  }
  running_.remove_if(IsOver);
  for (auto& [mainId, ticks] : watchedTicks_) --ticks;
  std::erase_if(watchedTicks_, [](const auto& watched) { return watched.second <= 0; });
  // Renewed after the countdown, so the time of a finished show runs out from its last renewal.
  for (const Show& show : running_) ExpectEndWithin(kEndingSeconds, show.win.mainId);
}

void Shows::ExpectEndWithin(int seconds, int mainId) {
  // A new entry starts at 0, and the greater value wins, so a renewal never shortens a longer
  // wait.
  int& ticks = watchedTicks_[mainId];
  ticks = std::max(ticks, seconds * kTicksASecond);
}

void Shows::PayRest(Show& show) {
  const int points = BookBursts(show, show.win.prize.bursts.size() - show.burstsPaid);
  Catch result(player_, kBlastResult, show.win.bet);
  // No fish are given to slay, so the points are left to FillUpTo, and everyone at the table gets
  // the same result.
  result.SlayWithin(points, {}, show.win.fishType);
  result.FillUpTo(points);
  result.Pay();
  for (Player* listener : player_.table->Players()) result.SendTo(*listener);
}

}  // namespace localserver
