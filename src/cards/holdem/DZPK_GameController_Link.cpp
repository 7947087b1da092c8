/*
 * Watches the link, renews it after a loss, and carries a recharge across such a break.
 * `NoteLinkLost` records a loss, and `WatchLink`, run on each `Update`, makes the attempts until
 * `NoteAuthenticated` ends the trouble or time runs out and the visit is ended. A long pause of
 * the program ends the visit as well, unless a payment is under way or its purchase is being
 * completed. The callbacks of the shop depend on `m_bLinkServer`: they ask for the new gold only
 * over an authenticated link.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_ComDef.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/panels/DZPK_PendingPanel.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/host/Application.h"
#include "net/DispatcherUtil.h"
#include "net/cards/CardSockets.h"
#include "platform/InfullRequestManager.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"

using namespace dzpk;

namespace {

using Game = DZPK_GameController;

constexpr double kSecondsBetweenAttempts = 1;
constexpr double kSecondsBetweenRefreshes = 1;
// Counted from the first loss, so at one attempt a second there is room for at most four.
constexpr double kSecondsUntilJam = 4;
constexpr int kJamCountdown = 5;
constexpr int kLongPauseSeconds = 15;
constexpr int kMsBeforeOtherTable = 1200;

int WholeSeconds() { return static_cast<int>(Clock::RealNow()); }

}  // namespace

void DZPK_GameController::Update() {
  if (Mediator().m_dispatcher) {
    if (Timers().m_bDirty) Timers().UpdateTimer();
    // The first flag says that the link is made anew for a payment, the second that it has been
    // authenticated since. Only then can the gold be asked for, once a second.
    if (m_bPPPYHomeReconnect && m_bPPPYHomeAuthSuc && Clock::RealNow() >= nextRefresh_) {
      Log::Info("Update->PPPYHomeAuthSuc");
      nextRefresh_ = Clock::RealNow() + kSecondsBetweenRefreshes;
      Mediator().SendRefreshReq();
    }
  }
  // Stays outside the check above, since it has to notice a missing dispatcher and give up.
  WatchLink();
}

void DZPK_GameController::NoteLinkLost() {
  m_bLinkServer = false;
  m_offlineTime = WholeSeconds();
  m_cConnectStatus = kLost;
  // A failed attempt reports a loss again. Only the first one counts, or the time limit would
  // start anew with each attempt.
  if (!lostSince_) lostSince_ = Clock::RealNow();
}

void DZPK_GameController::NoteAuthenticated() {
  m_bLinkServer = true;
  lostSince_.reset();
  if (m_bPPPYHomeReconnect) m_bPPPYHomeAuthSuc = true;
  // The dialog that ends the visit must stay, even if the link comes back behind it.
  if (m_bConnectDirty && !dismissed_) InitCommonDlgPanel()->CloseDialog();
}

// A new link that lasts ends the trouble too, since its authentication may be held back by a long animation.
void DZPK_GameController::WatchLink() {
  const double now = Clock::RealNow();
  const bool mayTry = now >= nextAttempt_;
  if (m_cConnectStatus == kNothingPending && mayTry && Mediator().IsConnected()) lostSince_.reset();
  if (m_cConnectStatus == kNothingPending || dismissed_) return;
  // Without a recorded first loss the difference is 0, so the limit can't be reached. After a loss
  // at 10.0, this gives up from 14.0 on.
  if (!Mediator().m_dispatcher || now - lostSince_.value_or(now) >= kSecondsUntilJam) return GiveUpOnLink();

  if (Application::reachability == Application::Reachability::None) {
    // The status stays as it is, so the next frame looks again while the time limit goes on
    // running.
    m_bOffLine = true;
    return;
  }
  // Set before the attempt, so that a loss reported while `Reconnect` runs is not overwritten. If
  // it is too early to try, the status stays pending and a later frame comes back here.
  m_cConnectStatus = mayTry ? kNothingPending : kReconnectDue;
  if (!mayTry) return;
  nextAttempt_ = now + kSecondsBetweenAttempts;
  InitPendingPanel()->SetVisible(false);
  card_sockets::Reconnect();
}

void DZPK_GameController::GiveUpOnLink() {
  m_cConnectStatus = kNothingPending;
  // Keeps a late authentication from closing the dialog that is about to open.
  m_bConnectDirty = false;
  Dismiss(TextOf("net_jam"), kJamCountdown);
}

void DZPK_GameController::Reconnect() {
  m_bBeKick = false;
  CheckSocketOk();
}

// Makes the link anew whatever its state, rather than testing it. False means only that there is
// no dispatcher.
bool DZPK_GameController::CheckSocketOk() {
  if (!Mediator().m_dispatcher) return false;
  card_sockets::Reconnect();
  return true;
}

// The server takes a link that is closed and made anew on the result for the wish to sit elsewhere.
void DZPK_GameController::OnBtnChangeTable() {
  OpenDialog()->ShowMsg(TextOf("change_table"), false);
  StartTimer(TIME_ID_ENTER_FORE, kMsBeforeOtherTable);
}

Routine DZPK_GameController::LockMsgTimer(float lockTime) {
  // Held for the whole wait, so that the dispatcher that was locked is also the one unlocked, even
  // if the mediator has another by then.
  const std::shared_ptr<IDispatcher> dispatcher = Mediator().m_dispatcher;
  if (!dispatcher) co_return;
  dispatcher->LockMsg();
  co_await Wait::Seconds(lockTime);
  dispatcher->UnlockMsg();
}

void DZPK_GameController::OnApplicationPause(bool paused) {
  if (paused) {
    // Fractions are cut off: a pause from 100.9 to 115.1 counts as 115 - 100 = 15 and so as long.
    m_CurTime = WholeSeconds();
    m_bGamePause = true;
    InitStickyPanel()->AutoPlay(false);
  } else if (m_bGamePause && WholeSeconds() - m_CurTime >= kLongPauseSeconds) {
    m_bGamePause = false;
    OnResumedLate();
  }
}

void DZPK_GameController::OnResumedLate() {
  if (m_bIsPPPYing) {
    Log::Info("back from a payment: linking anew");
    m_bPPPYHomeReconnect = true;
    // Until the new link is authenticated, `RefreshAfterPayment` sends nothing.
    m_bLinkServer = false;
    return Reconnect();
  }
  if (ZQ_InfullCommonPanel::CheckIsActive()) return;  // the money has come, and what it was for is being bought
  Clock::SetTimeScale(0);
  Log::Info("away for too long: the visit ends");
  // Set before the dialog opens. It stops the attempts in `WatchLink` and keeps
  // `NoteAuthenticated` from closing the dialog.
  dismissed_ = true;
  OpenDialog()->ShowMsg(TextOf("long_time_kick"), Action(this, &Game::QuitGame));
}

void DZPK_GameController::OnBtnBBBYMoney() {
  if (m_arrPlayerInfo[kOwnPos].cStatus > PS_WAIT_BET_ONE) return OpenDialog()->ShowMsg(TextOf("bbby_error"), Action());
  m_bOpenBBBY = true;
  InfullRequestManager& bridge = InfullRequestManager::GetInstance();
  bridge.ShowCrgePanel();
  bridge.SetInfullArchiveFunc({this, &Game::StartArchive});
  bridge.SetRequireAccountInfoFunc({this, &Game::RefreshAfterPayment});
  bridge.SetInfullCloseFuc({this, &Game::OnShopClosed});
}

void DZPK_GameController::StartArchive() {
  // An earlier run may still be waiting for the link, and two of them would both send the request.
  coPPPY.Stop();
  coPPPY = StartRoutine(&Game::InfullArchive);
}

Routine DZPK_GameController::InfullArchive() {
  Log::Info("net status:{}", m_bLinkServer ? "True" : "False");
  if (!m_bLinkServer) Reconnect();
  while (!m_bLinkServer) co_await Wait::NextFrame();
  Log::Info("save data into database");
  // Set only once the link stands. From here on, a long pause leads to a new link instead of the
  // end of the visit.
  m_bIsPPPYing = true;
  InitPendingPanel()->SetVisible(true);
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_PPPY_SYNC_REQ_MSG, KXDZPPPYSyncReqMsgDef{});
  InfullRequestManager::GetInstance().OnInfullArchiveDone();
}

// It is asked each second. Without a link, a new one is being made, which another attempt would tear down.
void DZPK_GameController::RefreshAfterPayment() {
  Log::Info("SetRequireAccountInfoFunc");
  if (!m_bLinkServer) return;
  Log::Info("OnBtnBBBYMoney->refresh userinfo after reconnect");
  m_bRefreshUserInfo = true;
  Mediator().SendRefreshReq();
}

void DZPK_GameController::OnShopClosed() {
  m_bOpenBBBY = false;
  Log::Info("SetInfullCloseFuc");
  // `InfullArchive` has shown this panel and does not hide it.
  InitPendingPanel()->SetVisible(false);
  if (!m_bLinkServer) return Reconnect();
  Log::Info("OnBtnBBBYMoney->refresh userinfo online");
  Mediator().SendRefreshReq();
}

void DZPK_GameController::OnRefreshUserPoll() {
  if (!m_bIsPPPYing || !m_bLinkServer) return;
  Log::Info("OnRefreshUserPoll->refresh user start");
  Mediator().SendRefreshReq();
}
