/*
 * Routes what the server and the client's own parts report to handlers, and looks after the link
 * and the seats. Server messages go through a table by number, inside messages through one by
 * name. A new link is authenticated first, and only that success resets the table and shows the
 * panels. When the link drops, a running game is given up, while between games a few reconnects
 * are tried. `dismissed_` keeps a link that the server ended on purpose from being taken up again.
 */
#include "cards/doudizhu/KXDDZ_GameUIMediator.h"

#include "app/GlobalData.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/panels/KXDDZ_GameBackPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/core/Random.h"
#include "net/InsideHandlers.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/cards/CardSockets.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionMessages.h"

using namespace KXDDZ;

namespace {

using Mediator = KXDDZ_GameUIMediator;
using Params = KXDDZ_GameGlobalParams;

// Counted in calls of `UpdateFiftyMs`: at fifty milliseconds a call, 100 of them make five
// seconds.
constexpr int kTicksBetweenKeepAlives = 100;
constexpr int kMostReconnects = 3;
constexpr float kSecondsBetweenReconnects = 2;
constexpr int kLeastSecondsForCompany = 2, kMostSecondsForCompany = 4;

// A number that isn't listed here is logged on arrival and otherwise ignored, so a new message
// needs its line in this table.
const std::map<int, void (Mediator::*)(const Bytes&)> kHandlers = {
    {KXDDZ_Msg::BULL_SEVER_NOTICE, &Mediator::HandleDdzBullMsg},
    {KXDDZ_Msg::AGAIN_LOGIN_SEVER, &Mediator::HandleAgainLoginSever},
    {KXDDZ_Msg::READY_NOTICE_MSG, &Mediator::HandleReadyNotice},
    {KXDDZ_Msg::TABLE_PLAYER_JOIN_MSG, &Mediator::HandleTablePlayerJoin},
    {KXDDZ_Msg::TABLE_PLAYER_LEAVE_MSG, &Mediator::HandleTablePlayerLeave},
    {KXDDZ_Msg::SITDOWN_REQ_MSG, &Mediator::HandleSitDownRes},
    {KXDDZ_Msg::KXDDZ_DEALCARDS_MSG, &Mediator::HandleDealCardsServer},
    {KXDDZ_Msg::KXDDZ_POINTROB_SERVER_MSG, &Mediator::HandlePointRobServer},
    {KXDDZ_Msg::KXDDZ_POINTROB_MSG, &Mediator::HandlePointRobNotice},
    {KXDDZ_Msg::KXDDZ_LANDLORD_NOTICE_MSG, &Mediator::HandleLandlordNotice},
    {KXDDZ_Msg::KXDDZ_SENDCARDS_SERVER_MSG, &Mediator::HandleSendCardsServerMsg},
    {KXDDZ_Msg::KXDDZ_SENDCARDS_MSG, &Mediator::HandleSendCardNotice},
    {KXDDZ_Msg::KXDDZ_BETINFO_MSG, &Mediator::HandlerBetInfoMsg},
    {KXDDZ_Msg::KXDDZ_TASKINFO_MSG, &Mediator::HandleTaskInfoNotice},
    {KXDDZ_Msg::KXDDZ_TASKRESULT_MSG, &Mediator::HandleTaskResultMsg},
    {KXDDZ_Msg::KXDDZ_REFRESH_USER_MSG, &Mediator::HandleRefreshUserInfoRes},
    {KXDDZ_Msg::KXDDZ_USE_PROP_MSG, &Mediator::HandleUsePropMsg},
    {KXDDZ_Msg::KXDDZ_GAME_RESULT_MSG, &Mediator::HandleGameResultServerMsg},
    {KXDDZ_Msg::KXDDZ_UP_BASEPOINT_MSG, &Mediator::HandleUpBasePointMsg},
    {KXDDZ_Msg::KXDDZ_LOTT_MAININFO_MSG, &Mediator::HandleLottInfoMsg},
    {KXDDZ_Msg::KXDDZ_LOTT_ALLINFO_MSG, &Mediator::HandleLottAllInfoMsg},
    {KXDDZ_Msg::KXDDZ_AWARD_RES, &Mediator::HandleAwardResMsg},
    {KXDDZ_Msg::KXDDZ_GET_BEST_AWARD_MSG, &Mediator::HandleGoodLuckNotice},
    {KXDDZ_Msg::KXDDZ_GET_LEVELUP_AWARD_MSG, &Mediator::HandleLevelUpNotice},
    {KXDDZ_Msg::KXDDZ_ROOM_INFO_MSG, &Mediator::HandleRoomInfoMsg},
    {KXDDZ_Msg::KXDDZ_COMMON_MSG, &Mediator::HandleCommonCilentMsg},
    {KXDDZ_Msg::AUTHEN_RES_MSG, &Mediator::HandleAuthenRes},
    {KXDDZ_Msg::RADIUS_USER_PROP_INFO_RES, &Mediator::HandleRadiusUserPropInfoRes},
};

// The server writes a line break as "!@".
void ShowServerText(const std::string& text) { TipsPanel().ShowErrorTips(str::Replace(text, "!@", "\n")); }

// The server has forgotten a start for which it hadn't dealt yet. A result stays until the player has read it.
void CallOffStart() {
  if (ResultPanel().gameObject->ActiveSelf()) return;
  PlayPanel().EndWaitForCompany();
  PlayPanel().SetModelVisible(false);
  TaskPanel().SetVisible(false);
  StartPanel().SetNeedHideBtnVisible(true);
}

}  // namespace

