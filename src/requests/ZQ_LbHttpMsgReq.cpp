#include "requests/ZQ_LbHttpMsgReq.h"

#include "app/CenterServerManage.h"
#include "data/global/GlobalHooks.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/DispatcherUtil.h"
#include "net/http/HttpDispatcher.h"
#include "net/session/GDUtil.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

constexpr double kLongWait = 1;
constexpr double kLongestWait = ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME;

const bool kHearsOfFailures = (HttpDispatcher::RequestFailed.Add(&ZQ_LbHttpMsgReq::NoteFailure), true);

}  // namespace

bool ZQ_LbHttpMsgReq::HttpSendMsg(int iMsgType, const Value& record) {
  REPLACEABLE(iMsgType, record);
  NoteSendTime();
  if (m_dicSendReqMsg.contains(iMsgType)) return false;
  DispatcherUtil::SendMsg(iMsgType, record);
  Note(iMsgType);
  if (const auto lock = global_hooks::lobbyInputLock()) lock->SetLockScreen(kLongestWait);
  return true;
}

bool ZQ_LbHttpMsgReq::HttpSendMsgInGame(int iMsgType, const Value& record) {
  REPLACEABLE(iMsgType, record);
  NoteSendTime();
  if (m_dicSendReqMsg.contains(iMsgType)) return false;
  DispatcherUtil::SendMsg(iMsgType, record, CenterServerManage::m_urlWebUrl);
  Note(iMsgType);
  return true;
}

bool ZQ_LbHttpMsgReq::HttpSendOtherMsg(uint8_t iMsgType, const Value& record, const std::string& extra) {
  REPLACEABLE(iMsgType, record, extra);
  constexpr int kTimeOutSeconds = 120;
  const auto room = GDUtil::GameGlobalParam();
  if (!room || m_dicSendReqMsg.contains(iMsgType)) return false;
  DispatcherUtil::SendOtherMsg(iMsgType, XConvert::ToByte(record), extra, kTimeOutSeconds, 0, room->m_strIOSInfullKey);
  Note(iMsgType);
  return true;
}

void ZQ_LbHttpMsgReq::SendFromLobbyOrRoom(int iMsgType, const Value& record) {
  ZQ_GlobalData::IsInLobby() ? HttpSendMsg(iMsgType, record) : HttpSendMsgInGame(iMsgType, record);
}

void ZQ_LbHttpMsgReq::Note(int iMsgType) { m_dicSendReqMsg.emplace(iMsgType, Clock::Now()); }

void ZQ_LbHttpMsgReq::NoteSendTime() { m_sendMsgTime = ticks::UtcSeconds(); }

bool ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(int iMsgType) {
  REPLACEABLE(iMsgType);
  return m_dicSendReqMsg.contains(iMsgType);
}

bool ZQ_LbHttpMsgReq::GetReqMsgLongTime() {
  REPLACEABLE();
  return std::any_of(m_dicSendReqMsg.begin(), m_dicSendReqMsg.end(),
                     [](const auto& request) { return Clock::Now() - request.second >= kLongWait; });
}

void ZQ_LbHttpMsgReq::GetMsgRes(int iMsgType) {
  REPLACEABLE(iMsgType);
  if (!Forget(iMsgType) && unanswered_.erase(iMsgType) != 0) OnFailure(iMsgType, Failure::Late);
}

bool ZQ_LbHttpMsgReq::Forget(int iMsgType) {
  if (m_dicSendReqMsg.erase(iMsgType) == 0) return false;
  const auto lock = global_hooks::lobbyInputLock();
  if (lock && m_dicSendReqMsg.empty()) lock->UnlockScreen();
  return true;
}

void ZQ_LbHttpMsgReq::Update() {
  REPLACEABLE();
  for (const auto& [type, sent] : std::map(m_dicSendReqMsg)) {
    if (Clock::Now() <= sent + kLongestWait || !Forget(type)) continue;
    unanswered_.insert(type);
    TellFailure(type);
  }
}

// Of two of a type the older fails first, and that was given up before the other went out.
void ZQ_LbHttpMsgReq::NoteFailure(int iMsgType) {
  if (unanswered_.erase(iMsgType) == 0 && Forget(iMsgType)) TellFailure(iMsgType);
}

// In the lobby the player waits behind a locked screen.
void ZQ_LbHttpMsgReq::TellFailure(int iMsgType) {
  OnFailure(iMsgType, Failure::Unanswered);
  if (global_hooks::lobbyInputLock()) ShowAlert("网络连接异常，请稍后再试");
}

void ZQ_LbHttpMsgReq::ClearReqMsg() {
  REPLACEABLE();
  m_dicSendReqMsg.clear();
  unanswered_.clear();
  m_iCSendHeartTestCount = m_iCReciveHeartTestCount = m_iSReciveHeartTestCount = m_iHeartTestOutTime = 0;
}
