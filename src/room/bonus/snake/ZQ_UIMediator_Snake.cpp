/*
 * Connects the fly snake's messages and events to the panels that show its bonus game. Notices
 * from the network are first stored in the table's list, and a later event from the fish picks out
 * the matching one by its id. The seat in that notice then decides between the full game and the
 * small display of another seat. A separate message opens the small panel directly from the record
 * it carries.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/snake/ZQ_CallSnakePanel.h"
#include "room/bonus/snake/ZQ_SmallSnakePanel.h"
#include "room/bonus/snake/ZQ_SpeFishSnakePanel.h"
#include "room/bosses/snake/ZQ_FlySnakeFish.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Snake : HudHandler {
  void Stepped(int step, int value) { ui.CallSnakePanel()->OnFlySnakeStep(step, value); }
};

// HandleFlySnakeNotice reads this list, so a notice has to be stored before the fish's event asks
// for it.
const RoomRoutes<ZQ_GameUdpGunCommand> kModelRoutes = {
    {Type::UDP_FLY_SNAKE_NOTICE, &ZQ_GameTableItem::m_lisFlySnakeNotices},
};

const HudRoutes kRoutes = {
    {Type::UDP_FLY_SNAKE_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleFlySnakeShowPanel},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_FlySnakeFish::SHOW_FLY_SNAKE_FISH_PANEL, &ZQ_UIMediator::HandleFlySnakeNotice},
    {ZQ_ForestRoomBGManager::FLY_SNAKE_STEP, &Snake::Stepped},
};

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SmallSnakePanel>});

}  // namespace

void ZQ_UIMediator::HandleFlySnakeNotice(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = hud_messages::Integers(data, 3);
  // The three values are read by index below, so an empty list has to end the call here.
  if (kill.empty()) return;
  Log::Info("HandleFlySnakeNotice:{}  data1:{}", kill[0].ToString(), kill[1].ToString());
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisFlySnakeNotices, &FlySnakeNoticeDef::iMainId,
                                               kill[2].As<int>(), "no snake fish dead info!");
  if (!notice) return;
  // The event carries the bet first, then the total, then the notice's id. Bet and total are read
  // as 64-bit numbers, the id as an int.
  const int64_t bet = kill[0].As<int64_t>(), total = kill[1].As<int64_t>();
  if (IsOwnSeat(notice->cPos)) {
    Log::Warning("[HandleFlySnakeNotice]notice updownCoin: {}, baseCoin: {}, totalBet: {}", notice->cUpDownCoin,
                 notice->iBaseCoin, notice->iTotalBet);
    // The hand-over itself takes the total before the bet, while the arguments for the panel after
    // the notice are bet, then total. Both pairs are integers, so a swap would compile.
    hand_over::ToPanel(*this, total, bet, SpeFishSnakePanel(), *notice, bet, total);
  } else if (HasGun(notice->cPos)) {
    // A seat that is neither the player's own nor has a gun shows nothing.
    SmallSnakePanel()->ShowSmallSnake(*notice, bet, total);
  }
}

void ZQ_UIMediator::HandleFlySnakeShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<FlySnakeNoticeDef>();
  if (!show) return;
  Log::Info("HandleFlySnakeShowPanel->{}->{}->{}", show->cPos, show->iTotalBet, show->iMainId);
  // This record is complete in itself, so the stored notices aren't consulted. It is dropped if
  // nobody sits at its seat.
  if (PlayerAt(show->cPos)) SmallSnakePanel()->OpenPanelSmallSnake(*show);
}
