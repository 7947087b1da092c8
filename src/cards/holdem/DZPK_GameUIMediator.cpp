#include "cards/holdem/DZPK_GameUIMediator.h"

#include "app/GlobalData.h"
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_BulletinPanel.h"
#include "cards/holdem/panels/DZPK_PendingPanel.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Log.h"
#include "net/DispatcherUtil.h"
#include "net/cards/CardSockets.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionMessages.h"
#include "platform/InfullRequestManager.h"

using namespace dzpk;

namespace {

using Self = DZPK_GameUIMediator;

constexpr int kTicksBetweenKeepAlives = 200;
constexpr int kRefusalCountdown = 10;
constexpr int kHeldElsewhereCountdown = 5;
constexpr int kKickedWithServersText = 0;
constexpr int kKickedWithOwnText = 1001;

constexpr int kAllButTheRefresh[] = {DZPK_Msg::AUTHEN_RES_MSG,
                                     KXFactoryMessage::COMMON_KICKOUT_MSG,
                                     DZPK_Msg::KXDZ_USER_LOGIN_RES,
                                     DZPK_Msg::KXDZ_GAME_CONF_SERVER,
                                     DZPK_Msg::KXDZ_SIT_DOWN_RES,
                                     DZPK_Msg::KXDZ_USER_SIT_NOTICE,
                                     DZPK_Msg::KXDZ_TABLE_LEAVE_NOTICE,
                                     DZPK_Msg::KXDZ_READY_RES,
                                     DZPK_Msg::KXDZ_READY_NOTICE,
                                     DZPK_Msg::KXDZ_BET_ONE_SERVER,
                                     DZPK_Msg::KXDZ_BET_ONE_NOTICE,
                                     DZPK_Msg::KXDZ_DEAR_CARD_SERVER_ONE,
                                     DZPK_Msg::KXDZ_BET_BACK_NOTICE,
                                     DZPK_Msg::KXDZ_DEAR_CARD_SERVER_TWO,
                                     DZPK_Msg::KXDZ_DEAR_CARD_SERVER_THREE,
                                     DZPK_Msg::KXDZ_GAME_RESULT_SEVER,
                                     DZPK_Msg::KXDZ_AGAIN_LOGIN_RES,
                                     DZPK_Msg::KXDZ_BULL_NOTICE_MSG,
                                     DZPK_Msg::KXDZ_CHAT_MSG_NOTICE};

// A message that is too short for its record is logged and dropped.
template <class Record>
void Pass(const Bytes& message, void (Self::*handle)(const Record&), Self& mediator) {
  if (const auto record = RecordReader(message).ReadWhole<Record>()) (mediator.*handle)(*record);
}

// Quitting deletes the controller, but what has arrived by then is still handed out until the frame ends.
bool HasQuit() { return !DZPK_GameController::CheckInstance(); }

std::string KickText(int type, std::string serversText) {
  if (type == kKickedWithOwnText) return TextOf("kickout");
  if (type != kKickedWithServersText) return "";
  std::erase_if(serversText, [](char letter) { return letter == '@' || letter == '!'; });
  return serversText;
}

}  // namespace

const std::shared_ptr<Self>& Self::GetInstnace() {
  if (!instance_) instance_ = std::make_shared<Self>();
  return instance_;
}

