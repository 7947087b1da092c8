/*
 * Stands between the connection and the holdem controller: it turns server records and session
 * events into calls on the controller, and sends the requests for a seat, for the next hand and
 * for fresh gold. After a new link the path runs from OnLinked through authentication and login to
 * the request for a seat, with a waiting overlay over the table for much of the way. During a
 * showdown messages can be held back and are released later in one go. Both entry points first
 * check that the controller still exists, because quitting deletes it before the last messages are
 * handed out.
 */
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
#include "net/InsideHandlers.h"
#include "net/cards/CardSockets.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionMessages.h"
#include "platform/InfullRequestManager.h"

using namespace dzpk;

namespace {

using Self = DZPK_GameUIMediator;

// Counted in calls of UpdateFiftyMs: at 50 ms each, 200 of them make 10 seconds.
constexpr int kTicksBetweenKeepAlives = 200;
constexpr int kRefusalCountdown = 10;
constexpr int kHeldElsewhereCountdown = 5;
constexpr int kKickedWithServersText = 0;
constexpr int kKickedWithOwnText = 1001;

// A message that is too short for its record is logged and dropped.
template <class Record>
auto Whole(void (Self::*handle)(const Record&)) {
  // The member pointer is captured by value, so the handler can be stored in the static table long
  // after this call has returned.
  return [=](Self& mediator, const Bytes& message) {
    if (const auto record = RecordReader(message).ReadWhole<Record>()) (mediator.*handle)(*record);
  };
}

// Quitting deletes the controller, but what has arrived by then is still handed out until the frame ends.
bool HasQuit() { return !DZPK_GameController::CheckInstance(); }

// Kind 0 shows the server's text without its @ and ! letters, so a@b! becomes ab. Kind 1001 puts
// the game's own text in its place, and other kinds give an empty one.
std::string KickText(int type, std::string serversText) {
  if (type == kKickedWithOwnText) return TextOf("kickout");
  if (type != kKickedWithServersText) return "";
  std::erase_if(serversText, [](char letter) { return letter == '@' || letter == '!'; });
  return serversText;
}

}  // namespace

// The object is made at the first call and shared from then on, so callers work with the same
// dispatcher and keep-alive count.
const std::shared_ptr<DZPK_GameUIMediator>& DZPK_GameUIMediator::GetInstnace() {
  if (!instance_) instance_ = std::make_shared<Self>();
  return instance_;
}

// The table is built once, at the first call. Handlers wrapped in Whole get a complete record,
// while the others take the raw bytes and read them themselves. HoldMessages goes through the same
// table, so a type added here is also held during a showdown unless it is exempted there.
const DZPK_GameUIMediator::Handlers& DZPK_GameUIMediator::AllHandlers() {
  static const Handlers kHandlers = {
      {DZPK_Msg::AUTHEN_RES_MSG,
       [](Self& m, const Bytes& message) { m.HandleAuthenRes(XConvert::ToObject<AuthenRes>(message)); }},
      {DZPK_Msg::KXDZ_USER_LOGIN_RES, Whole(&Self::HandleUserLoginRes)},
      {DZPK_Msg::KXDZ_GAME_CONF_SERVER, Whole(&Self::HandleGameConfServer)},
      {DZPK_Msg::KXDZ_SIT_DOWN_RES, &Self::HandleSitDownRes},
      {DZPK_Msg::KXDZ_USER_SIT_NOTICE, Whole(&Self::HandleSitNotice)},
      {DZPK_Msg::KXDZ_TABLE_LEAVE_NOTICE, Whole(&Self::HandleTablePlayerLeave)},
      {DZPK_Msg::KXDZ_READY_RES, Whole(&Self::HandleReadyRes)},
      {DZPK_Msg::KXDZ_READY_NOTICE, Whole(&Self::HandleReadyNotice)},
      {DZPK_Msg::KXDZ_BET_ONE_SERVER, Whole(&Self::HandleBetOneServer)},
      {DZPK_Msg::KXDZ_BET_ONE_NOTICE, Whole(&Self::HandleBetOneNotice)},
      {DZPK_Msg::KXDZ_DEAR_CARD_SERVER_ONE, Whole(&Self::HandleDearCardServerOne)},
      {DZPK_Msg::KXDZ_BET_BACK_NOTICE, Whole(&Self::HandleBetBackNotice)},
      {DZPK_Msg::KXDZ_DEAR_CARD_SERVER_TWO, Whole(&Self::HandleDearCardServerTwo)},
      {DZPK_Msg::KXDZ_DEAR_CARD_SERVER_THREE, Whole(&Self::HandleDearCardServerThree)},
      {DZPK_Msg::KXDZ_GAME_RESULT_SEVER, Whole(&Self::HandleGameResultServer)},
      {DZPK_Msg::KXDZ_AGAIN_LOGIN_RES, &Self::HandleAgainLoginRes},
      {DZPK_Msg::KXDZ_BULL_NOTICE_MSG, Whole(&Self::HandleNoticeMsg)},
      {DZPK_Msg::KXDZ_CHAT_MSG_NOTICE, &Self::HandleChatNotice},
      {DZPK_Msg::KXDZ_REFRESH_USER_MSG, Whole(&Self::HandleCJVarSuccess)},
  };
  return kHandlers;
}

