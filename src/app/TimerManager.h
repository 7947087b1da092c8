#pragma once

#include <memory>
#include <vector>

#include "app/MonoSingleton.h"
#include "engine/core/Value.h"

using TimerCallback = Action;
using TimerArgCallback = Callback<void(const Value&)>;

// One scheduled callback. It ends by itself when the callback's object is gone.
struct TimerEvent {
  static inline int eventUUID = 10000;  // the last id handed out

  int m_id = 0;
  TimerArgCallback m_fun;
  TimerCallback m_fun_NoneArg;
  Value m_param;
  int m_loops = 0;  // runs left; 0 and -1 mean no limit
  bool m_bRealTime = false;
  double m_interval = 0;
  double m_dueTime = 0;
  int m_executeCount = 0;
  bool VALID_ENABLE = false;
  bool PAUSE_ENABLE = false;
};

// Callbacks on the game clock or the real one, run in one pass after every frame, the newest first. Times are seconds.
class TimerManager : public MonoSingleton<TimerManager> {
 public:
  // Each gives the event's id, or 0 when it is refused. Without a delay, the first run comes after the interval.
  int AddEvent(TimerCallback fun, float interval, int loops = 1, bool useRealTime = false);
  int AddEvent(TimerCallback fun, float delay, float interval, int loops, bool useRealTime);
  int AddEvent(TimerArgCallback fun, Value param, float interval, int loops, bool useRealTime);
  // The one with an argument stands first, since a script's function fits both.
  int Schedule(TimerArgCallback fun, Value param, float firstDelay, float interval, int loops, bool useRealTime);
  int Schedule(TimerCallback fun, Value param, float firstDelay, float interval, int loops, bool useRealTime);
  int AddNextFrameEvent(TimerCallback fun);
  int AddEndOfFrameEvent(TimerCallback fun);

  // Each tells whether the event was found.
  bool PauseEvent(int id);
  bool ResumeEvent(int id);
  bool CancelEvent(int id);
  void CancelAllEvent();

  TimerEvent* FindEvent(int id);
  std::vector<int> GetAllEventID() const;

  int m_maxEventPerFrame = 500;

 private:
  void LateUpdate() override;
  int Activate(TimerEvent event, float firstDelay);
  bool SetFlag(int id, bool TimerEvent::*flag, bool value);
  void Recycle(int index);

  std::vector<std::unique_ptr<TimerEvent>> m_activeList;
  std::vector<std::unique_ptr<TimerEvent>> m_poolList;
};