std::shared_ptr<KXDDZ_GameUIMediator> KXDDZ_GameUIMediator::GetInstnace() {
  REPLACEABLE();
  if (!m_instance) m_instance = std::make_shared<KXDDZ_GameUIMediator>();
  return m_instance;
}

void KXDDZ_GameUIMediator::ReleaseInstance() {
  REPLACEABLE();
  m_instance = nullptr;
}

void KXDDZ_GameUIMediator::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen,
                                        const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, bMsgType, pMsg, iLen, strSocketDispatcherKey);
  KXDDZ_Msg::LogArrival(bMsgType);
  // Stale messages are dropped before the lookup, so the handlers needn't ask.
  if (GDUtil::globalParams().As<Params>()->IsStale(bMsgType)) return;
  if (const auto handler = kHandlers.find(bMsgType); handler != kHandlers.end()) (this->*handler->second)(pMsg);
}

void KXDDZ_GameUIMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  // Built once, on the first call. A socket error is only logged, since the reaction to a lost
  // link hangs on `SOCKET_NOT_LINK`.
  static const InsideHandlers<Mediator> kInsideHandlers = {
      {SocketStatusInfo::SOCKET_LINK_SUCCESS, &Mediator::HandleSocketLinkSuccess},
      {SocketStatusInfo::SOCKET_NOT_LINK, &Mediator::HandleNotLinkServer},
      {SocketStatusInfo::SOCKET_ERROR, [](Mediator&, const Value&) { Log::Info("连接中断"); }},
      {SessionMessages::LOGIN_AUTHENTICATION_SUCCESS, &Mediator::HandleAuthenSuccessMsg},
      {SessionMessages::LOGIN_AUTHENTICATION_ERROR, &Mediator::OnRefused},
      {SessionMessages::KICK_OUT_SERVER_MSG_COMMAND, &Mediator::HandleKickOutServerMsg},
      {KXBulletGameLogic::KXBULL_MESSAGE, &Mediator::HandleCommBullMsg},
      {KXDDZ_Msg::KXDDZ_PLAY_DEALANIM_MSG, &Mediator::StartDealAnimation},
      {KXDDZ_Msg::KXDDZ_REDEAL_CARDS, &Mediator::HandleReDealCards},
      {KXDDZ_Msg::KXDDZ_OVERTIME_MSG, &Mediator::HandlePlayerDealOverTimeMsg},
      {KXDDZ_Msg::KXDDZ_GAME_END, &Mediator::HandleGameEndInsideMsg},
  };
  HandleInside(kInsideHandlers, *this, strMsgType, msgContent);
}

void KXDDZ_GameUIMediator::UpdateFiftyMs() {
  REPLACEABLE(this);
  // Calls 1 to 99 return here; the hundredth sends the keep-alives and starts the count again.
  if (++m_timer < kTicksBetweenKeepAlives) return;
  card_sockets::SendKeepAlives();
  m_timer = 0;
}

void KXDDZ_GameUIMediator::HandleSocketLinkSuccess() {
  REPLACEABLE(this);
  Log::Info("连接成功");
  Params::SetPlayerNetStatus(true);
  // A link alone isn't enough to play: the panels wait until this request has been answered.
  KXBaseSendMsg::SendAuthenReq(GDUtil::globalParams()->m_strKey);
}

