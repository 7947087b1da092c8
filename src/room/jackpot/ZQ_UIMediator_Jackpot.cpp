/*
 * Routes the room's jackpot messages to the panels that show them. Notices of the pools and of
 * progress go to the top panel, the prize list to the wheel, and records to their own panel. A
 * draw splits by seat: the player's own is played out on the wheel, which pays at its end, while
 * another seat's is paid by a timer.
 */
#include "app/TimerManager.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/jackpot/ZQ_JackpotLottSmallPanel.h"
#include "room/jackpot/ZQ_JackpotRecordPanel.h"
#include "room/jackpot/ZQ_JackpotTopPanel.h"
#include "room/jackpot/ZQ_JackpotTurnTablePanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

// The winner's own wheel needs 1 + 10 + 1.5 = 12.5 seconds to hand over a prize, so the other
// players see the payment at about the same time.
constexpr float kJackpotSpinSeconds = 13;

struct Jackpot : HudHandler {
  void JackpotAnnounced(const ServerJackpotInfoNotice& notice) { ui.JackpotTopPanel()->RefreshJackpotInfo(notice); }

  void JackpotProgressed(const PlayerJackpotUpdateNotice& notice) {
    ui.JackpotTopPanel()->RefreshJackpotProgress(notice.uiServerJPNum);
  }

  void JackpotPrizesListed(const ServerJackpotLottItemRes& prizes) {
    ui.JackpotTurnTablePanel()->OnReceiveRewardInfo(prizes);
  }

  void JackpotDrawn(const ServerJackpotLottRes& draw) {
    if (draw.cResult != 0) return Log::Error("抽奖失败");
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(draw.cPos);
    if (!player) return;
    if (ui.IsOwnSeat(draw.cPos)) {
      ui.JackpotTurnTablePanel()->GetLottMsg(draw);
    } else {
      // The draw and the winner's id are captured by value, because the callback runs long after
      // this message has gone.
      const auto pay = [&mediator = ui, draw, winner = player->Guid()] { PayJackpot(mediator, draw, winner); };
      TimerManager::GetInstance().AddEvent(TimerCallback(&ui, pay), kJackpotSpinSeconds);
    }
    ui.PlaneInfoPanel()->SetJackpotStatus(draw.cPos);
  }

  // The wheel has spun meanwhile, so somebody else may sit in the winner's seat by now.
  static void PayJackpot(ZQ_UIMediator& ui, const ServerJackpotLottRes& draw, const std::string& winner) {
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(draw.cPos);
    if (!player || player->Guid() != winner) return;
    player->AddMoney(draw.lWinMoney);
    ui.AddMoneyOfSeat(draw.cPos, draw.lWinMoney);
    ui.JackpotLottSmallPanel()->GetGold(draw.lWinMoney, player->m_iDisplayPos, draw.cWinType);
    ui.JackpotTopPanel()->RefreshIndex = ZQ_JackpotTopPanel::kShowNext;
  }
};

// The draw, the prize list and the records are answered under the type of their request, hence the
// REQ names among the incoming messages.
const HudRoutes kRoutes = {
    {Type::UDP_SERVER_JACKPOT_INFO_NOTICE, &Jackpot::JackpotAnnounced},
    {Type::UDP_SERVER_JACKPOT_LOTT_REQ, &Jackpot::JackpotDrawn},
    {Type::UDP_SERVER_JACKPOT_LOTT_ITEM_REQ, &Jackpot::JackpotPrizesListed},
    {Type::UDP_SERVER_JACKPOT_RECORD_REQ, &ZQ_UIMediator::HandlJackpotRecordInfo},
    {Type::UDP_PLAYER_JACKPOT_UPDATE_NOTICE, &Jackpot::JackpotProgressed},
};

}  // namespace

void ZQ_UIMediator::HandlJackpotRecordInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto head = reader.ReadWhole<ServerJackpotRecordRes>();
  // An incomplete head leaves the panel as it was, since the head also tells how many records
  // follow.
  if (!head) return;
  const auto records = reader.ReadList<ServerJPRecordItem>(head->cRecordNum);
  JackpotRecordPanel()->CreateRecordInfo(records);
}
