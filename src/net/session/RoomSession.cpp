/*
 * Turns the room server's messages into model updates, socket moves and inside messages. Route
 * hands replies to virtual handlers, so a derived command can replace a single step. List replies
 * are decoded in two stages: the handler reads the count, then an unpacking method reads records
 * from the offset behind it. A server list first changes the scene's parameters and then moves the
 * sockets, which take their addresses from there.
 */
#include "net/session/RoomSession.h"

#include "app/CenterServerManage.h"
#include "app/TestServers.h"
#include "engine/core/Log.h"
#include "engine/host/Settings.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionSteps.h"

namespace {

constexpr int kReplacedSilently = 12;  // kick-out types
constexpr int kLoggedInElsewhere = 13;
constexpr int kLinkEnded = 19;

// Run types compare by order: above kTestRun the stored choice of test server isn't even looked
// up.
bool UsesTestServer() {
  return CenterServerManage::m_iRunType <= CenterServerManage::kTestRun &&
         test_servers::Chosen(test_servers::kGameKey) == test_servers::kSecond;
}

}  // namespace

// A type without a case is dropped without a log line.
void RoomSession::Route(int type, const Bytes& message, int length) {
  switch (type) {
    case FactoryMessage::AUTHEN_RES_MSG:
      return HandleAuthenRes(message, length);
    case FactoryMessage::SITDOWN_RES_MSG:
      return HandleSitdownRes(message, length);
    case FactoryMessage::READY_NOTICE_MSG:
      return HandleReadyNotice(message, length);
    case FactoryMessage::ESCAPE_NOTICE_MSG:
      return HandleEscapeNotice(message, length);
    case FactoryMessage::KICK_OUT_SERVER_MSG:
      return HandleKickOutServerMsg(message, length);
    case FactoryMessage::PLAYER_INFO_NOTICE_MSG:
      return HandlePlayerInfoNotice(message, length);
    case FactoryMessage::CLIENT_GET_CSERVER_LIST_MSG:
      return HandleMiddleServerNumRes(message, length);
    case FactoryMessage::TEST_NET_MSG:
      return HandleTestNetRes(message, length);
    case FactoryMessage::USER_PROPINFO_RES_MSG:
      return HandleUserPropInfoRes(message, length);
    case FactoryMessage::GAME_BULL_NOTICE_MSG:
      Log::Info("HandleGameLogic");
      return BulletGameLogic::Announce(message);
  }
}

// Type 12 is announced twice, first as an empty text and then as [text, 12], so listeners must
// accept both a plain text and a list.
void RoomSession::HandleKickOutServerMsg(const Bytes& pMsg, int iLen) {
  const int type = XConvert::ToObject<KickOutServerDef>(pMsg).cType;
  if (type == kReplacedSilently) InsideMsgUtil::SendInsideMsg(KICK_OUT_SERVER_MSG_COMMAND, "");
  InsideMsgUtil::SendInsideMsg(KICK_OUT_SERVER_MSG_COMMAND, Value::ListOf(KickOutText(type), type));
}

std::string RoomSession::KickOutText(int type) const {
  static const std::map<int, std::string> kTexts = {
      {3, "您的金币不足,请回大厅充值!"},
      {4, "您被管理员踢出!"},
      {8, "您带的金币过多!"},
      {9, "帐号异常!"},
      {11, "上级代理被禁!"},
      {kLoggedInElsewhere, "您的帐号已在别处登录,请重新登陆大厅!"},
      {21, "决赛已经结束,请等待决赛结果!"},
      {22, "您已完成决赛局数,请于22：10后在比赛专区中查看您的名次!"},
      {29, "您已经完成PK比赛的局数，请等待结果!"},
  };
  // Type 12 has no entry of its own and borrows the text of 13; the number sent with it stays 12.
  if (type == kReplacedSilently) return kTexts.at(kLoggedInElsewhere);
  // An unlisted type still gets a text that ends in its number: 5 becomes 帐号异常!!!5.
  if (type != kLinkEnded) return kTexts.contains(type) ? kTexts.at(type) : fmt::format("帐号异常!!!{}", type);
  return area_ == Area::Scripted ? fmt::format("该房间已被关闭，请重新登陆游戏 type:{}", type)
                                 : fmt::format("检测到您的网络不稳定，请重新登陆游戏 type:{}", type);
}

void RoomSession::HandleMiddleServerNumRes(const Bytes& pMsg, int iLen) {
  int offset = 0;
  const int count = XConvert::ToObject<MiddleSeverNumResDef>(pMsg, offset).iSeverNum;
  if (count < 1) return InsideMsgUtil::SendInsideMsg(NOT_CENTER_SERVER_NUM);
  UnpackMiddleServerNum(pMsg, count, offset);
}

// Reads one record whatever the count, so iOffset ends behind that record and not behind the list.
void RoomSession::UnpackMiddleServerNum(const Bytes& pMsg, int iMiddleNum, int& iOffset) {
  Log::Info("middleNum:{}", iMiddleNum);
  RecordReader reader(pMsg, iOffset);
  const auto server = reader.Read<SeverInfoDef>();
  iOffset = reader.Offset();
  // A cut-off entry ends here, before Adopt, so the present address stays in use.
  if (reader.Failed()) return;

  const session::ServerAddress address = session::AddressOf(server, server.sServerPort, server.sIntranetServerPort);
  session::Adopt(address);
  FactoryGlobalParams& params = *GDUtil::globalParams();
  if (area_ == Area::Native) {
    // Has to follow Adopt, which would otherwise overwrite it with the list's address.
    if (UsesTestServer()) params.m_strIP = Settings::Get("test_game_server");
    session::LogAddress(address);
  }
  DispatcherUtil::GetDispatcherCenter()->ChangeConnect(params.m_strIP, params.m_iPort, params.m_strIntranetIP,
                                                       params.m_iIntranetPort);
  session::MoveBulletinSocket();
}

void RoomSession::HandleUserPropInfoRes(const Bytes& pMsg, int iLen) {
  int offset = 0;
  const uint32_t count = XConvert::ToObject<UserPropInfoResDef>(pMsg, offset).iNum;
  Log::Info("Get Props iNum:{}", count);
  UnPackUserPropInfo(pMsg, count, offset);
}

// ReadList ends with the message, so a count of UINT32_MAX with one record behind it yields one
// prop. A repeated id keeps its last record; ids absent from the message stay as they were.
void RoomSession::UnPackUserPropInfo(const Bytes& pMsg, uint32_t iPropNum, int& iOffset) {
  RecordReader reader(pMsg, iOffset);
  for (const auto& prop : reader.ReadList<PropInfoDef>(iPropNum)) GDUtil::myPlay()->m_dicUserProp[prop.iPropID] = prop;
  iOffset = reader.Offset();
}

void RoomSession::sendTestMsg() {
  try {
    BaseSendMsg::SendTestNet(GDUtil::globalParams()->m_strKey);
  } catch (const std::exception&) {
    // Nothing depends on the probe.
  }
}

// The first answer is sent back as the second probe; a later one brings the delay, which is stored
// on the player at that server seat. A seat without a player is skipped.
void RoomSession::HandleTestNetRes(const Bytes& pMsg, int iLen) {
  const auto probe = XConvert::ToObject<TestNetMsgDef>(pMsg);
  if (probe.cType == DelayProbe::kFirst) return BaseSendMsg::SendTestSecond(probe, GDUtil::globalParams()->m_strKey);
  if (const auto player = GDUtil::tableItem()->AtServerSeat(probe.cTableNumExtra))
    player->m_iNetSpeed = probe.iDelayTime;
}
