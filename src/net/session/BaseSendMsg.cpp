/*
 * Builds the session requests of two message families and hands them to `DispatcherUtil` under the
 * caller's socket key. Both authentication requests read the shared global parameters at the
 * moment of the call, so these must be filled in before. The two families have their own records
 * and message type constants, which must not be mixed.
 */
#include "net/session/BaseSendMsg.h"

#include "app/CenterServerManage.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/DispatcherUtil.h"
#include "net/records/CardSessionRecords.h"
#include "net/records/SessionRecords.h"
#include "net/session/GDUtil.h"

namespace {

// Both steps of the delay probe go through here and differ only in `cType`. The seat is read from
// the own player at each call, so that player must exist by then.
void SendProbe(int8_t step, const std::string& key) {
  const int8_t seat = GDUtil::myPlay()->m_iTableNumExtra;
  DispatcherUtil::SendMsg(FactoryMessage::TEST_NET_MSG, TestNetMsgDef{.cType = step, .cTableNumExtra = seat}, key);
}

}  // namespace

void BaseSendMsg::SendAuthenReq(const std::string& sKey) {
  Log::Info("authen req");
  const FactoryGlobalParams& params = *GDUtil::globalParams();
  AuthenReqDef request;
  request.iUserID = params.m_iUserId;
  request.cRoomNum = params.m_iRoomNum;
  request.szUserToken = params.m_strUserToken;
  // The version goes out without its dots, so "1.2.3" is sent as "123"; the KX request below sends
  // its version string unchanged.
  request.szVersionNum = str::Replace(CenterServerManage::m_fClientVersion, ".", "");
  request.cNowVerType = params.m_iNowVerType;
  request.cBuffer = params.m_iBuff;
  request.cLoginType = params.m_iLoginType;
  request.iServerID = params.m_iServerId;
  DispatcherUtil::SendMsg(FactoryMessage::AUTHEN_REQ_MSG, request, sKey);
}

void BaseSendMsg::SendSitDownReq(const std::string& strKey, int iTableNum) {
  DispatcherUtil::SendMsg(FactoryMessage::SITDOWN_REQ_MSG, SitDownReqDef{.iTableNum = iTableNum}, strKey);
}

void BaseSendMsg::SendReadyReq(const std::string& sKey) {
  DispatcherUtil::SendMsg(FactoryMessage::READY_REQ_MSG, ReadyReqDef{}, sKey);
}

// The caller chooses the kind of escape; it is passed on unchecked as `cType`.
void BaseSendMsg::SendEscapeReq(int8_t bType, const std::string& sKey) {
  DispatcherUtil::SendMsg(FactoryMessage::ESCAPE_REQ_MSG, EscapeReqDef{.cType = bType}, sKey);
}

void BaseSendMsg::SendKeepAlive(const std::string& sKey) {
  DispatcherUtil::SendMsg(FactoryMessage::KEEP_ALIVE_MSG, KeepAliveDef{}, sKey);
}

void BaseSendMsg::SendTestNet(const std::string& strKey) { SendProbe(DelayProbe::kFirst, strKey); }

void BaseSendMsg::SendTestSecond(const TestNetMsgDef& firstNetMsg, const std::string& strKey) {
  SendProbe(DelayProbe::kSecond, strKey);
}

// Unlike the request above, this one carries no room number or buffer value and takes its version
// from the global parameters.
void KXBaseSendMsg::SendAuthenReq(const std::string& sKey) {
  Log::Info("authen req");
  const FactoryGlobalParams& params = *GDUtil::globalParams();
  KXAuthenReqDef request;
  request.iUserID = params.m_iUserId;
  request.iServerID = params.m_iServerId;
  request.szUserToken = params.m_strUserToken;
  request.szVersionNum = params.m_strVersionNum;
  request.cLoginType = params.m_iLoginType;
  request.cNowVerType = params.m_iNowVerType;
  DispatcherUtil::SendMsg(KXFactoryMessage::AUTHEN_REQ_MSG, request, sKey);
}

void KXBaseSendMsg::SendKeepAlive(const std::string& sKey) {
  DispatcherUtil::SendMsg(KXFactoryMessage::KEEP_ALIVE_MSG, KXCommonKeepAliveMsgDef{}, sKey);
}
