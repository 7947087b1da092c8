/*
 * Handles the notices about special kills that come besides the hit results. The route tables lead
 * them to small functions that store them on the table, pass them to the mediator or dispatch an
 * event. ZQ_GameUdpGunCommand's own methods hand a special kill to the shoal, list a trader's
 * goods and show the seahorse's big win.
 */
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/WaitingKillRecords.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/HitResult.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace room_net;

namespace {

struct KillCommands : RoomModels {
  void FurnaceKilled(const RefiningFurnaceNotice& notice) {
    // The table keeps a copy of the latest notice only; the next one replaces it.
    tableItem()->lastRefiningObj = std::make_shared<RefiningFurnaceNotice>(notice);
  }
};

void Announce(const KillSpecialFishBroadCast& broadcast) {
  ZQ_UIMediator::Instance()->HandleKillSpecialFishBroadcast(broadcast);
}

void EndStatus(const HBRStatusEndBroadcast& broadcast) {
  if (ZQ_GameTableItem::IsRoomSeat(broadcast.cPos))
    EventUtils::Dispatch(EventTypes::OnHBRStatusEndEvent{broadcast.cPos});
}

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_REFINING_FURNACE_NOTICE, &KillCommands::FurnaceKilled},
};

const UnionRoutes kUnionRoutes = {
    {Main::UDP_KILL_SPECIAL_FISH_DETAIL_NOTICE, &ZQ_GameUdpGunCommand::HandleKillSpecialFish},
    {Main::UDP_ZQ_KILL_SPECIAL_FISH_BROADCAST, Announce},
    {Main::UDP_ZQ_HBR_STATUS_END_BROADCAST, EndStatus},
};

}  // namespace

void ZQ_GameUdpGunCommand::HandleKillSpecialFish(const KillSpecialFishDetailhNoticeDef& notice) {
  REPLACEABLE(this, notice);
  if (!ZQ_GameTableItem::IsRoomSeat(notice.cPos)) return;
  ZQ_FishContain::m_instance->HandleKillSpecialFishDetailhNoticeData(notice);
  // The shoal has the details in any case; only the event is limited to this kind of room.
  if (!Global::IsCaiShenRoom()) return;
  EventUtils::Dispatch(
      EventTypes::OnFishDeadEvent{.iPos = notice.cPos, .iFishGold = notice.iTotalBet, .iShotBet = notice.iShotBet});
}

void ZQ_GameUdpGunCommand::HandleKillMysticalTraderNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto trader = reader.ReadWhole<UdpMysticalTraderResDef>();
  if (!trader) return;
  // The goods follow the trader's record in the message, so the same reader goes on from there,
  // and the record tells how many to read.
  tableItem()->m_listKillWuguiNotices.push_back(
      {trader->cPos, trader->iMainId, reader.ReadList<UdpShopPropInfo>(trader->cShopPropSize)});
}

void ZQ_GameUdpGunCommand::HandleSeahorseLaserBaoFu(const ZQ_GamePlayerNode& player, int64_t iTotalGoldNum,
                                                    int64_t iTotalExtraGoldNum) {
  REPLACEABLE(this, player, iTotalGoldNum, iTotalExtraGoldNum);
  // While a lucky box is awaited, its extra gold is held back: of 9000 with 2000 extra, 7000 is
  // shown.
  HitResult::ShowBigGold(iTotalGoldNum - (player.m_bWaitLuckyBox ? iTotalExtraGoldNum : 0));
}
