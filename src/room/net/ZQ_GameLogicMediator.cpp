/*
 * Counts the ticks while the table waits for a fast-match seat and shows an exit alert when the
 * wait has lasted too long.
 */
#include "room/net/ZQ_GameLogicMediator.h"

#include "room/net/RoomHandling.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

// At the fifty milliseconds that UpdateFiftyMs is named for, this is about five seconds.
constexpr int kFastMatchPatience = 101;  // ticks

// The pointer lives on the heap and is never deleted, so the end of the program doesn't destroy
// the instance; only ReleaseInstance lets go of it.
std::shared_ptr<ZQ_GameLogicMediator>& ZQ_GameLogicMediator::g_GameLogicMediator =
    *new std::shared_ptr<ZQ_GameLogicMediator>;

std::shared_ptr<ZQ_GameLogicMediator> ZQ_GameLogicMediator::GetInstance() {
  REPLACEABLE();
  if (!g_GameLogicMediator) g_GameLogicMediator = std::make_shared<ZQ_GameLogicMediator>();
  return g_GameLogicMediator;
}

Ref<ZQ_GameLogicMediator> ZQ_GameLogicMediator::Instance() { return g_GameLogicMediator.get(); }

void ZQ_GameLogicMediator::ReleaseInstance() {
  REPLACEABLE();
  g_GameLogicMediator = nullptr;
}

void ZQ_GameLogicMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                        const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
}

void ZQ_GameLogicMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
}

void ZQ_GameLogicMediator::UpdateFiftyMs() {
  REPLACEABLE(this);
  // A reference, so clearing it below ends the wait in the table itself and the alert comes once.
  bool& waiting = tableItem()->m_bIsInFastMatchReadyStatus;
  if (waiting && ++m_iFastMatchReadyTime >= kFastMatchPatience) {
    waiting = false;
    ShowExitAlert("无法连接服务器,请稍后再试");
  }
  // Each wait starts from 0, whether the last one was answered or timed out.
  if (!waiting) m_iFastMatchReadyTime = 0;
}

void ZQ_GameLogicMediator::Dispose() { REPLACEABLE(this); }
