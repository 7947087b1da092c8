/*
 * Sends requests to the web server and keeps at most one of each type under way. The player's own
 * requests and quiet questions share `m_dicSendReqMsg`; `questions` tells which entries are quiet.
 * A sender goes through `MakeWay`, posts, and then calls `watch.Begin`. The entry leaves by
 * `GetMsgRes` when answered or by `GiveUp` when not, and `Update` drives the time limit and the
 * repeats.
 */
#include "requests/ZQ_LbHttpMsgReq.h"

#include "app/CenterServerManage.h"
#include "data/global/GlobalHooks.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "requests/RequestWatch.h"
#include "requests/WaitCover.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

// Works on `m_dicSendReqMsg` itself, so clearing the watch also empties that table.
RequestWatch watch(ZQ_LbHttpMsgReq::m_dicSendReqMsg, &ZQ_LbHttpMsgReq::GiveUp);

constexpr double kSecondsUntilNextTry = 10;

// Keeps the record, since the question may have to be sent more than once. A `nextTry` of 0 means
// at once.
struct QuietQuestion {
  Value record;
  double nextTry = 0;
  bool isUnderWay = false;
  bool isOutdated = false;  // the player has sent something since, of which its answer knows nothing yet
};
std::map<int, QuietQuestion> questions;  // by type

// Null also for a question that is only waiting for its next try; a table entry of that type is
// then the player's own.
QuietQuestion* QuestionUnderWay(int type) {
  const auto question = questions.find(type);
  return question != questions.end() && question->second.isUnderWay ? &question->second : nullptr;
}

// For an answer, since so many seconds.
bool IsAnybodyWaiting(double seconds) {
  return std::ranges::any_of(ZQ_LbHttpMsgReq::m_dicSendReqMsg, [seconds](const auto& request) {
    return ZQ_LbHttpMsgReq::IsAwaited(request.first) && Clock::Now() - request.second >= seconds;
  });
}

void Send(int type, const Value& record) {
  DispatcherUtil::SendMsg(type, record, CenterServerManage::m_urlWebUrl);
  // After the sending, because `Begin` takes the number posted last.
  watch.Begin(type);
}

void SendDueQuestions() {
  for (auto& [type, question] : questions) {
    // An entry of the same type blocks the question, whether it is the question itself or a
    // request of the player's.
    if (ZQ_LbHttpMsgReq::m_dicSendReqMsg.contains(type) || Clock::Now() < question.nextTry) continue;
    Send(type, question.record);
    question.isUnderWay = true;
  }
}

void EndQuestion(int type) {
  QuietQuestion* question = QuestionUnderWay(type);
  if (!question) return;
  // An outdated answer may lack what the player has just changed, so the question starts afresh
  // and goes out with the next `SendDueQuestions`.
  if (question->isOutdated) {
    *question = {question->record};
  } else {
    questions.erase(type);
  }
}

// For the player's own request, which doesn't wait for a quiet question. False when one of his is under way.
bool MakeWay(int type) {
  // The quiet question steps back for ten seconds. If it had number 4 and the player's request
  // gets 5, reply 4 no longer matches and can't end the newer request.
  if (QuietQuestion* question = QuestionUnderWay(type)) {
    *question = {question->record, Clock::Now() + kSecondsUntilNextTry};
    ZQ_LbHttpMsgReq::m_dicSendReqMsg.erase(type);
  }
  if (ZQ_LbHttpMsgReq::m_dicSendReqMsg.contains(type)) return false;
  // Questions under way were asked before this request, so their answers may not reflect it.
  for (auto& [other, question] : questions) question.isOutdated = question.isUnderWay;
  return true;
}

}  // namespace

bool ZQ_LbHttpMsgReq::HttpSendMsg(int iMsgType, const Value& record) {
  REPLACEABLE(iMsgType, record);
  // Noted before `MakeWay`, so a dropped attempt counts too.
  NoteSendTime();
  if (!MakeWay(iMsgType)) return false;
  DispatcherUtil::SendMsg(iMsgType, record);
  watch.Begin(iMsgType);
  if (const auto lock = global_hooks::lobbyInputLock())
    lock->SetLockScreen(ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME);
  return true;
}

// Unlike `HttpSendMsg`, names the web address itself and locks no screen.
bool ZQ_LbHttpMsgReq::HttpSendMsgInGame(int iMsgType, const Value& record) {
  REPLACEABLE(iMsgType, record);
  NoteSendTime();
  if (!MakeWay(iMsgType)) return false;
  Send(iMsgType, record);
  return true;
}