void DZPK_GameUIMediator::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen,
                                       const std::string& strSocketDispatcherKey) {
  if (HasQuit()) return;
  // A type without an entry is ignored. The length and the dispatcher key aren't needed, since the
  // bytes know their own size.
  if (const auto handler = AllHandlers().find(bMsgType); handler != AllHandlers().end()) handler->second(*this, pMsg);
}

void DZPK_GameUIMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  static const InsideHandlers<Self> kHandlers = {
      {SocketStatusInfo::SOCKET_LINK_SUCCESS, &Self::OnLinked},
      {SocketStatusInfo::SOCKET_ERROR, &Self::OnLinkLost},
      {SocketStatusInfo::SOCKET_NOT_LINK, &Self::OnLinkLost},
      {SessionMessages::LOGIN_AUTHENTICATION_SUCCESS, &Self::OnAuthenticated},
      {SessionMessages::LOGIN_AUTHENTICATION_ERROR, &Self::OnRefused},
      {SessionMessages::KICK_OUT_SERVER_MSG_COMMAND, &Self::OnKickedOut},
  };
  // The check comes before the lookup because the handlers fetch the controller straight away.
  if (!HasQuit()) HandleInside(kHandlers, *this, strMsgType, msgContent);
}

void DZPK_GameUIMediator::UpdateFiftyMs() {
  // The count goes up before the comparison, so the 200th call sends and starts again from zero.
  if (++timer < kTicksBetweenKeepAlives) return;
  card_sockets::SendKeepAlives();
  timer = 0;
}

// There is no dispatcher until OnLinked has fetched one, and that counts as not connected.
bool DZPK_GameUIMediator::IsConnected() const { return m_dispatcher && m_dispatcher->IsConnect(); }

// Whoever has no bet in the hand may be paying, and that window gives up sooner than a showdown ends. So word of the
// gold must get through to him, and the login of a new link, without which none comes.
void DZPK_GameUIMediator::HoldMessages() {
  if (!m_dispatcher) return;
  // The comparison relies on the order of the status values: those after PS_WAIT_BET_ONE belong to
  // a player with a bet in the hand, for whom everything can wait.
  if (Controller().m_arrPlayerInfo[kOwnPos].cStatus > PS_WAIT_BET_ONE) return m_dispatcher->LockMsg();
  // The kick has no entry in AllHandlers, as it reaches this class as an inside message, so it is
  // put on the list by hand.
  std::vector<int> held{KXFactoryMessage::COMMON_KICKOUT_MSG};
  for (const auto& [type, handler] : AllHandlers()) {
    if (type != DZPK_Msg::KXDZ_REFRESH_USER_MSG && type != DZPK_Msg::AUTHEN_RES_MSG) held.push_back(type);
  }
  m_dispatcher->LockMsgType(held);
}

