/*
 * Keeps a bulletin socket alive and passes its notices on. The socket's link-success message
 * switches the keep-alive on; from then on UpdateFiftyMs sends one through the subclass's
 * SendKeepAlive whenever enough seconds have gone by. Each HandleNetMsg picks out a single message
 * type, unpacks it and sends it on as an inside message under m_strKey, whereas the keep-alives go
 * out under m_strBullKey.
 */
#include "net/session/BulletGameLogic.h"

#include "app/util/TimeUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/SocketStatusInfo.h"
#include "net/records/CardSessionRecords.h"
#include "net/records/SessionRecords.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/GDUtil.h"

namespace {

constexpr int kKeepAliveSeconds = 21;

}  // namespace

void BulletinCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) m_bLinkSuccess = true;
}

void BulletinCommand::UpdateFiftyMs() {
  const int64_t now = TimeUtil::SteadySeconds();
  // While m_lastKeepTime is empty there is no wait, so the first keep-alive goes out on the first
  // tick after linking. After one at second 100 the next goes at 121, since 120 - 100 is still
  // below 21.
  if (!m_bLinkSuccess || (m_lastKeepTime && now - *m_lastKeepTime < kKeepAliveSeconds)) return;
  SendKeepAlive(GDUtil::globalParams()->m_strBullKey);
  m_lastKeepTime = now;
}

void BulletGameLogic::Announce(const Bytes& notice) {
  InsideMsgUtil::SendInsideMsg(BULL_MESSAGE, XConvert::ToObject<BullNotice>(notice), GDUtil::globalParams()->m_strKey);
}

void BulletGameLogic::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen,
                                   const std::string& strSocketDispatcherKey) {
  if (bMsgType == FactoryMessage::GAME_BULL_NOTICE_MSG) Announce(pMsg);
}

void BulletGameLogic::SendKeepAlive(const std::string& key) { BaseSendMsg::SendKeepAlive(key); }

void KXBulletGameLogic::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen,
                                     const std::string& strSocketDispatcherKey) {
  if (bMsgType != KXFactoryMessage::COMM_BULL_MSG) return;
  InsideMsgUtil::SendInsideMsg(KXBULL_MESSAGE, XConvert::ToObject<CommBullMsgDef>(pMsg),
                               GDUtil::globalParams()->m_strKey);
}

void KXBulletGameLogic::SendKeepAlive(const std::string& key) { KXBaseSendMsg::SendKeepAlive(key); }
