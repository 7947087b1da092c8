/*
 * Sorts what reaches the seats' command and passes it on. A socket message finds its handler by
 * type in kRoutes, and a union message is looked up once more by its second byte. Inside messages
 * are told apart by their string and change the models directly. The tick counts down the gun
 * statuses of the occupied seats and warns the player when too many shot requests wait for an
 * answer.
 */
#include "room/net/ZQ_GameUdpGunCommand.h"

#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/Me.h"
#include "net/records/room/ShotRecords.h"
#include "net/session/RoomSession.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"

using namespace room_net;

namespace {

constexpr int kMostUnconfirmedShots = 90;

bool IsShot(int type) {
  return IsOneOf(type,
                 {Udp::UDP_NEW_SHOT_REQ_MSG, Udp::UDP_SHOT_RES_MSG, Udp::UDP_PET_SHOT_MSG, Udp::UDP_FREEZE_REQ_MSG});
}

struct Login : RoomModels {
  void Answered(const Bytes& reply) {
    // A reply that the toll gate refuses ends here, so no milestone, active time or login event
    // comes of it.
    if (!ZQ_GameUdpTollGateCommand::AcceptsLogin(reply)) return;
    Report(Milestone::FishLogin);
    room::Me().m_activeTime = RoomNowMs();
    EventUtils::Dispatch(EventTypes::S2C_UserLoginSuccess{});
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_LOGIN_RES_MSG, &Login::Answered},
    {Main::UDP_ZQ_UNION_MSG, &ZQ_GameUdpGunCommand::HandleByUnionMsg},
};

}  // namespace

void ZQ_GameUdpGunCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                        const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  // Cleared before the route runs: a handler that returns early then leaves no seat here, instead
  // of the previous shot's seat.
  if (IsShot(iMsgType)) tableItem()->m_lastBaseShot.iPos = kNoSeat;
  if (const auto* route = RoomRoutes<ZQ_GameUdpGunCommand>::Find(iMsgType)) route->run(*this, pMsg);
}

void ZQ_GameUdpGunCommand::HandleByUnionMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (ZQ_LbLuaMainMediator::GetInstance()->HandleByUnionMsg(0, pMsg, 0, "") || pMsg.size() < 2) return;
  if (const auto* route = UnionRoutes::Find(pMsg[1])) route->run(*this, pMsg);
}

void ZQ_GameUdpGunCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == ADVANCE_MYSELF_SHOT) {
    BookOwnShot(msgContent.As<UdpNewShotReqDef>());
  } else if (strMsgType == RoomSession::ESCAPE_NOTICE_MSG) {
    Raise(REMOVE_AIRCRAFT, msgContent);
  } else if (strMsgType == CHANGE_BET_SELF) {
    room::Me().m_iCurBetValue = msgContent.As<int>();
    // The same wait ends in HandleChangeBet when the answer comes over the socket.
    room::Me().m_bAlreadyChangeBetReq = false;
  } else if (strMsgType == REFRESH_SELF_MATCH_SHOT) {
    room::Me().m_iMatchLeftShotNum = room::Me().m_iMatchLeftShotNumFromServer;
  } else if (strMsgType == MAKE_UP_MONEY) {
    HandleMakeUpMoney(msgContent.As<std::vector<int>>());
  }
}

void ZQ_GameUdpGunCommand::UpdateFiftyMs() {
  REPLACEABLE(this);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    // A seat can hold a node whose user id is 0; its statuses are not counted down.
    if (const auto player = PlayerAt(seat); player && player->m_iUserID != 0) CountDownGunStatuses(*player);
  }
  // With 90 requests open there is no tip yet; from 91 on it is asked for again at each tick.
  if (room::Me().m_iShotReqConfirCount > kMostUnconfirmedShots) ShowRoomTip("您的网络不给力,请稍后再发射子弹");
}
