/*
 * Runs a game's timed calls and holds back chosen message types at the main socket's dispatcher,
 * which is looked up anew by key each time. Without a dispatcher, locking and unlocking do
 * nothing.
 */
#include "cards/CardGameTools.h"

#include "cards/CardGameParams.h"
#include "engine/reflect/Replaceable.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"

namespace {

CardGameParams& Params() { return *GDUtil::globalParams().As<CardGameParams>(); }

Routine CallAfter(float seconds, Action call) {
  co_await Wait::Seconds(seconds);
  call();
}

}  // namespace

RoutineHandle CardGameTools::WaitForSec(float sec, Action cb) {
  REPLACEABLE(this, sec, cb);
  return StartRoutine(CallAfter(sec, cb));
}

void CardGameTools::LockMainMsg() {
  REPLACEABLE(this);
  if (const auto main = DispatcherUtil::GetDispatcher(Params().m_strKey)) main->LockMsgType(Params().m_lisLockMsgType);
}

void CardGameTools::LockMainMsgTimer(float sec) {
  REPLACEABLE(this, sec);
  StartRoutine(ILockMsg(sec));
}

void CardGameTools::LockMsgTimer(float sec) {
  REPLACEABLE(this, sec);
  StartRoutine(ILockMsg(sec));
}

// Holds share one release: if a hold of 4 seconds and one of 1 second start together, both end
// after 1 second.
Routine CardGameTools::ILockMsg(float sec) {
  LockMainMsg();
  co_await Wait::Seconds(sec);
  UnLockMsg();
}

void CardGameTools::UnLockMsg() {
  REPLACEABLE(this);
  if (const auto main = DispatcherUtil::GetDispatcher(Params().m_strKey)) main->UnlockMsg();
}

void CardGameTools::StartSaveDataCor() {
  REPLACEABLE(this);
  StartRoutine(&CardGameTools::SaveDataCor);
}

Routine CardGameTools::SaveDataCor() {
  if (!CardGameParams::GetPlayerNetStatus()) Reconnect();
  // The request needs a linked socket, so nothing is sent or reported until the flag turns true.
  // There is no time limit.
  co_await Wait::Until(&CardGameParams::GetPlayerNetStatus);
  SendSaveRequest();
  InfullRequestManager::GetInstance().OnInfullArchiveDone();
}
