#include "requests/ZQ_LbHttpMsgReq.h"

#include "app/CenterServerManage.h"
#include "data/global/GlobalHooks.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "requests/RequestWatch.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

RequestWatch watch(ZQ_LbHttpMsgReq::m_dicSendReqMsg, &ZQ_LbHttpMsgReq::GiveUp);

}  // namespace

bool ZQ_LbHttpMsgReq::HttpSendMsg(int iMsgType, const Value& record) {
  REPLACEABLE(iMsgType, record);
  NoteSendTime();
  if (m_dicSendReqMsg.contains(iMsgType)) return false;
  DispatcherUtil::SendMsg(iMsgType, record);
  watch.Begin(iMsgType);
  if (const auto lock = global_hooks::lobbyInputLock())
    lock->SetLockScreen(ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME);
  return true;
}

bool ZQ_LbHttpMsgReq::HttpSendMsgInGame(int iMsgType, const Value& record) {
  REPLACEABLE(iMsgType, record);
  NoteSendTime();
  if (m_dicSendReqMsg.contains(iMsgType)) return false;
  DispatcherUtil::SendMsg(iMsgType, record, CenterServerManage::m_urlWebUrl);
  watch.Begin(iMsgType);
  return true;
}

bool ZQ_LbHttpMsgReq::HttpSendOtherMsg(uint8_t iMsgType, const Value& record, const std::string& extra) {
  REPLACEABLE(iMsgType, record, extra);
  constexpr int kTimeOutSeconds = 120;
  const auto room = GDUtil::GameGlobalParam();
  if (!room || m_dicSendReqMsg.contains(iMsgType)) return false;
  DispatcherUtil::SendOtherMsg(iMsgType, XConvert::ToByte(record), extra, kTimeOutSeconds, 0, room->m_strIOSInfullKey);
  watch.Begin(iMsgType);
  return true;
}

void ZQ_LbHttpMsgReq::SendFromLobbyOrRoom(int iMsgType, const Value& record) {
  ZQ_GlobalData::IsInLobby() ? HttpSendMsg(iMsgType, record) : HttpSendMsgInGame(iMsgType, record);
}

void ZQ_LbHttpMsgReq::NoteSendTime() { m_sendMsgTime = ticks::UtcSeconds(); }

bool ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(int iMsgType) {
  REPLACEABLE(iMsgType);
  return m_dicSendReqMsg.contains(iMsgType);
}

bool ZQ_LbHttpMsgReq::GetReqMsgLongTime() {
  REPLACEABLE();
  return watch.IsAnySlow();
}

void ZQ_LbHttpMsgReq::GetMsgRes(int iMsgType) {
  REPLACEABLE(iMsgType);
  if (watch.IsAnswered(iMsgType)) return Forget(iMsgType);
  if (watch.TakeLate()) OnLateReply(iMsgType);
}

void ZQ_LbHttpMsgReq::Forget(int iMsgType) {
  m_dicSendReqMsg.erase(iMsgType);
  const auto lock = global_hooks::lobbyInputLock();
  if (lock && m_dicSendReqMsg.empty()) lock->UnlockScreen();
}

void ZQ_LbHttpMsgReq::Update() {
  REPLACEABLE();
  watch.Update();
}

// In the lobby the player waits behind a locked screen.
void ZQ_LbHttpMsgReq::GiveUp(int iMsgType) {
  Forget(iMsgType);
  OnUnanswered(iMsgType);
  if (global_hooks::lobbyInputLock()) ShowAlert("网络连接异常，请稍后再试");
}

void ZQ_LbHttpMsgReq::ClearReqMsg() {
  REPLACEABLE();
  watch.Clear();
  m_iCSendHeartTestCount = m_iCReciveHeartTestCount = m_iSReciveHeartTestCount = m_iHeartTestOutTime = 0;
}
