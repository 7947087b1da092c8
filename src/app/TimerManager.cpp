/*
 * Runs scheduled callbacks in one backward pass after each frame. The ways to add an event all end
 * in Activate, which checks it, gives it an id and a first due time, and moves it into a node from
 * the pool. Pausing and cancelling only set flags; the pass acts on them and returns ended events
 * to the pool.
 */
#include "app/TimerManager.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace {

// Larger than kTimeSlack, so the event is not yet due in a pass at the same clock reading, as one
// with no delay would be.
constexpr float kNextFrameDelay = 0.001f;
constexpr int kMostCatchUps = 20;
constexpr double kTimeSlack = 1e-6;  // a float's rounding must not cost a frame

double NowOf(const TimerEvent& event) { return event.m_bRealTime ? Clock::RealNow() : Clock::Now(); }

bool HasCallback(const TimerEvent& event) { return event.m_fun || event.m_fun_NoneArg; }

// Tells whether the event goes on.
bool RunOnce(TimerEvent& event) {
  if (!HasCallback(event)) return false;
  if (!Guarded("TimerManager", [&] { event.m_fun ? event.m_fun(event.m_param) : event.m_fun_NoneArg(); })) {
    Log::Error("TimerManager执行异常，已移除该事件，请检查！");
    return false;
  }
  // Unlimited events stop at the first test and are not counted down. With 3 loops the count goes
  // 2, 1, 0, and the third run ends the event.
  return event.m_loops <= 0 || --event.m_loops > 0;
}

void Advance(TimerEvent& event) {
  if (event.PAUSE_ENABLE) {
    // The due time moves on with the frame, so that a pause does not use up the wait that was
    // left.
    event.m_dueTime += Clock::Delta();
    return;
  }
  event.m_executeCount = 0;
  // The flags are read again before each run because the callback may cancel or pause its own
  // event.
  while (event.VALID_ENABLE && !event.PAUSE_ENABLE && NowOf(event) + kTimeSlack >= event.m_dueTime) {
    if (!RunOnce(event)) event.VALID_ENABLE = false;
    // Without an interval the due time would stay in the past and the loop would not end, so such
    // an event runs once a pass.
    if (event.m_interval <= 0) return;
    event.m_dueTime += event.m_interval;
    // Counted after the run, so the 21st run leaves the loop. Runs still owed stay in the due
    // time: 30 of them are done as 21 and then 9.
    if (++event.m_executeCount > kMostCatchUps) return;
  }
}

}  // namespace

int TimerManager::AddEvent(TimerCallback fun, float interval, int loops, bool useRealTime) {
  return Schedule(std::move(fun), {}, interval, interval, loops, useRealTime);
}

int TimerManager::AddEvent(TimerCallback fun, float delay, float interval, int loops, bool useRealTime) {
  return Schedule(std::move(fun), {}, delay, interval, loops, useRealTime);
}

int TimerManager::AddEvent(TimerArgCallback fun, Value param, float interval, int loops, bool useRealTime) {
  return Schedule(std::move(fun), std::move(param), interval, interval, loops, useRealTime);
}

int TimerManager::Schedule(TimerCallback fun, Value, float firstDelay, float interval, int loops, bool useRealTime) {
  return Activate(
      {.m_fun_NoneArg = std::move(fun), .m_loops = loops, .m_bRealTime = useRealTime, .m_interval = interval},
      firstDelay);
}

int TimerManager::Schedule(TimerArgCallback fun, Value param, float firstDelay, float interval, int loops,
                           bool useRealTime) {
  return Activate({.m_fun = std::move(fun),
                   .m_param = std::move(param),
                   .m_loops = loops,
                   .m_bRealTime = useRealTime,
                   .m_interval = interval},
                  firstDelay);
}

int TimerManager::AddNextFrameEvent(TimerCallback fun) {
  return Schedule(std::move(fun), {}, kNextFrameDelay, 0, 1, false);
}

int TimerManager::AddEndOfFrameEvent(TimerCallback fun) { return Schedule(std::move(fun), {}, 0, 0, 1, false); }

int TimerManager::Activate(TimerEvent event, float firstDelay) {
  if (!HasCallback(event)) {
    Log::Warning("TimerEvent Init Error: func == null");
    return 0;
  }
  if (event.m_loops < -1) {
    Log::Warning("TimerEvent init Error: loops = {}", event.m_loops);
    return 0;
  }
  // Refused events use up no id.
  event.m_id = ++TimerEvent::eventUUID;
  event.m_dueTime = NowOf(event) + firstDelay;
  event.VALID_ENABLE = true;
  if (m_poolList.empty()) m_poolList.push_back(std::make_unique<TimerEvent>());
  *m_activeList.emplace_back(std::move(m_poolList.back())) = std::move(event);
  m_poolList.pop_back();
  return TimerEvent::eventUUID;
}

bool TimerManager::PauseEvent(int id) { return SetFlag(id, &TimerEvent::PAUSE_ENABLE, true); }
bool TimerManager::ResumeEvent(int id) { return SetFlag(id, &TimerEvent::PAUSE_ENABLE, false); }
bool TimerManager::CancelEvent(int id) { return SetFlag(id, &TimerEvent::VALID_ENABLE, false); }

bool TimerManager::SetFlag(int id, bool TimerEvent::*flag, bool value) {
  TimerEvent* event = FindEvent(id);
  if (event) event->*flag = value;
  return event;
}

void TimerManager::CancelAllEvent() {
  // Erasing here would shift the list under a pass that is running a callback.
  for (const auto& event : m_activeList) event->VALID_ENABLE = false;
}

TimerEvent* TimerManager::FindEvent(int id) {
  for (const auto& event : m_activeList) {
    if (event->m_id == id) return event.get();
  }
  return nullptr;
}

std::vector<int> TimerManager::GetAllEventID() const {
  std::vector<int> ids;
  for (const auto& event : m_activeList) ids.push_back(event->m_id);
  return ids;
}

void TimerManager::LateUpdate() {
  int handled = 0;
  // Going backwards, Recycle shifts only entries already visited, and events added by a callback
  // land behind the index and wait for the next pass. Ended events do not count towards the cap.
  for (int index = m_activeList.size() - 1; index >= 0 && handled < m_maxEventPerFrame; --index) {
    if (m_activeList[index]->VALID_ENABLE) {
      Advance(*m_activeList[index]);
      ++handled;
    } else {
      Recycle(index);
    }
  }
}

void TimerManager::Recycle(int index) {
  TimerEvent& event = *m_poolList.emplace_back(std::move(m_activeList[index]));
  m_activeList.erase(m_activeList.begin() + index);
  event = {};  // lets go of what the callback holds
}
