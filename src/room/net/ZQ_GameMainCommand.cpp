/*
 * Passes each web reply through a fixed chain: the lobby's script may consume it, then the request
 * is marked as answered, a route handles it if there is one, and the listeners of OnGameNetMsgRes
 * hear it last. Changes of the link clear the noted requests, and a refusal becomes either an
 * alert or an exit, depending on how far the session has come.
 */
#include "room/net/ZQ_GameMainCommand.h"

#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GameHeartBeat.h"
#include "requests/RefusedRequest.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace room_net;

namespace {

constexpr int kRealNameGiven = 610;
constexpr int kBackToLogin = 1;

// The reply's two nicknames carry the person's name and number.
void HandleFillAccount(const Bytes& message) {
  const auto reply = RecordReader(message).TryRead<FillAccountMsgResDef>();
  // Any result but 1 leaves the globals and the open forms as they are, so the player can try
  // again.
  if (!reply || reply->iResult != 1) return;
  Global::g_hadFillAccount = 1;
  Global::canInfull = 1;
  Global::g_fillRealName = reply->nickName.Get();
  Global::g_fillIdCard = reply->oldNickName.Get();
  Global::identityType = 1;
  GameHeartBeat::GetInstance()->StopFCM();
  ReportRecord(kRealNameGiven);
  // Both forms are looked up without making them, so none is created just to be hidden. The room's
  // UI may be absent.
  const auto ui = ZQ_UIMediator::Instance();
  if (const auto form = ui ? ui->Existing<ZQ_AntiGamingAddictionPanel>() : nullptr) form->Hide();
  if (const auto form = ZQ_LbAccountCertificationPanel::m_instance) form->Hide();
}

// Nothing names this object again: building it is what makes the route known to the static Find.
const RoomRoutes<ZQ_GameMainCommand> kRoutes = {{ZQ_LbMsgType::FILL_ACCOUNT, HandleFillAccount}};

}  // namespace

void ZQ_GameMainCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                      const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  // A consumed reply ends here, so neither the steps below nor the listeners see it.
  if (ZQ_LbLuaMainMediator::GetInstance()->HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey)) return;
  ZQ_LbHttpMsgReq::GetMsgRes(iMsgType);
  if (const auto* route = RoomRoutes<ZQ_GameMainCommand>::Find(iMsgType)) route->run(*this, pMsg);
  // Raised after the route has run, so a listener already finds the globals that the handler has
  // set.
  OnGameNetMsgRes(iMsgType, pMsg);
}

void ZQ_GameMainCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    ZQ_LbHttpMsgReq::ClearReqMsg();
  } else if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK || strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    ZQ_LbHttpMsgReq::ClearReqMsg();
    // The requests are cleared in either case, but the alert needs the socket's details in the
    // message.
    if (!msgContent.Peek<SocketDetailInfo>()) return;
    EndLoading();
    ZQ_AlertPanel::GetInstance()->DisplayExitGame("当前无网络可用，请检查网络。", "", true, kBackToLogin);
  } else if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    TakeRefusal(msgContent, {this, &ZQ_GameMainCommand::HandleCommonError});
  }
}

void ZQ_GameMainCommand::HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo) {
  REPLACEABLE(this, iReqType, iErrorType, errorInfo);
  if (!LogRefusal(iReqType, iErrorType, errorInfo)) return;
  // Before the authentication is answered there is no session to go on with, so any refusal that
  // gets this far leads to the exit. Afterwards only errors that end the session do.
  if (!ZQ_LBGlobalParam::m_bCallAuthenRes) {
    EndLoading();
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
  } else if (EndsTheSession(iErrorType)) {
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
    EndLoading();
  } else {
    ShowAlert(errorInfo);
  }
}
