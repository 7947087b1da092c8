#include "engine/reflect/Replaceable.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Snake : HudHandler {
  void Stepped(int step, int value) { PENDING(ZQ_CallSnakePanel, "ui.CallSnakePanel()->OnFlySnakeStep(step, value)"); }
};

const HudRoutes kRoutes = {
    {Type::UDP_FLY_SNAKE_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleFlySnakeShowPanel},
};

const HudInsideRoutes kInsideRoutes = {
    {"showFlySnakeFishPanel", &ZQ_UIMediator::HandleFlySnakeNotice},
    {"fly_snake_step", &Snake::Stepped},
};

void SeatLeft(ZQ_UIMediator& ui, int seat) { PENDING(ZQ_SmallSnakePanel, "RemovePlayer(seat), if it exists"); }

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace

void ZQ_UIMediator::HandleFlySnakeNotice(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = hud_messages::Integers(data, 3);
  if (kill.empty()) return;
  Log::Info("HandleFlySnakeNotice:{}  data1:{}", kill[0].ToString(), kill[1].ToString());
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisFlySnakeNotices, &FlySnakeNoticeDef::iMainId,
                                               kill[2].As<int>(), "no snake fish dead info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    Log::Warning("[HandleFlySnakeNotice]notice updownCoin: {}, baseCoin: {}, totalBet: {}", notice->cUpDownCoin,
                 notice->iBaseCoin, notice->iTotalBet);
    PENDING(ZQ_SpeFishSnakePanel, "SpeFishSnakePanel()->AddNotice(*notice, kill[0], kill[1]), then AddSpeFishPanel");
    ResetWaitPanelTime();
  } else if (HasGun(notice->cPos)) {
    PENDING(ZQ_SmallSnakePanel, "SmallSnakePanel()->ShowSmallSnake(*notice, kill[0], kill[1])");
  }
}

void ZQ_UIMediator::HandleFlySnakeShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<FlySnakeNoticeDef>();
  if (!show) return;
  Log::Info("HandleFlySnakeShowPanel->{}->{}->{}", show->cPos, show->iTotalBet, show->iMainId);
  if (PlayerAt(show->cPos)) PENDING(ZQ_SmallSnakePanel, "SmallSnakePanel()->OpenPanelSmallSnake(*show)");
}
