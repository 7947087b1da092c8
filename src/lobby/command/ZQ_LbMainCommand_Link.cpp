/*
 * Carries the lobby through a link that is made, lost or refused. HandleInsideMsg sorts the inner
 * messages by type: a new link goes to OnLinked, and refusals reach HandleCommonError. OnLinked
 * either authenticates the user or resumes the session after a game, depending on flags in Global
 * and ZQ_LBGlobalParam that outlast a single link. The success event goes out just when the chosen
 * branch returns true.
 */
#include "data/ServerDay.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/LinkFailures.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_LbChooseRoomPanel.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/CommonRecords.h"
#include "platform/PlatformAPI.h"
#include "requests/RefusedRequest.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

using namespace lobby_command;

namespace {

constexpr int kErrorWithAddress = 1030;
constexpr int kKickOutsToFreeze = 3;

// The error has the form "text@address". The alert shows the text, and every way of closing it opens the address.
void ShowErrorWithAddress(const std::string& error) {
  // "Closed@page" shows "Closed" and opens "page". Without an "@" the whole text is shown and
  // closing the alert opens nothing.
  const size_t at = error.find('@');
  MessageCallBack open;
  if (at != error.npos) open = [address = error.substr(at + 1)] { PlatformAPI::OpenBrowser(address); };
  ShowAlert(error.substr(0, at), {.then = open, .closable = true, .seconds = 0});
}

void ShowKickOutText() {
  if (str::Length(Global::g_kickOutStr) <= 3) return;
  // The text is emptied as it is taken, so it is shown once.
  ShowAlert(std::exchange(Global::g_kickOutStr, ""), {.closable = true});
}

// Who is only on the way to another room hears of a new day the next time.
bool IsPassingThrough() { return Global::ifSwitchRoom || !Global::strLastEnterSmallGameModule.empty(); }

void ForgetAuthentication() {
  Global::g_bAuthenSuccess = false;  // or else the reply would be ignored, and the loading never end
  ZQ_LBGlobalParam::m_bCallAuthenRes = false;
}

// Tells whether a fishing room still holds the player, who then goes straight back into it.
bool ReturnToHoldingRoom() {
  if (Global::m_iCentServerID == 0 && Global::m_iServerID == 0) return false;
  // Zero means that the server belongs to no small game. True is then returned even without a
  // mediator, and the caller stops resuming.
  if (Global::getSmallGameIdFromCenterServerId(Global::m_iCentServerID) == 0) {
    if (const auto mediator = ZQ_LbMainMediator::Instance()) mediator->JudgeBlockRoom(Global::m_iCentServerID);
    return true;
  }
  // For a small game the player node just notes the server, and the lobby goes on.
  Player().m_iCenterServerID = Global::m_iCentServerID;
  Log::Info("ReturnFromGame -> CenterServerId->{}", Global::m_iCentServerID);
  return false;
}

}  // namespace

namespace lobby_command {

void OnLinkLost(const Value& content) {
  ZQ_LbHttpMsgReq::ClearReqMsg();
  // The old requests are dropped in any case, but without socket details there is no alert.
  if (!content.Peek<SocketDetailInfo>()) return;
  const Ref<ZQ_LbMainMediator> mediator = ZQ_LbMainMediator::Instance();
  if (mediator && mediator->ScreenColliderPanel()) mediator->ScreenColliderPanel()->UnlockScreen();
  RemoveLoadingCover();
  ZQ_AlertPanel::GetInstance()->DisplayExitGame("当前无网络可用，请检查网络。", "", true, 1);
}

}  // namespace lobby_command

void ZQ_LbMainCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    OnLinked();
  } else if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK || strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    OnLinkLost(msgContent);
  } else if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    TakeRefusal(msgContent, {this, &ZQ_LbMainCommand::HandleCommonError});
  } else if (strMsgType == ZQ_LbChooseRoomPanel::LB_CONNECT_ROOM_SERVER) {
    ConnectRoomServer(msgContent.As<int16_t>());
  }
}

