/*
 * Books the server's replies about props on the seat they name. The route tables tie each message
 * code to a handler, which first looks up the seat and drops the reply if that fails. Replies
 * about using props count for the own seat alone, while purchases and synced counts go to whoever
 * sits there.
 */
#include "models/room/Me.h"
#include "net/records/room/PropRecords.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"

using namespace room_net;

namespace {

struct PropCommands : RoomModels {
  void Used(const UsePropReq& reply) {
    if (!IsOwnSeat(reply.Seat())) return;
    ZQ_GamePlayerNode& me = room::Me();
    me.m_activeTime = RoomNowMs();
    // Cleared before the outcome is looked at, so a refused use doesn't stay marked as pending.
    me.m_bAlreadyUsePropReq = false;
    if (reply.Outcome() == UsePropReq::kUsed) me.UseProp(reply.iPropID, 1);
  }

  void FishReleased(const RealseFishReq& reply) {
    if (!IsOwnSeat(reply.cPos)) return;
    room::Me().m_bAlreadyUsePropReq = false;
    if (reply.cErrorType != 0 || reply.cUseType != 0) return;
    room::Me().m_activeTime = RoomNowMs();
    room::Me().UseProp(reply.usUseID, 1);
  }

  void Bought(const BuyPropReq& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    // A refused purchase ends the spending too, so this comes before the error check.
    player->m_bSpendingRedGem = false;
    if (reply.cErrorType != 0) return;
    player->ReduceGem(reply.usCostMoney);
    player->AddProp(reply.usBuyPropID, reply.usBuyPropNum, 0, 0);
  }

  void CountsTold(const SyncPropRes& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    for (size_t i = 0; i < reply.iPropID.size(); ++i) {
      // ID 0 marks an unused slot; later slots may still be filled.
      if (reply.iPropID[i] == 0) continue;
      player->RefreshProp(reply.iPropID[i], reply.iPropNum[i], reply.iPropUsed[i], reply.iLastTime[i]);
    }
  }
};

const RoomRoutes<ZQ_GameUdpTollGateCommand> kUseRoutes = {{Udp::UDP_USE_PROP_REQ, &PropCommands::Used}};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_REALSE_FISH_REQ, &PropCommands::FishReleased},
    {Udp::UDP_BUY_PROP_REQ, &PropCommands::Bought},
};

const UnionRoutes kUnionRoutes = {{Main::UDP_ZQ_SYNC_PROP_REQ, &PropCommands::CountsTold}};

}  // namespace
