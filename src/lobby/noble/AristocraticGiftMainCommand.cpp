/*
 * Receives what comes over the noble gift panel's web channel and passes it on.
 * AddSevenDayMsgDispatch() builds the channel and registers the command, after which replies reach
 * HandleNetMsg() and changes of the link reach HandleInsideMsg(). Refused requests go from there
 * through TakeRefusal() to HandleCommonError(), which decides between a plain alert and the exit
 * dialog.
 */
#include "lobby/noble/AristocraticGiftMainCommand.h"

#include "engine/draw/Camera.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/LinkFailures.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/SocketStatusInfo.h"
#include "net/http/WebChannel.h"
#include "net/session/GDUtil.h"
#include "requests/RefusedRequest.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace lobby_command;

void AristocraticGiftMainCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                               const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  // Reported for each message type, before the one type that has a payload for the panel is picked
  // out.
  ZQ_LbHttpMsgReq::GetMsgRes(iMsgType);
  if (iMsgType == static_cast<int>(ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE))
    ZQ_AristocraticGiftPanel::GetInstance()->DisplaySilver(pMsg);
}

void AristocraticGiftMainCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    // Requests noted before this link came up are forgotten.
    ZQ_LbHttpMsgReq::ClearReqMsg();
    Log::Info("g_bAuthenSuccess:{}", Global::g_bAuthenSuccess);
  } else if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK || strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    OnLinkLost(msgContent);
  } else if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    TakeRefusal(msgContent, {this, &AristocraticGiftMainCommand::HandleCommonError});
  }
}

void AristocraticGiftMainCommand::HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo) {
  REPLACEABLE(this, iReqType, iErrorType, errorInfo);
  Log::Warning("SOCKET_ERROR：reqType={0},errorCode={1},errorContent={2}", iReqType, iErrorType, errorInfo);
  // An alert is enough only once m_bCallAuthenRes is set and the error doesn't end the session.
  // Otherwise the loading cover is taken away and the exit dialog shown.
  if (ZQ_LBGlobalParam::m_bCallAuthenRes && !EndsTheSession(iErrorType)) return ShowAlert(errorInfo);
  RemoveLoadingCover();
  ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
}

void ZQ_AristocraticGiftPanel::AddSevenDayMsgDispatch() {
  REPLACEABLE(this);
  const Ref<SimpleMsgDispatchCenter> center = Camera::Main()->gameObject->Add<SimpleMsgDispatchCenter>();
  center->Init(DescribeWebChannel(*GDUtil::globalParams()));
  // The receiver is added before StartAction(), so the channel doesn't start without one.
  center->AddCommand(std::make_shared<AristocraticGiftMainCommand>());
  center->StartAction(false, true);
}
