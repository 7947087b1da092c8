/*
 * Adds each frame's time to the timers and reports those that expire to the listeners, then to the
 * delegate.
 */
#include "app/util/GCTimer.h"

#include "engine/core/Clock.h"

void GCTimer::SetTimer(int iTimeID, float fTime, int iLoop) {
  for (const auto& timer : m_listTimers) {
    // Restarts in place, so the timer keeps its turn in the order.
    if (timer->m_iTimeID == iTimeID) return timer->Init(iTimeID, fTime, iLoop);
  }
  m_listTimers.push_back(std::make_shared<GCTimerIterm>(iTimeID, fTime, iLoop));
}

void GCTimer::KillTimer(int iTimeID) {
  std::erase_if(m_listTimers, [=](const auto& timer) { return timer->m_iTimeID == iTimeID; });
}

void GCTimer::OnTimer(int iTimerID) {
  m_listTimeListen(iTimerID);
  m_delegateListen(iTimerID);
}

void GCTimer::Update() {
  const auto timers = m_listTimers;  // listeners set and kill timers during the walk
  for (auto timer = timers.rbegin(); timer != timers.rend() && !IsGone(); ++timer) {
    // Skips a timer that a listener has killed earlier in this walk.
    if (std::ranges::count(m_listTimers, *timer) > 0) Advance(*timer);
  }
}

void GCTimer::Advance(const std::shared_ptr<GCTimerIterm>& timer) {
  timer->m_fCurTime += Clock::Delta();
  if (timer->m_fCurTime < timer->m_fTime) return;
  // The excess is dropped: at 0.2 a frame, a 0.3 timer expires every 0.4.
  timer->m_fCurTime = 0;
  ++timer->m_iCurLoop;
  // Removed before the call, so a listener can set the same number again.
  if (timer->m_iLoop > 0 && timer->m_iCurLoop >= timer->m_iLoop) std::erase(m_listTimers, timer);
  OnTimer(timer->m_iTimeID);
}