void DZPK_GameUIMediator::ReleaseMessages() {
  if (m_dispatcher) m_dispatcher->UnlockMsg();
}

// Whoever waits for a seat can still reach the way out.
void DZPK_GameUIMediator::SetWaiting(bool waiting) {
  const Ref<DZPK_PendingPanel> overlay = Controller().InitPendingPanel();
  // The mask goes just when the overlay waits for a player without a seat. Ending the wait puts it
  // back for the next time.
  overlay->m_mask->SetVisible(!waiting || Controller().IsOccupied(kOwnPos));
  overlay->SetVisible(waiting);
}

void DZPK_GameUIMediator::SendSitDownReq() {
  SetWaiting(true);
  const FactoryGlobalParams& session = *GDUtil::globalParams();
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_SIT_DOWN_REQ,
                          KXDZSitDownReqDef{.iUserID = session.m_iUserId, .szUserToken = session.m_strUserToken});
}

void DZPK_GameUIMediator::SendReadyReq() {
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_READY_REQ, KXDZReadyReqDef{});
  Controller().InitPendingPanel();
}

// The answer comes as KXDZ_REFRESH_USER_MSG and ends up in HandleCJVarSuccess, which also asks for
// a seat if the player has none.
void DZPK_GameUIMediator::SendRefreshReq() {
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_REFRESH_USER_REQ_MSG, KXDZRefreshUserReqDef{});
}

void DZPK_GameUIMediator::OnLinked() {
  Log::Info("连接成功");
  if (!Controller().IsOccupied(kOwnPos)) SetWaiting(true);  // in a hand it goes on meanwhile
  const std::string& key = GDUtil::globalParams()->m_strKey;
  // The dispatcher is fetched again with each link, so that holding and releasing act on the one
  // now registered under the key.
  m_dispatcher = DispatcherUtil::GetDispatcher(key);
  KXBaseSendMsg::SendAuthenReq(key);
}

// Unlike OnLinked, this brings up the overlay in the middle of a hand too.
void DZPK_GameUIMediator::OnLinkLost() {
  Log::Info("无法连接");
  SetWaiting(true);
  Controller().NoteLinkLost();
}

void DZPK_GameUIMediator::OnAuthenticated() {
  Log::Info("login authen success");
  Controller().NoteAuthenticated();
  // A player without a seat keeps the overlay, as login and seat are still to come. A seated one
  // gets the table back.
  SetWaiting(!Controller().IsOccupied(kOwnPos));
  // The login reply is among the types that HoldMessages keeps back, so a hold left from a
  // showdown has to end here for the login to go on.
  ReleaseMessages();
}

void DZPK_GameUIMediator::OnRefused() { Controller().Dismiss(TextOf("auth_error"), kRefusalCountdown); }

// The content is a list of the server's text and the kind of the kick, or a text that doesn't count.
void DZPK_GameUIMediator::OnKickedOut(const Value& content) {
  // A content that isn't a list becomes an empty one, which leads to kind 0 with an empty text. A
  // list with a text alone also counts as kind 0, and its text is shown.
  const Value::List items = content.GetKind() == Value::Kind::List ? content.Items() : Value::List();
  const int type = items.size() > 1 ? items[1].As<int>() : kKickedWithServersText;
  Log::Info("kicktype:{}", type);
  DZPK_GameController& game = Controller();
  // With the shop open the kick is dropped before a flag changes, so a payment isn't cut off.
  if (game.m_bOpenBBBY) return;
  game.m_bLinkServer = false;
  game.m_bBeKick = true;
  game.Dismiss(KickText(type, items.empty() ? "" : items[0].As<std::string>()), kRefusalCountdown);
  SetWaiting(true);
}