bool ZQ_LbHttpMsgReq::HttpSendOtherMsg(uint8_t iMsgType, const Value& record, const std::string& extra) {
  REPLACEABLE(iMsgType, record, extra);
  constexpr int kTimeOutSeconds = 120;
  const auto room = GDUtil::GameGlobalParam();
  // The room is tested first, so that without one no quiet question is pushed aside.
  if (!room || !MakeWay(iMsgType)) return false;
  // The 120 seconds go to the dispatcher; the watch applies its own limit to this request as to
  // the others.
  DispatcherUtil::SendOtherMsg(iMsgType, XConvert::ToByte(record), extra, kTimeOutSeconds, 0, room->m_strIOSInfullKey);
  watch.Begin(iMsgType);
  return true;
}

void ZQ_LbHttpMsgReq::AskQuietly(int iMsgType, const Value& record) {
  // A question under way keeps its old record. One that is waiting takes the new record and loses
  // its delay.
  if (QuestionUnderWay(iMsgType)) return;
  questions[iMsgType] = {record};
  SendDueQuestions();
}

void ZQ_LbHttpMsgReq::SendFromLobbyOrRoom(int iMsgType, const Value& record) {
  ZQ_GlobalData::IsInLobby() ? HttpSendMsg(iMsgType, record) : HttpSendMsgInGame(iMsgType, record);
}

void ZQ_LbHttpMsgReq::NoteSendTime() { m_sendMsgTime = ticks::UtcSeconds(); }

bool ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(int iMsgType) {
  REPLACEABLE(iMsgType);
  return m_dicSendReqMsg.contains(iMsgType);
}

bool ZQ_LbHttpMsgReq::IsAwaited(int msgType) { return m_dicSendReqMsg.contains(msgType) && !QuestionUnderWay(msgType); }

bool ZQ_LbHttpMsgReq::GetReqMsgLongTime() {
  REPLACEABLE();
  return IsAnybodyWaiting(RequestWatch::kSlow);
}

void ZQ_LbHttpMsgReq::GetMsgRes(int iMsgType) {
  REPLACEABLE(iMsgType);
  // A reply to the request under way ends it. Otherwise it may belong to one given up earlier,
  // which is announced as late; the newer request of that type stays in the table.
  if (watch.IsAnswered(iMsgType)) {
    Forget(iMsgType);
    EndQuestion(iMsgType);
    return;
  }
  if (watch.TakeLate()) OnLateReply(iMsgType);
}

bool ZQ_LbHttpMsgReq::IsReplyLate() { return watch.IsLate(); }

void ZQ_LbHttpMsgReq::Forget(int iMsgType) {
  m_dicSendReqMsg.erase(iMsgType);
  UnlockScreen();
}

void ZQ_LbHttpMsgReq::UnlockScreen() {
  const auto lock = global_hooks::lobbyInputLock();
  // With 0 seconds, each request the player waits for keeps the lock, however new; quiet questions
  // don't.
  if (lock && !WaitCover::IsUp() && !IsAnybodyWaiting(0)) lock->UnlockScreen();
}

void ZQ_LbHttpMsgReq::Update() {
  REPLACEABLE();
  watch.Update();
  SendDueQuestions();
}

// In the lobby the player waits behind a locked screen.
void ZQ_LbHttpMsgReq::GiveUp(int iMsgType) {
  // Forgotten before the listeners run, so that they can send the same type again.
  Forget(iMsgType);
  if (QuietQuestion* question = QuestionUnderWay(iMsgType)) {
    *question = {question->record, Clock::Now() + kSecondsUntilNextTry};
    // A quiet question ends here, without event or alert, and is repeated after ten seconds.
    return;
  }
  OnUnanswered(iMsgType);
  if (global_hooks::lobbyInputLock()) ShowAlert("网络连接异常，请稍后再试");
}

void ZQ_LbHttpMsgReq::ClearReqMsg() {
  REPLACEABLE();
  // Empties `m_dicSendReqMsg` as well. Replies still to come then count neither as answers nor as
  // late.
  watch.Clear();
  questions.clear();
  m_iCSendHeartTestCount = m_iCReciveHeartTestCount = m_iSReciveHeartTestCount = m_iHeartTestOutTime = 0;
}
