// Hears of what players do in the rooms and in the shop.

#include "localserver/lobby/welfare/Deeds.h"

#include "localserver/drive/Controls.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/welfare/Tasks.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"

namespace localserver {

namespace {

// Match points and energy are no gold.
bool WinsGold(const Player& player) {
  // The rules come from the type of the room where the player is, so the same kill may win gold in
  // one room and not in another.
  const RoomRules::Row& rules = RoomRules::Of(player.room.type);
  return rules.currency == kGold && !rules.takeWin;
}

void CountKill(Player& player, const Kill& kill) {
  CountDeed(player.account, Deed::KillFish, kill.fishType);
  // The gold won is passed as the number of times: 20 points at a bet of 100 count 2000. One
  // factor is widened first, so the product can't overflow an int.
  if (WinsGold(player)) CountDeed(player.account, Deed::WinGold, 0, int64_t{kill.points} * kill.bet);
}

void CountPurchase(Account& account, int) { CountDeed(account, Deed::SpendPoints); }

// As drive scripts name them, in the order of `Deed`.
constexpr std::string_view kNames[] = {"sign_in",         "win_gold",         "kill_fish",    "join_quick_match",
                                       "join_free_match", "join_prize_match", "draw_lottery", "spend_points"};
// This compares only the numbers of names and deeds. A new deed's name must also stand at the same
// place as in the enum.
static_assert(std::size(kNames) == size_t(Deed::Count), "each deed needs its name");

void CountForScript(ControlCall& call) {
  const auto name = std::ranges::find(kNames, call.At<std::string>(1));
  if (name == std::end(kNames)) throw std::invalid_argument("there is no such deed");
  // The place of the name is the value of the deed: kill_fish stands at 2, as KillFish does. A
  // script may leave out the detail and the times, which are then 0 and 1.
  CountDeed(call.Who(), static_cast<Deed>(name - kNames), call.At<int>(2, 0), call.At<int64_t>(3, 1));
}

const Controls kControls = {{"count_deed", CountForScript}};
const RoomHooks kRoomHooks({.fishKilled = CountKill});
const RechargeHooks kRechargeHooks({.recharged = CountPurchase});

}  // namespace

void CountDeed(Account& account, Deed deed, int detail, int64_t times) {
  // A kill that wins nothing arrives here with 0. Stopping it, and anything negative, keeps the
  // counters from going backwards.
  if (times <= 0) return;
  CountForTasks(account, deed, detail, times);
  CountForNewcomer(account, deed, times);
}

}  // namespace localserver
