/*
 * Serves the lobby's end of the room-list socket. Once the link is up it introduces the player,
 * and from then on the updates send keep-alives and, while the room chooser shows, ask for the
 * table counts. Those are stored in LobbyGlobalParam. The reply about a chosen table either
 * reports it full or continues the entry with the stored room type, so CHANGE_TYPE has to arrive
 * before that reply.
 */
#include "lobby/rooms/ZQ_LbRoomCommand.h"

#include "app/util/TimeUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/DispatcherUtil.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/RoomListRecords.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/GDUtil.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

namespace {

// Sets when the tables are asked for again. A request at second 100 holds back the next one until
// after 110 if no answer comes; an answer at 101 shortens that to 104, so the next request goes
// out from second 105.
constexpr int kSecondsAfterARequest = 10;
constexpr int kSecondsAfterAReply = 3;
constexpr int kKeepAliveSeconds = 6;

}  // namespace

void ZQ_LbRoomCommand::type(int roomType) {
  Log::Info("change type->{}", roomType);
  type_ = roomType;
}

void ZQ_LbRoomCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    Greet();
  } else if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK || strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    // The content may be something other than a SocketDetailInfo, so only the log depends on it;
    // the alert is shown either way.
    if (const auto* detail = msgContent.Peek<SocketDetailInfo>()) Log::Info("{}", detail->errorContent);
    ShowAlert("无法连接服务器,请稍后再试");
  } else if (strMsgType == CHANGE_TYPE) {
    Log::Info("ZQ_LbRoomCommand->{}", msgContent.As<int16_t>());
    type(msgContent.As<int16_t>());
  }
}

void ZQ_LbRoomCommand::Greet() {
  Log::Info("ROOM_SOCKET_LINK_SUCCESS");
  // Set as soon as the link is up, without waiting for an answer; UpdateFiftyMs sends nothing
  // before that.
  m_bAuthenSucess = true;
  DispatcherUtil::SendMsg(
      ZQ_LbRoomMsgType::CLIENT_ROOM_AUTHEN_MSG,
      ClientRoomAuthenMsgDef{.iUserID = ZQ_GlobalData::m_iUserId, .szNickName = Player().m_szNickName},
      ZQ_LBGlobalParam::m_strRoomListKey);
}

void ZQ_LbRoomCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                    const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  if (iMsgType == ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG) HandleClientRoomTableRes(pMsg);
  if (iMsgType == ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG) HandleClientRoomCheckTableRes(pMsg);
}

void ZQ_LbRoomCommand::HandleClientRoomTableRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<ClientRoomTableRes>();
  if (!reply) return;
  m_lastCallUpdateTick = TimeUtil::SteadySeconds() + kSecondsAfterAReply;
  std::vector<int8_t>& players = GDUtil::LobbyGlobalParam()->m_cRoomNums;
  // Clamped so that PlayersAt is not asked for a table beyond kMostTables; a negative setting
  // gives an empty list.
  players.resize(std::clamp(ZQ_LBGlobalParam::m_iRoomDetailTables, 0, ClientRoomTableRes::kMostTables));
  for (int table = 0; table < std::ssize(players); ++table) {
    players[table] = std::min(reply->PlayersAt(table), ClientRoomTableRes::kSeats);
  }
}

// A reply that is cut short must not pass for an empty table.
void ZQ_LbRoomCommand::HandleClientRoomCheckTableRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  Log::Info("HandleClientRoomCheckTableRes");
  const auto reply = RecordReader(pMsg).ReadWhole<ClientRoomCheckTableResDef>();
  if (!reply) return;
  if (reply->iPlayerCount >= ClientRoomTableRes::kSeats) return ShowAlert(kTableIsFull, {.closable = true});
  ZQ_GlobalData::m_serverRoomType = type();
  Lobby().ChooseScenePanel()->JudgeEquipedGunOverdue();
}

void ZQ_LbRoomCommand::UpdateFiftyMs() {
  REPLACEABLE(this);
  if (!m_bAuthenSucess) return;
  const int64_t now = TimeUtil::SteadySeconds();
  if (Player().m_bShowChooseRoom && m_lastCallUpdateTick < now) {
    // Moved ahead before sending, so the following updates don't repeat the request while its
    // answer is awaited.
    m_lastCallUpdateTick = now + kSecondsAfterARequest;
    RefreshRoomDetails();
  }
  // Doesn't depend on the chooser: the keep-alives go on while the panel is closed too.
  if (now - m_lastKeepTime >= kKeepAliveSeconds) {
    BaseSendMsg::SendKeepAlive(ZQ_LBGlobalParam::m_strRoomListKey);
    m_lastKeepTime = now;
  }
}

void ZQ_LbRoomCommand::RefreshRoomDetails() {
  REPLACEABLE(this);
  DispatcherUtil::SendMsg(ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG, ClientRoomTableMsgDef{},
                          ZQ_LBGlobalParam::m_strRoomListKey);
}

void ZQ_LbRoomCommand::ConfirmRenewGun() {
  REPLACEABLE(this);
  Lobby().lbCallShopPanel();
}

void ZQ_LbRoomCommand::Dispose() { REPLACEABLE(this); }
