/*
 * Handles three messages of a card-game session: the login reply, the kick-out notice and the
 * server list. The login reply fills the current player and table models and then announces its
 * result, and the kick-out notice is passed on as an inside message. A server list moves the
 * session: its first address is adopted, then the main dispatcher and the bulletin socket follow.
 * The models must already exist through GDUtil::init.
 */
#include "net/session/KXBaseGameLogic.h"

#include "engine/core/Log.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/CardSessionRecords.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionSteps.h"

void KXBaseGameLogic::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen,
                                   const std::string& strSocketDispatcherKey) {
  Log::Info("iMsgType:{}", bMsgType);
  switch (bMsgType) {
    case KXFactoryMessage::AUTHEN_RES_MSG:
      return HandleAuthenRes(pMsg, iLen);
    case KXFactoryMessage::COMMON_KICKOUT_MSG:
      return HandleKickOutServerMsg(pMsg, iLen);
    case KXFactoryMessage::CENTER_CLIENT_GET_CSERVER_LIST_MSG:
      return HandleMiddleServerNumRes(pMsg, iLen);
  }
}

void KXBaseGameLogic::HandleAuthenRes(const Bytes& pMsg, int iLen) {
  RecordReader reader(pMsg);
  const auto reply = reader.Read<KXAuthenResDef>();
  // A record that is cut short but already carries an error code goes on, so that the failure is
  // still announced.
  if (reader.Failed() && reply.cError == 0) return;  // what is missing must not pass for a success
  GDUtil::myPlay()->m_iUserID = reply.iUserID;
  FactoryTableItem& table = *GDUtil::tableItem();
  table.m_iMinPoint = reply.iMinPoint;
  table.m_iMaxPoint = reply.iMaxPoint;
  table.m_iBasePoint = reply.iBasePoint;
  table.m_iMinTime = reply.iMinTime;
  table.m_iMaxTime = reply.iMaxTime;
  table.m_iServerID = reply.iPlayServerID;
  table.m_iCenterServerID = reply.iCenterServerID;
  table.m_iGameType = reply.iGameID;
  table.m_iServerTime = reply.iServerTime;
  // Comes last, so that whoever hears the result finds the user id and the table's limits in
  // place.
  session::AnnounceAuthentication(reply.cError);
}

void KXBaseGameLogic::HandleKickOutServerMsg(const Bytes& pMsg, int iLen) {
  const auto notice = XConvert::ToObject<KXCommonClientResDef>(pMsg);
  InsideMsgUtil::SendInsideMsg(KICK_OUT_SERVER_MSG_COMMAND, Value::ListOf(notice.strErrorMsg, notice.iResult));
}

void KXBaseGameLogic::HandleMiddleServerNumRes(const Bytes& pMsg, int iLen) {
  int offset = 0;
  // This moves offset past the count record, to where the first server entry begins.
  const int count = XConvert::ToObject<KXCenterServerResDef>(pMsg, offset).iNum;
  if (count < 1) return InsideMsgUtil::SendInsideMsg(NOT_CENTER_SERVER_NUM);
  UnpackMiddleServerNum(pMsg, count, offset);
}

void KXBaseGameLogic::UnpackMiddleServerNum(const Bytes& pMsg, int iMiddleNum, int& iOffset) {
  Log::Info("middleNum:{}", iMiddleNum);
  RecordReader reader(pMsg, iOffset);
  // Reads one entry whatever iMiddleNum says: with a count of 3, iOffset ends up behind the first.
  const auto server = reader.Read<KXClientServerInfoDef>();
  iOffset = reader.Offset();
  // An incomplete entry changes no address and leaves both sockets where they are.
  if (reader.Failed()) return;

  const session::ServerAddress address = session::AddressOf(server, server.iPort, server.iPort2);
  // Has to precede the reconnect, which takes its addresses from the global parameters and not
  // from `address`.
  session::Adopt(address);
  session::LogAddress(address);
  const FactoryGlobalParams& params = *GDUtil::globalParams();
  // Without a main dispatcher under this key, only the bulletin socket is moved.
  if (const auto main = DispatcherUtil::GetDispatcher(params.m_strKey)) {
    main->ChangeConnect(params.m_strIP, params.m_iPort, params.m_strIntranetIP, params.m_iIntranetPort);
  }
  session::MoveBulletinSocket();
}