void Self::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) {
  if (HasQuit()) return;
  switch (bMsgType) {
    case DZPK_Msg::AUTHEN_RES_MSG:
      return HandleAuthenRes(XConvert::ToObject<AuthenRes>(pMsg));
    case DZPK_Msg::KXDZ_USER_LOGIN_RES:
      return Pass(pMsg, &Self::HandleUserLoginRes, *this);
    case DZPK_Msg::KXDZ_GAME_CONF_SERVER:
      return Pass(pMsg, &Self::HandleGameConfServer, *this);
    case DZPK_Msg::KXDZ_SIT_DOWN_RES:
      return HandleSitDownRes(pMsg);
    case DZPK_Msg::KXDZ_USER_SIT_NOTICE:
      return Pass(pMsg, &Self::HandleSitNotice, *this);
    case DZPK_Msg::KXDZ_TABLE_LEAVE_NOTICE:
      return Pass(pMsg, &Self::HandleTablePlayerLeave, *this);
    case DZPK_Msg::KXDZ_READY_RES:
      return Pass(pMsg, &Self::HandleReadyRes, *this);
    case DZPK_Msg::KXDZ_READY_NOTICE:
      return Pass(pMsg, &Self::HandleReadyNotice, *this);
    case DZPK_Msg::KXDZ_BET_ONE_SERVER:
      return Pass(pMsg, &Self::HandleBetOneServer, *this);
    case DZPK_Msg::KXDZ_BET_ONE_NOTICE:
      return Pass(pMsg, &Self::HandleBetOneNotice, *this);
    case DZPK_Msg::KXDZ_DEAR_CARD_SERVER_ONE:
      return Pass(pMsg, &Self::HandleDearCardServerOne, *this);
    case DZPK_Msg::KXDZ_BET_BACK_NOTICE:
      return Pass(pMsg, &Self::HandleBetBackNotice, *this);
    case DZPK_Msg::KXDZ_DEAR_CARD_SERVER_TWO:
      return Pass(pMsg, &Self::HandleDearCardServerTwo, *this);
    case DZPK_Msg::KXDZ_DEAR_CARD_SERVER_THREE:
      return Pass(pMsg, &Self::HandleDearCardServerThree, *this);
    case DZPK_Msg::KXDZ_GAME_RESULT_SEVER:
      return Pass(pMsg, &Self::HandleGameResultServer, *this);
    case DZPK_Msg::KXDZ_AGAIN_LOGIN_RES:
      return HandleAgainLoginRes(pMsg);
    case DZPK_Msg::KXDZ_BULL_NOTICE_MSG:
      return Pass(pMsg, &Self::HandleNoticeMsg, *this);
    case DZPK_Msg::KXDZ_CHAT_MSG_NOTICE:
      return HandleChatNotice(pMsg);
    case DZPK_Msg::KXDZ_REFRESH_USER_MSG:
      return Pass(pMsg, &Self::HandleCJVarSuccess, *this);
  }
}

void Self::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  if (HasQuit()) return;
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) return OnLinked();
  if (strMsgType == SocketStatusInfo::SOCKET_ERROR || strMsgType == SocketStatusInfo::SOCKET_NOT_LINK) {
    return OnLinkLost();
  }
  if (strMsgType == SessionMessages::LOGIN_AUTHENTICATION_SUCCESS) return OnAuthenticated();
  if (strMsgType == SessionMessages::LOGIN_AUTHENTICATION_ERROR) return OnRefused();
  if (strMsgType == SessionMessages::KICK_OUT_SERVER_MSG_COMMAND) return OnKickedOut(msgContent);
}

void Self::UpdateFiftyMs() {
  if (++timer < kTicksBetweenKeepAlives) return;
  card_sockets::SendKeepAlives();
  timer = 0;
}

bool Self::IsConnected() const { return m_dispatcher && m_dispatcher->IsConnect(); }

// A payment's window gives up sooner than a showdown ends, so word of the gold must get through to it.
void Self::HoldMessages() {
  if (!m_dispatcher) return;
  holds_ = true;
  if (!Controller().m_bOpenBBBY) return m_dispatcher->LockMsg();
  m_dispatcher->LockMsgType({std::begin(kAllButTheRefresh), std::end(kAllButTheRefresh)});
}

void Self::ShareHoldWithShop() {
  if (holds_) HoldMessages();
}

void Self::ReleaseMessages() {
  holds_ = false;
  if (m_dispatcher) m_dispatcher->UnlockMsg();
}

void Self::SetWaiting(bool waiting) { Controller().InitPendingPanel()->SetVisible(waiting); }

void Self::SendSitDownReq() {
  const FactoryGlobalParams& session = *GDUtil::globalParams();
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_SIT_DOWN_REQ,
                          KXDZSitDownReqDef{.iUserID = session.m_iUserId, .szUserToken = session.m_strUserToken});
}

void Self::SendReadyReq() {
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_READY_REQ, KXDZReadyReqDef{});
  Controller().InitPendingPanel();
}

void Self::SendRefreshReq() { DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_REFRESH_USER_REQ_MSG, KXDZRefreshUserReqDef{}); }

