/*
 * Turns the gem server's messages and the link's events into changes of the player model, calls on
 * the view, or a way out to the lobby. A visit runs from link to authentication, which resets the
 * models, then to the login reply and the table rows, whose last one starts the game. After that,
 * plays arrive in pieces that are joined in the model before the view shows them. The dismissed_
 * flag ties the link events together: once the server has given its reason, the loss of the link
 * that follows adds no second box.
 */
#include "cards/gems/LHDB_GameUIMediator.h"

#include "cards/gems/LHDB_GameGlobalParams.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_GameTableItem.h"
#include "cards/gems/LHDB_Main.h"
#include "cards/gems/view/LHDB_BullTip.h"
#include "cards/gems/view/LHDB_GameMsgWaitPanel.h"
#include "cards/gems/view/LHDB_GameView.h"
#include "cards/gems/view/LHDB_MessageBox.h"
#include "engine/core/Clock.h"
#include "engine/host/Application.h"
#include "net/SocketStatusInfo.h"
#include "net/XConvert.h"
#include "net/cards/CardSockets.h"
#include "net/records/CardSessionRecords.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionMessages.h"
#include "platform/InfullRequestManager.h"

namespace {

using Params = LHDB_GameGlobalParams;

// Counted in calls of UpdateFiftyMs; at 50 ms each, 100 calls make 5 seconds.
constexpr int kTicksBetweenKeepAlives = 100;
constexpr int kKickOutSeconds = 10;

LHDB_GamePlayerNode& Me() { return *LHDB_GamePlayerNode::GetInstance(); }

// A row that is cut short is taken as far as it goes.
void StoreRow(const lhdb::GameConfResDef& head, const Bytes& message) {
  // A row of another type is passed over without an error, and its message may still end the list.
  if (head.iConfType != head.kPayTable && head.iConfType != head.kBetTable) return;
  // iSize is the offset at which the row begins. It must lie behind the head and inside the
  // message. Both sides are compared as signed numbers, so an offset of -8 is refused instead of
  // turning into a huge one.
  if (head.iSize < int{sizeof head} || head.iSize >= std::ssize(message)) {
    return Log::Error("error a row at {} of {} bytes", head.iSize, message.size());
  }
  RecordReader reader(message, head.iSize);
  if (head.iConfType == head.kBetTable) {
    Me().m_betPointConf = reader.Read<lhdb::BetPointConfDef>();
  } else if (const auto table = reader.Read<lhdb::LineWinTimeDef>(); table.IsSound()) {
    // Levels count from 1. The index relies on IsSound to turn down a level outside the array.
    Me().m_lineWinTime[table.cLevelID - 1] = table;
  }
}

}  // namespace

const std::shared_ptr<LHDB_GameUIMediator>& LHDB_GameUIMediator::GetInstnace() {
  if (!instance_) instance_ = std::make_shared<LHDB_GameUIMediator>();
  return instance_;
}

void LHDB_GameUIMediator::HandleNetMsg(int type, const Bytes& message, int length, const std::string& dispatcherKey) {
  if (GDUtil::globalParams().As<Params>()->IsStale(type)) return;
  switch (type) {
    case KXFactoryMessage::AUTHEN_RES_MSG:
      return HandleAuthenRes(message);
    case LHDB_Msg::LHDB_USER_LOGIN_RES:
      return HandleLoginRes(message);
    case LHDB_Msg::GAME_CONF_RES:
      return HandleGameConfRes(message);
    case LHDB_Msg::START_GAME_RES:
      return HandleStartGameRes(message);
    case LHDB_Msg::OPEN_BAOHE_RES:
      return HandleOpenBaoheRes(message);
    case LHDB_Msg::REFRESH_USER_MSG:
      return HandleRefreshUser(message);
  }
}

