#pragma once

#include <limits>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "app/Singleton.h"
#include "engine/core/Callback.h"

struct DZPK_TimerHandle {
  Callback<void(uint32_t)> m_Handle;
  int m_nHandleHashCode = 0;  // stands for the callback
  uint32_t m_unTimerID = 0;
  uint32_t m_unIntervalTime = 1;
  uint32_t m_unCallTimes = 0;  // that are left
  uint32_t m_unLastCallTick = 0;
  uint32_t m_unTimerGridIndex = 0;
  std::string m_strDebugInfo;
};

// The timers of the Hold'em scene: a wheel of slots, in milliseconds of scaled time, which the controller turns. A
// timer is known by its callback and its id, and repeats until it is destroyed.
//   dzpk::Timers().CreateTimer(kBlink, 900, {this, &Panel::OnTimer});
class DZPK_TimerSys : public Singleton<DZPK_TimerSys> {
 public:
  using Handler = Callback<void(uint32_t iTimerID)>;

  static constexpr uint32_t gs_DEFAULT_CHECK_FREQUENCY = 16;
  static constexpr uint32_t gs_DEFAULT_TIME_GRID = 64;  // the length of a slot
  static constexpr uint32_t gs_MAX_TIME_AXIS_LENGTH = 720000;
  static constexpr uint32_t kForEver = std::numeric_limits<uint32_t>::max();

  bool m_bDirty = false;  // it is running

  // Either drops every timer, also from inside a callback.
  void Create();
  void Destroy();

  // Changes nothing while that timer runs. The interval counts from the wheel's last turn.
  void CreateTimer(uint32_t uTimerID, uint32_t uIntervalTime, Handler del, uint32_t uCallTime = kForEver,
                   const std::string& strInfo = "");
  // If the same timer is created again before this one was next due, both schedules hold.
  void DestroyTimer(uint32_t uTimerID, Handler del);
  // Creates it anew, and only the new schedule holds.
  void RestartTimer(uint32_t uTimerID, uint32_t uIntervalTime, Handler del);

  void UpdateTimer();
  static uint32_t __GetTickTime();

 private:
  using Slot = std::vector<std::shared_ptr<DZPK_TimerHandle>>;

  static constexpr int kDropped = -1;  // the key of a timer that leaves the wheel at its next turn

  int KeyOf(const Handler& handler);
  uint32_t SlotAt(uint32_t tick) const;
  bool __CheckByHashCode(int nHashCode, uint32_t uTimerID) const;
  void __UpdateByKey(uint32_t uKey, uint32_t unCurTick);
  void Fire(DZPK_TimerHandle& timer);
  void Reschedule(const std::shared_ptr<DZPK_TimerHandle>& timer, uint32_t now);

  std::map<uint32_t, Slot> m_TimerAxis;
  std::map<int, std::vector<uint32_t>> m_TimerDict;  // the ids that are alive, by key
  uint32_t m_unLastCheckTick = 0;
  uint32_t m_unInitializeTime = 0;
  uint32_t m_unTimerAxisSize = 175;
  std::vector<Handler> handlers_;  // a callback's key is its place here
  int drops_ = 0;                  // by which a turn notices that a callback has emptied the wheel
};

namespace dzpk {

inline DZPK_TimerSys& Timers() { return DZPK_TimerSys::GetInstance(); }

}  // namespace dzpk
