/*
 * Sends the server's answers about reliefs, rewards and synchronised props to the payment pop-up
 * or to the seats. The route tables near the end bind each message type to its function. An answer
 * for the own seat mostly passes through the pop-up, which presents it, while what other seats win
 * is booked on them directly.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/room/Me.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/SeatGains.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/net/ZQ_GameMainCommand.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/shop/HeartwarmingGift.h"

using namespace room_net;

namespace {

// Needs the HUD to exist, as the pop-up is one of its panels.
ZQ_InfullPanel& Window() { return *ZQ_UIMediator::Instance()->InfullPanel(); }

struct Relief : RoomModels {
  void Answered(const ReliefRes& relief) {
    const auto player = PlayerAt(relief.cPos);
    // The flag is cleared before the result is looked at. A refusal must clear it too, or the seat
    // would still count as waiting for an answer.
    if (player) player->m_bAlreadySendReliefReq = false;
    if (!player || relief.cReliefType != ReliefRes::kGranted) return;
    // iNowMoney is the new total and replaces the old gold. The amount added is listed as a gain
    // separately.
    player->SetRealGold(relief.iNowMoney);
    player->ListGain(relief.uiAddMoney);
    --player->m_iCanReliefCount;
    // The count of reliefs left goes down for any seat, but the timestamp, the active time and the
    // running total concern the own player alone.
    if (!IsOwnSeat(relief.cPos)) return;
    Global::ClearReliefTimestamp(player->m_iUserID);
    player->m_activeTime = RoomNowMs();
    player->m_iAddMoneyReliefTotal += relief.uiAddMoney;
  }
};

void SyncProps(const SyncPropInfoRes& props) { Window().onGetPropSync(props); }

// Like coins, what flies from the pop-up only raises the counters.
void CreditToSeat(int id, int count) {
  // Items with other ids change nothing here.
  if (id == ZQ_PropManage::g_iVoskPoint) room::Me().AddRealGold(count);
  if (id == ZQ_PropManage::g_iRedGemID) room::Me().AddGem(count);
}

void PresentDailyGift(const Bytes& reply) {
  const auto items = heartwarming_gift::Read(reply);
  if (!items) return;
  // The items are captured by value, because the callback may run after this function and its
  // reply are gone.
  Window().OnRewardSuccess([items] { heartwarming_gift::Present(*items, CreditToSeat); });
}

void PresentWeeklySilver(const Bytes& reply) { ZQ_AristocraticGiftPanel::GetInstance()->DisplaySilver(reply); }

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {{Udp::UDP_RELIEF_RES, &Relief::Answered}};
const UnionRoutes kUnionRoutes = {{Main::UDP_ZQ_SYNC_REDIS_REQ, &ZQ_GameUdpGunCommand::HandleSyncRedisRes}};
const RoomRoutes<ZQ_GameLogicCommand> kMainRoutes = {{Main::SYN_PROP_INFO_RES, SyncProps}};
const RoomRoutes<ZQ_GameMainCommand> kWebRoutes = {
    {ZQ_LbMsgType::GET_WELFARE_CENTER, PresentDailyGift},
    {ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE, PresentWeeklySilver},
};

}  // namespace

void ZQ_GameUdpGunCommand::HandleSyncRedisRes(const SyncRedisRes& reply) {
  REPLACEABLE(this, reply);
  if (IsOwnSeat(reply.cPos)) {
    // The own seat's pop-up gets the result code even when it reports a failure, so it can react
    // to that. For other seats a failure or an empty text ends the matter below.
    if (reply.cType == SyncRedisReq::kWeaponUnlocks) Window().redisWeaponUnlock(reply.cResult, reply.cStringResponse);
    if (reply.cType == SyncRedisReq::kProps) Window().redisGetReward(reply.cResult, reply.cStringResponse);
    return;
  }
  const auto player = PlayerAt(reply.cPos);
  if (!player || reply.cResult != 0 || reply.cStringResponse.empty()) return;
  // Text that cannot be read as JSON counts as a default RedisProp instead of stopping the
  // handler.
  const RedisProp rewards = ReadJson<RedisProp>(reply.cStringResponse).value_or(RedisProp{});
  for (const AssetItem& item : rewards.asset) {
    // For other players money is the one kind of asset that is booked; the rest is passed over.
    if (item.type == AssetItem::kMoney) GainAward(*player, item.id, item.num);
  }
}