void ZQ_LbMainCommand::OnLinked() {
  ZQ_LbHttpMsgReq::ClearReqMsg();
  Player().m_bCanCloseWindow = true;
  // Has to come before the branch below: it clears g_bAuthenSuccess, which turns a return from a
  // game into a new authentication.
  if (ServerDay::HasEnded() && !IsPassingThrough()) ForgetAuthentication();
  if (!(Global::g_bAuthenSuccess ? ResumeAfterGame() : BeginFirstVisit())) return;
  // Cleared only now because ResumeAfterGame still reads it.
  Global::isFromGame = false;
  ZQ_InfullManager::GetInstance().SetUser(std::to_string(Global::m_iUserId), Global::m_szNickName,
                                          Global::m_szUserToken);
  EventUtils::Dispatch(EventTypes::S2C_Socket_Link_Success{});
}

// This and the next tell whether the lobby goes on as linked.
bool ZQ_LbMainCommand::BeginFirstVisit() {
  ZQ_LBGlobalParam::m_bCallAuthenRes = false;  // another account may have been here before
  Global::g_bReturnFromGame = false;
  // An error left in Global is reported instead of authenticating. As m_bCallAuthenRes was cleared
  // above, it can't end in the plain alert.
  if (Global::iReqType != 0) {
    HandleCommonError(Global::iReqType, Global::iErrorType, Global::errorInfo);
    return false;
  }
  ZQ_LbHttpMsgReq::SendUserAuthenReq(0);
  return true;
}

bool ZQ_LbMainCommand::ResumeAfterGame() {
  ZQ_LbPlayerNode& player = Player();
  // A session that was logged in but fails this check is authenticated afresh. False keeps
  // OnLinked from announcing the link.
  if (Global::g_bLoginSuccess && !Global::LbCheckGlobalDate(&player)) {
    ForgetAuthentication();
    Global::g_bReturnFromGame = false;
    ZQ_LbHttpMsgReq::SendUserAuthenReq(0);
    return false;
  }
  const bool piggyBankOpen = Global::g_bLoginSuccess && Global::LBGetGlobalDate(&player);
  // Zeroed after LBGetGlobalDate has had the player node, so nothing it may write to these two
  // survives.
  player.m_iTodayFirstLogin = 0;
  player.m_iTodayFirstGameLogin = 0;
  Global::g_bReturnFromGame = true;
  // Must precede the quit request, which isn't sent while a room still holds the player.
  if (ReturnToHoldingRoom()) return false;

  ZQ_LbHttpMsgReq::SendOnQuitGameReq();
  if (const auto mediator = ZQ_LbMainMediator::Instance()) mediator->CallAuthenRes(!piggyBankOpen);
  ShowKickOutText();
  CheckKickOut();
  PlatformAPI::ReportGameData();
  // The order of the operands matters: the day's flag is used up only on a return from a game.
  if (Global::isFromGame && std::exchange(player.m_bTodayFirstGameReturnLobby, false)) {
    if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->LbTopMenuPanel()->GameBackShowActivity();
  }
  return true;
}

// An error with an address comes first, whatever the state. Before the authentication reply any
// other error leads to the exit dialog; after it only those that end the session do, and the rest
// show an alert.
void ZQ_LbMainCommand::HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo) {
  REPLACEABLE(this, iReqType, iErrorType, errorInfo);
  if (!LogRefusal(iReqType, iErrorType, errorInfo)) return;
  if (iErrorType == kErrorWithAddress) {
    ShowErrorWithAddress(errorInfo);
  } else if (!ZQ_LBGlobalParam::m_bCallAuthenRes) {
    RemoveLoadingCover();
    return ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
  } else if (EndsTheSession(iErrorType)) {
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
  } else {
    ShowAlert(errorInfo);
  }
  RemoveLoadingCover();
}

void ZQ_LbMainCommand::CheckKickOut() {
  REPLACEABLE(this);
  if (Global::g_iKickOutReason == 0) return;
  const int today = Preferences::GetInt(UserKey(kKickOutsKey)) + 1;
  StoreForUser(kKickOutsKey, today);
  // With 2 stored, this kick-out makes 3 and the request is sent. Further ones send it again while
  // the count stays that high.
  if (today >= kKickOutsToFreeze) ZQ_LbHttpMsgReq::SendFreezeAccountReq();
  // Without this reset the same kick-out would be counted again at the next return.
  Global::g_iKickOutReason = 0;
}
