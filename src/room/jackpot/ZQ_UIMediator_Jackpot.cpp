#include "app/TimerManager.h"
#include "engine/reflect/Replaceable.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/model/ZQ_GamePlayerNode.h"

namespace {

using Type = ZQ_GameUdpMsgType;

constexpr float kJackpotSpinSeconds = 13;

struct Jackpot : HudHandler {
  void JackpotAnnounced(const ServerJackpotInfoNotice& notice) {
    PENDING(ZQ_JackpotTopPanel, "ui.JackpotTopPanel()->RefreshJackpotInfo(notice)");
  }

  void JackpotProgressed(const PlayerJackpotUpdateNotice& notice) {
    PENDING(ZQ_JackpotTopPanel, "ui.JackpotTopPanel()->RefreshJackpotProgress(notice.uiServerJPNum)");
  }

  void JackpotPrizesListed(const ServerJackpotLottItemRes& prizes) {
    PENDING(ZQ_JackpotTurnTablePanel, "ui.JackpotTurnTablePanel()->OnReceiveRewardInfo(prizes)");
  }

  void JackpotDrawn(const ServerJackpotLottRes& draw) {
    if (draw.cResult != 0) return Log::Error("抽奖失败");
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(draw.cPos);
    if (!player) return;
    if (ui.IsOwnSeat(draw.cPos)) {
      PENDING(ZQ_JackpotTurnTablePanel, "ui.JackpotTurnTablePanel()->GetLottMsg(draw)");
    } else {
      const auto pay = [&mediator = ui, draw, winner = player->Guid()] { PayJackpot(mediator, draw, winner); };
      TimerManager::GetInstance().AddEvent(TimerCallback(&ui, pay), kJackpotSpinSeconds);
    }
    ui.PlaneInfoPanel()->SetJackpotStatus(draw.cPos);
  }

  // The wheel has spun meanwhile, so somebody else may sit in the winner's seat by now.
  static void PayJackpot(ZQ_UIMediator& ui, const ServerJackpotLottRes& draw, const std::string& winner) {
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(draw.cPos);
    if (!player || player->Guid() != winner) return;
    player->AddGold(draw.lWinMoney);
    ui.AddMoneyOfSeat(draw.cPos, draw.lWinMoney);
    PENDING(ZQ_JackpotLottSmallPanel,
            "ui.JackpotLottSmallPanel()->GetGold(draw.lWinMoney, player->m_iDisplayPos, draw.cWinType)");
    PENDING(ZQ_JackpotTopPanel, "ui.JackpotTopPanel()->RefreshIndex = 600");
  }
};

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
  if (!head) return;
  const auto records = reader.ReadList<ServerJPRecordItem>(head->cRecordNum);
  PENDING(ZQ_JackpotRecordPanel, "JackpotRecordPanel()->CreateRecordInfo(records)");
}