void DZPK_GameUIMediator::HandleAuthenRes(const AuthenRes& reply) {
  // Game 0 means that the account isn't held in another game, so there is nothing to do.
  if (reply.iGameID == 0) return;
  Controller().m_iCenterServerId = reply.iCenterServerID;
  Controller().Dismiss(TextOf("account_stuck", GlobalData::GetSmallGameNameByGameID(reply.iGameID)),
                       kHeldElsewhereCountdown);
}

void DZPK_GameUIMediator::HandleUserLoginRes(const KXDZUserLoginResDef& reply) {
  // Messages are released even if the login turns out to be refused. The overlay goes too, and
  // SendSitDownReq brings it back while the seat is awaited.
  ReleaseMessages();
  Log::Info("user login success");
  SetWaiting(false);
  if (reply.iLoginResult != 0) return OnRefused();
  SendSitDownReq();
}

void DZPK_GameUIMediator::HandleGameConfServer(const KXDZGameConfSeverDef& limits) { Me().m_GameConf = limits; }

void DZPK_GameUIMediator::HandleNoticeMsg(const KXDZBullNoticeSeverDef& bulletin) {
  Controller().InitBulletinPanel()->HandleNoticeMsg(bulletin);
}

void DZPK_GameUIMediator::HandleChatNotice(const Bytes& message) {
  RecordReader reader(message);
  const auto notice = reader.Read<KXDZChatMsgNoticeDef>();
  // The length comes from the message itself, so it is checked before that much text is read.
  if (notice.iMsgLong > notice.kLongestText) {
    return Log::Error("a chat line of {} is too long", notice.szNickName.View());
  }
  const std::string text = reader.ReadText(notice.iMsgLong);
  const int pos = Controller().PositionOfUser(notice.iUserID);
  // A text cut short leaves the reader failed, and a sender who isn't at the table has no
  // position. In both cases nothing is shown.
  if (!reader.Failed() && pos != kNoPos) Controller().InitStickyPanel()->ShowPlayerSpeak(pos, true, text);
}

void DZPK_GameUIMediator::HandleCJVarSuccess(const KXDZRefreshUserServerDef& reply) {
  Log::Info("HandleCJVarSuccess->result:{}", reply.iResult);
  // A result other than 0 leaves the gold as it was, but a player without a seat still asks for
  // one.
  if (reply.iResult == 0) TakeFunds(reply);
  if (!Controller().IsOccupied(kOwnPos)) SendSitDownReq();
}

void DZPK_GameUIMediator::TakeFunds(const KXDZRefreshUserServerDef& reply) {
  DZPK_GameController& game = Controller();
  game.m_bIsPPPYing = game.m_bPPPYHomeReconnect = game.m_bPPPYHomeAuthSuc = false;
  // The payment side is told before the seat is looked up, so a buyer who isn't seated still gets
  // his report.
  InfullRequestManager::GetInstance().OnInfullSuccess(
      {.iInfullNum = reply.iTotalInfullNum, .iAddMoney = reply.iAddMoney, .iAddRedGem = reply.iAddSecondMoney});
  Log::Info("{}/{}/{}/{}", reply.iAddMoney, reply.iAddSecondMoney, reply.iMoney, reply.iSecondMoney);

  const int pos = Table().GetTablePos(reply.cTableNumExtra);
  Log::Info("HandleCJVarSuccess->iTablePos:{}", pos);
  if (pos == kNoPos) return;
  // iMoney is the new total and not the gain, so it replaces the old value. The own gold is kept a
  // second time in Me() and has to change with it. ShowGoldLeft comes last because it draws from
  // what was just stored.
  game.m_arrPlayerInfo[pos].iMoney = reply.iMoney;
  if (pos == kOwnPos) Me().m_iSelfMoney = reply.iMoney;
  game.ShowGoldLeft(pos);
}