void KXDDZ_GameUIMediator::HandleAuthenSuccessMsg() {
  REPLACEABLE(this);
  Params::SetPlayerNetStatus(true);
  // Reset here and not when the link succeeds, so links that come up but never get authenticated
  // still use up the attempts.
  reconnects_ = 0;
  dismissed_ = false;
  propsAreOld_ = true;
  GameInit();
  const DateTime now = Clock::LocalNow();
  Log::Info("认证成功-发送心跳：{:02}:{:02}:{:02}", now.hour, now.minute, now.second);
}

void KXDDZ_GameUIMediator::GameInit() {
  REPLACEABLE(this);
  // The models are emptied before the panels are shown, so that these don't start with what the
  // last game left.
  Table().ResetGameTableInfo(false);
  Player().Init();
  WaitPanel().SetVisible(false);
  KXDDZ_GameBackPanel::GetInstance()->Display();
  BetPanel().Display();
  StartPanel().Display();
  AnimPanel().Display();
  StartPanel().Init();
  CardSpriteManage::Instance();
  // Waits begun before this login, such as a delayed `ReConnect`, must not fire into the new
  // session.
  if (KXDDZ_Tools::m_instance) Tools().StopAllRoutines();
  KXDDZ_CardClickCtrl::bFirstClick = false;
}

// Where another game holds the account, `HandleAuthenRes` offers the way there.
void KXDDZ_GameUIMediator::OnRefused(const Value& msgContent) {
  OnDismissed();
  if (Table().m_iGameType == 0) ShowServerText(msgContent[0].As<std::string>());
}

void KXDDZ_GameUIMediator::HandleAuthenRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).Read<AuthenRes>();
  // Only an error that also names a game gives the dialog something to offer.
  if (reply.cError == 0 || reply.iGameID == 0) return;
  Params::iErrorCenterServerId = reply.iCenterServerID;
  TipsPanel().ShowTips("该账号卡在" + GlobalData::GetSmallGameNameByGameID(reply.iGameID) + "中", true, false,
                       IN_OTHER_GAME);
}

void KXDDZ_GameUIMediator::HandleKickOutServerMsg(const Value& msgContent) {
  REPLACEABLE(this, msgContent);
  OnDismissed();
  // Other reasons get no text here; `HandleCommonCilentMsg` shows theirs.
  if (msgContent[0].As<std::string>() == CommonCilentMsg::kSilentTooLong)
    TipsPanel().ShowTips(LEAVE_LONG_TIME, true, true);
}

// The same message has been heard as a kick-out just before.
void KXDDZ_GameUIMediator::HandleCommonCilentMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const std::string text = RecordReader(pMsg).Read<CommonCilentMsg>().strErrorMsg.Get();
  Log::Info("{}", text);
  if (text == CommonCilentMsg::kLoggedInElsewhere) return TipsPanel().ShowTips(OTHER_ADDRESS_LOGIN, true, true);
  // `HandleKickOutServerMsg` has already put up the window for a silence that lasted too long.
  if (text != CommonCilentMsg::kSilentTooLong) ShowServerText(text);
}

void KXDDZ_GameUIMediator::OnDismissed() {
  Params::SetPlayerNetStatus(false);
  // Must be set before the drop of the link is heard: `HandleNotLinkServer` then stops early and
  // doesn't reconnect to a server that has just sent the player away.
  dismissed_ = true;
  WaitPanel().SetVisible(false);
  if (Table().iGameState != KXDDZ_WAIT_START) AbandonGame();
}

void KXDDZ_GameUIMediator::HandleNotLinkServer() {
  REPLACEABLE(this);
  Params::SetPlayerNetStatus(false);
  Log::Info("Not Link Server");
  if (dismissed_) return;
  // While the charge panel is open no reconnect is tried. The game is quit, unless the charge
  // button has been clicked.
  if (Params::GetCrgePanelVisible()) {
    if (!Params::bClickCrgeBtn) Params::SmallGameQuit();
  } else if (KXDDZ_GameTipsPanel::RequireNetwork()) {
    GameContinueEvent();
  }
}