void Self::OnLinked() {
  Log::Info("连接成功");
  Controller().InitPendingPanel();
  const std::string& key = GDUtil::globalParams()->m_strKey;
  m_dispatcher = DispatcherUtil::GetDispatcher(key);
  KXBaseSendMsg::SendAuthenReq(key);
}

void Self::OnLinkLost() {
  Log::Info("无法连接");
  SetWaiting(true);
  Controller().NoteLinkLost();
}

void Self::OnAuthenticated() {
  Log::Info("login authen success");
  Controller().NoteAuthenticated();
  SetWaiting(false);
  ReleaseMessages();
}

void Self::OnRefused() { Controller().Dismiss(TextOf("auth_error"), kRefusalCountdown); }

// The content is a list of the server's text and the kind of the kick, or a text that doesn't count.
void Self::OnKickedOut(const Value& content) {
  const Value::List items = content.GetKind() == Value::Kind::List ? content.Items() : Value::List();
  const int type = items.size() > 1 ? items[1].As<int>() : kKickedWithServersText;
  Log::Info("kicktype:{}", type);
  DZPK_GameController& game = Controller();
  if (game.m_bOpenBBBY) return;
  game.m_bLinkServer = false;
  game.m_bBeKick = true;
  game.Dismiss(KickText(type, items.empty() ? "" : items[0].As<std::string>()), kRefusalCountdown);
  SetWaiting(true);
}

void Self::HandleAuthenRes(const AuthenRes& reply) {
  if (reply.iGameID == 0) return;
  Controller().m_iCenterServerId = reply.iCenterServerID;
  Controller().Dismiss(TextOf("account_stuck", GlobalData::GetSmallGameNameByGameID(reply.iGameID)),
                       kHeldElsewhereCountdown);
}

void Self::HandleUserLoginRes(const KXDZUserLoginResDef& reply) {
  ReleaseMessages();
  Log::Info("user login success");
  SetWaiting(false);
  if (reply.iLoginResult != 0) return OnRefused();
  SendSitDownReq();
}

void Self::HandleGameConfServer(const KXDZGameConfSeverDef& limits) { Me().m_GameConf = limits; }

void Self::HandleNoticeMsg(const KXDZBullNoticeSeverDef& bulletin) {
  Controller().InitBulletinPanel()->HandleNoticeMsg(bulletin);
}

void Self::HandleChatNotice(const Bytes& message) {
  RecordReader reader(message);
  const auto notice = reader.Read<KXDZChatMsgNoticeDef>();
  if (notice.iMsgLong > notice.kLongestText) {
    return Log::Error("a chat line of {} is too long", notice.szNickName.View());
  }
  const std::string text = reader.ReadText(notice.iMsgLong);
  const int pos = Controller().PositionOfUser(notice.iUserID);
  if (!reader.Failed() && pos != kNoPos) Controller().InitStickyPanel()->ShowPlayerSpeak(pos, true, text);
}

void Self::HandleCJVarSuccess(const KXDZRefreshUserServerDef& reply) {
  Log::Info("HandleCJVarSuccess->result:{}", reply.iResult);
  if (reply.iResult == 0) TakeFunds(reply);
  if (!Controller().IsOccupied(kOwnPos)) SendSitDownReq();
}

void Self::TakeFunds(const KXDZRefreshUserServerDef& reply) {
  DZPK_GameController& game = Controller();
  game.m_bIsPPPYing = game.m_bPPPYHomeReconnect = game.m_bPPPYHomeAuthSuc = false;
  InfullRequestManager::GetInstance().OnInfullSuccess(
      {.iInfullNum = reply.iTotalInfullNum, .iAddMoney = reply.iAddMoney, .iAddRedGem = reply.iAddSecondMoney});
  Log::Info("{}/{}/{}/{}", reply.iAddMoney, reply.iAddSecondMoney, reply.iMoney, reply.iSecondMoney);

  const int pos = Table().GetTablePos(reply.cTableNumExtra);
  Log::Info("HandleCJVarSuccess->iTablePos:{}", pos);
  if (pos == kNoPos) return;
  game.m_arrPlayerInfo[pos].iMoney = reply.iMoney;
  if (pos == kOwnPos) Me().m_iSelfMoney = reply.iMoney;
  game.ShowGoldLeft(pos);
}