// The refusal's general text has been shown just before.
void LHDB_GameUIMediator::HandleAuthenRes(const Bytes& message) {
  const auto reply = XConvert::ToObject<KXAuthenResDef>(message);
  // A login that succeeds may name a game as well, so both the error and the game must be set
  // before the box appears.
  if (reply.cError == 0 || reply.iGameID == 0) return;
  const std::string game = GlobalData::GetSmallGameNameByGameID(reply.iGameID);
  // The box outlives the reply, so the number of the server that holds the open game is copied
  // into the callback.
  LHDB_MessageBox::Show(m_uiRootObj, fmt::format("您还有一局{}没有结束，\n请先回到该游戏", game), kKickOutSeconds,
                        LHDB_MessageBox::MSG_BOX_OK,
                        [holder = reply.iCenterServerID](int) { GlobalData::SmallGameQuit(holder); });
}

void LHDB_GameUIMediator::HandleLoginRes(const Bytes& message) {
  const auto reply = XConvert::ToObject<lhdb::LHDBUserLoginResDef>(message);
  Me().m_iMoney = Gold(reply.iMoney);
  Me().m_iDiamond = reply.iDiamond;
  Me().m_iCurLevel = reply.iCurLevel;
  Me().m_iOreLastNum = reply.iOreLastNum;
}

void LHDB_GameUIMediator::HandleGameConfRes(const Bytes& message) {
  const auto head = XConvert::ToObject<lhdb::GameConfResDef>(message);
  StoreRow(head, message);
  if (head.cEnd != 1) return;
  Log::Info("HandleGameConfRes=== end === ");
  // The table is looked up by the level from the login reply, so that reply has to be handled
  // before the last row. Without a table for the level no group could be paid, and the visit ends.
  if (!Me().PayTable()) return SendToLobby(kClientFault);
  if (m_gameMain) m_gameMain->CallBackLoginSuccess();
}

void LHDB_GameUIMediator::HandleStartGameRes(const Bytes& message) {
  const auto piece = XConvert::ToObject<lhdb::StartGameResDef>(message);
  LHDB_GameView& view = *LHDB_GameView::GetInstance();
  // Asked for each piece before anything is stored, so a refused play leaves the stones and the
  // gold of the present one as they were.
  if (!view.MayPlay()) return view.RefusePlay();
  LHDB_GamePlayerNode& me = Me();
  // Index 0 begins a new play and throws away whatever an unfinished one had gathered.
  if (piece.cMsgIndex == 0) me.InitGame();
  // A 0 ends the stones of a piece. A full piece has none and is taken whole.
  me.m_vcStone.insert(me.m_vcStone.end(), piece.cStones.begin(), std::ranges::find(piece.cStones, 0));
  if (piece.cEnd != 1) return;
  me.m_iBetPoint = piece.iBetPoint;
  // Only the last piece's figures count. The win is net of the bet: with a bet of 200 and a win of
  // -200, the gold falls by 200 and the pay comes to 0.
  me.m_iMoney = me.m_iMoney + piece.iWinMoney;
  me.m_iAllWinMoney = piece.iWinMoney + piece.iBetPoint;
  view.HandleStartGameRes(piece);
}

void LHDB_GameUIMediator::HandleOpenBaoheRes(const Bytes& message) {
  LHDB_GameView::GetInstance()->HandleOpenBaoheRes(XConvert::ToObject<lhdb::OpenBaoheResDef>(message));
}

void LHDB_GameUIMediator::HandleRefreshUser(const Bytes& message) {
  RecordReader reader(message);
  const auto reply = reader.Read<lhdb::RefreshUserRes>();
  const std::string figures = fmt::format("{},{},{},{}", reply.iAddMoney, reply.iMoney, reply.iAddRuby, reply.iRuby);
  // A reply that is cut short is treated like a failed one and changes no gold.
  if (reply.iResult != 0 || reader.Failed()) return Log::Info("infull error {}", figures);
  // The reply carries the new total, which replaces the gold; the added amount goes only to the
  // recharge manager. The view is refreshed last, when the model is up to date.
  Me().m_iMoney = Gold(reply.iMoney);
  Log::Info("infull success:{}", figures);
  InfullRequestManager::GetInstance().OnInfullSuccess(
      {.iInfullNum = reply.iTotalInfullNum, .iAddMoney = reply.iAddMoney, .iAddRedGem = reply.iAddRuby});
  LHDB_GameView::GetInstance()->FlushUserInfo();
}