void KXDDZ_GameUIMediator::GameContinueEvent() {
  REPLACEABLE(this);
  if (!GDUtil::tableItem()) return;
  // A game under way isn't resumed from here: its table is cleared and the player is told.
  // Reconnecting is for the time between games.
  if (Table().iGameState != KXDDZ_WAIT_START) {
    AbandonGame();
    return TipsPanel().ShowTips(SOCKET_NOT_LINK, true, false);
  }
  if (!KXDDZ_GameTipsPanel::RequireNetwork()) return;
  CallOffStart();
  // The first loss reconnects at once, the second and third after two seconds each, and the fourth
  // gives up with a message. `HandleAuthenSuccessMsg` sets the count back to 0.
  if (++reconnects_ == 1) return ReConnect();
  if (reconnects_ <= kMostReconnects) {
    Tools().WaitForSec(kSecondsBetweenReconnects, {this, &Mediator::ReConnect});
    return;
  }
  // `ReConnect` had put the wait panel up, and no answer will come now to take it away.
  WaitPanel().SetVisible(false);
  TipsPanel().ShowTips(SOCKET_NOT_LINK, true, false);
}

void KXDDZ_GameUIMediator::AbandonGame() {
  // Otherwise the task window, on finishing its move, could still start the deal of a game that
  // has been given up.
  dealIsUnshown_ = false;
  Tools().StopAllRoutines();
  CardSpriteManage::StopDeal();
  KXDDZ_TimerCtrl::Close();
  PlayPanel().ClearDesk();
}

void KXDDZ_GameUIMediator::ReConnect() {
  REPLACEABLE(this);
  card_sockets::Reconnect();
  WaitPanel().SetVisible(true);
}

void KXDDZ_GameUIMediator::HandleSitDownRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<SitDownRes>();
  // A seat outside the table is refused before any panel has changed.
  if (!reply || reply->cTableNumExtra >= kSeats) return;
  WaitPanel().SetVisible(false);
  BetPanel().SetVisible(false);
  StartPanel().RefreshTopPoint(false);
  PlayPanel().SetModelVisible(true);
  PlayPanel().Display();
  // With `bBobotPlay` set the table is shown, but no seat is taken from the reply and no ready
  // request is sent.
  if (reply->bBobotPlay != 0) return;

  // Stored before the loop below, because `GetTablePosPVP` turns the server's seats into positions
  // as seen from the player's own.
  Table().iTableNumExtra = reply->cTableNumExtra;
  // The upper end of an integer range is left out, hence the 1 added: the wait is 2, 3 or 4
  // seconds.
  PlayPanel().UpdateReadyVisible(Random::Range(kLeastSecondsForCompany, kMostSecondsForCompany + 1), kOwnPos, true);
  KXDDZMsg::SendReadyReq();
  for (const uint8_t seat : reply->cReadyPos) {
    // Entries that are no seat of this table are skipped, the rest of the reply still counts.
    if (seat < kSeats) PlayPanel().UpdateReadyVisible(0, Table().GetTablePosPVP(seat), true);
  }
}

// Nothing is taken from the notice; the ready marks follow the sit-down reply and the joins and
// leaves.
void KXDDZ_GameUIMediator::HandleReadyNotice(const Bytes& pMsg) { REPLACEABLE(this, pMsg); }

void KXDDZ_GameUIMediator::HandleTablePlayerJoin(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<TablePlayerJoin>();
  if (!notice) return;
  const int pos = Table().GetTablePosPVP(notice->cTableNumExtra);
  // The player's own mark was set with its countdown by `HandleSitDownRes`, and a 0 here would
  // overwrite that.
  if (pos != kOwnPos) PlayPanel().UpdateReadyVisible(0, pos, true);
}

void KXDDZ_GameUIMediator::HandleTablePlayerLeave(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<TablePlayerLeave>();
  // An unreadable notice becomes `kNoPos` too, so that one test below covers both cases.
  const int pos = notice ? Table().GetTablePosPVP(notice->cTableNumExtra) : kNoPos;
  if (pos == kNoPos || pos == kOwnPos) return;
  // Who quits loses the ready mark; who only loses the link keeps the seat and is marked offline
  // until the return. Other types change nothing.
  switch (notice->cLeaveType) {
    case TPL_QUIT_PROGRAME:
      return PlayPanel().UpdateReadyVisible(0, pos, false);
    case TPL_GAME_DISCONNECT:
      return PlayPanel().UpdateOffLineVisible(pos, true);
    case TPL_GAME_RECONNECT:
      return PlayPanel().UpdateOffLineVisible(pos, false);
  }
}
