/*
 * Restarts the player's count of award fish when a lottery choice succeeds, taking the new target
 * and pool from the reply; replies for other seats and nonzero outcomes change nothing.
 */
#include "models/room/Me.h"
#include "net/records/room/LotteryRecords.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace room_net;

namespace {

struct LotteryCommands : RoomModels {
  void CardChosen(const LottChooseReq& reply) {
    if (!IsOwnSeat(reply.Seat()) || reply.Outcome() != 0) return;
    room::Me().m_iCurAwardFishNum = 0;
    room::Me().m_iNeedAwardFishNum = reply.cNeedFish;
    room::Me().m_iCurAwardPoolGoldNum = reply.uiCurPoolAwardNum;
    ++Global::g_iTotalLottNum;
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {{Udp::UDP_LOTT_CHOOSE_REQ, &LotteryCommands::CardChosen}};

}  // namespace