void LHDB_GameUIMediator::HandleInsideMsg(const std::string& key, const Value& content) {
  if (key == SocketStatusInfo::SOCKET_LINK_SUCCESS) return OnLinked();
  if (key == SocketStatusInfo::SOCKET_ERROR) return Log::Info("连接中断");
  if (key == SocketStatusInfo::SOCKET_NOT_LINK) return OnLinkLost();
  if (key == SessionMessages::LOGIN_AUTHENTICATION_SUCCESS) return OnAuthenticated();
  if (key == SessionMessages::LOGIN_AUTHENTICATION_ERROR) return OnDismissed(content, 0);
  if (key == SessionMessages::KICK_OUT_SERVER_MSG_COMMAND) return OnDismissed(content, kKickOutSeconds);
  if (key != KXBulletGameLogic::KXBULL_MESSAGE) return;
  if (const auto* bulletin = content.Peek<CommBullMsgDef>())
    LHDB_BullTip::GetInstance()->AddBull(bulletin->szBullContent);
}

void LHDB_GameUIMediator::OnLinked() {
  Log::Info("连接成功");
  Params::SetPlayerNetStatus(true);
  // A new link starts afresh, so its loss will be reported again.
  dismissed_ = false;
  KXBaseSendMsg::SendAuthenReq(GDUtil::globalParams()->m_strKey);
}

void LHDB_GameUIMediator::OnAuthenticated() {
  Params::SetPlayerNetStatus(true);
  // This sets the level back to 1 and the diamonds to 0; the login reply then fills in the real
  // figures.
  GameInit();
  const DateTime now = Clock::LocalNow();
  Log::Info("认证成功-发送心跳：{}/{}/{} {}:{:02}:{:02}", now.year, now.month, now.day, now.hour, now.minute,
            now.second);
}

void LHDB_GameUIMediator::OnLinkLost() {
  Params::SetPlayerNetStatus(false);
  Log::Info("Not Link Server");
  // After a dismissal the box with the server's reason stays as it is. An open recharge panel,
  // tested next, makes the game leave at once with no box.
  if (Params::bClickCrgeBtn || dismissed_) return;
  if (Params::GetCrgePanelVisible()) return Params::SmallGameQuit();
  SendToLobby(Application::reachability == Application::Reachability::None ? kNoNetwork
                                                                           : "断开连接咯\n请尝试重新连接服务器");
}

// The content is a list that begins with the server's text.
void LHDB_GameUIMediator::OnDismissed(const Value& content, int seconds) {
  Params::SetPlayerNetStatus(false);
  // Set before the link drops, because OnLinkLost reads it to keep quiet.
  dismissed_ = true;
  LHDB_GameMsgWaitPanel::GetInstance()->SetVisible(false);
  SendToLobby(content[0].As<std::string>(), seconds);
}

void LHDB_GameUIMediator::SendToLobby(const std::string& reason, int seconds) {
  // With 0 seconds the box waits for its button; otherwise the end of the countdown leaves the
  // game as well.
  LHDB_MessageBox::Show(m_uiRootObj, reason, seconds, LHDB_MessageBox::MSG_BOX_OK,
                        [](int) { Params::SmallGameQuit(); });
}

void LHDB_GameUIMediator::UpdateFiftyMs() {
  if (++m_ikeepTime < kTicksBetweenKeepAlives) return;
  card_sockets::SendKeepAlives();
  m_ikeepTime = 0;
}

void LHDB_GameUIMediator::GameInit() {
  GDUtil::tableItem().As<LHDB_GameTableItem>()->ResetGameTableInfo();
  Me().Init();
  LHDB_GameMsgWaitPanel::GetInstance()->SetVisible(false);
}

// The waiting panel stays up until authentication succeeds, when GameInit hides it, or until the
// server dismisses the player.
void LHDB_GameUIMediator::ReConnect() {
  card_sockets::Reconnect();
  LHDB_GameMsgWaitPanel::GetInstance()->SetVisible(true);
}
