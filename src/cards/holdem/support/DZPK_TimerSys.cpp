/*
 * Keeps timers in a wheel of 175 slots of 64 ms, which comes round every 11.2 seconds. Creating a
 * timer enters its id in m_TimerDict, which says what is alive, and its handle in the slot where
 * it falls due. UpdateTimer walks from the slot of the last turn to the current one, fires what is
 * due and moves it to its next slot. Destroying takes away the id alone, and the handle leaves
 * when its slot is next visited. Create must come first, as it sets the tick that slots are
 * counted from.
 */
#include "cards/holdem/support/DZPK_TimerSys.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

// Goes through 64 bits because converting a double that is too large straight to uint32_t is
// undefined. The low 32 bits are kept, and unsigned differences between ticks stay right across
// the wrap.
uint32_t DZPK_TimerSys::__GetTickTime() { return static_cast<int64_t>(Clock::Now() * 1000); }

void DZPK_TimerSys::Create() {
  Destroy();
  m_bDirty = true;
  m_unLastCheckTick = m_unInitializeTime = __GetTickTime();
}

void DZPK_TimerSys::Destroy() {
  m_TimerAxis.clear();
  m_TimerDict.clear();
  handlers_.clear();
  m_bDirty = false;
  // Counted up rather than set, so that a turn in progress sees the change even if the callback
  // calls Create and fills the wheel again.
  ++drops_;
}

// A dead callback equals that of a new object at the same address, which must not inherit its timers.
int DZPK_TimerSys::KeyOf(const Handler& handler) {
  const auto known = std::ranges::find_if(handlers_, [&](const Handler& other) { return other && other == handler; });
  if (known != handlers_.end()) return known - handlers_.begin();
  // Entries are appended and stay in place until Destroy, because the keys in the dictionary and
  // in the handles are indexes into this list.
  handlers_.push_back(handler);
  return handlers_.size() - 1;
}

uint32_t DZPK_TimerSys::SlotAt(uint32_t tick) const {
  // With a start at tick 1000, tick 12264 is 11264 ms later, which is grid step 176 and so slot 1
  // in the second round.
  return (tick - m_unInitializeTime) / gs_DEFAULT_TIME_GRID % m_unTimerAxisSize;
}

bool DZPK_TimerSys::__CheckByHashCode(int nHashCode, uint32_t uTimerID) const {
  const auto ids = m_TimerDict.find(nHashCode);
  return ids != m_TimerDict.end() && std::ranges::count(ids->second, uTimerID) > 0;
}

void DZPK_TimerSys::CreateTimer(uint32_t uTimerID, uint32_t uIntervalTime, Handler del, uint32_t uCallTime,
                                const std::string& strInfo) {
  if (!del) return;
  const int key = KeyOf(del);
  if (__CheckByHashCode(key, uTimerID)) return;
  m_TimerDict[key].push_back(uTimerID);

  // An interval of 0 becomes 1. Such a timer may land in the slot of the last turn, which the next
  // turn visits again.
  const uint32_t interval = std::max(uIntervalTime, 1u);
  const uint32_t slot = SlotAt(m_unLastCheckTick + interval);
  m_TimerAxis[slot].push_back(std::make_shared<DZPK_TimerHandle>(DZPK_TimerHandle{.m_Handle = del,
                                                                                  .m_nHandleHashCode = key,
                                                                                  .m_unTimerID = uTimerID,
                                                                                  .m_unIntervalTime = interval,
                                                                                  .m_unCallTimes = uCallTime,
                                                                                  .m_unLastCallTick = m_unLastCheckTick,
                                                                                  .m_unTimerGridIndex = slot,
                                                                                  .m_strDebugInfo = strInfo}));
}

void DZPK_TimerSys::DestroyTimer(uint32_t uTimerID, Handler del) {
  if (!del) return;
  const auto ids = m_TimerDict.find(KeyOf(del));
  if (ids == m_TimerDict.end()) return;
  std::erase(ids->second, uTimerID);
  if (ids->second.empty()) m_TimerDict.erase(ids);
}

void DZPK_TimerSys::RestartTimer(uint32_t uTimerID, uint32_t uIntervalTime, Handler del) {
  if (!del) return;
  const int key = KeyOf(del);
  for (const auto& [index, slot] : m_TimerAxis) {
    for (const auto& timer : slot) {
      // Without this mark the old handle would find its id alive again after CreateTimer, and
      // would fire beside the new one. No key is negative, so the lookup fails and the handle is
      // erased.
      if (timer->m_nHandleHashCode == key && timer->m_unTimerID == uTimerID) timer->m_nHandleHashCode = kDropped;
    }
  }
  DestroyTimer(uTimerID, del);
  CreateTimer(uTimerID, uIntervalTime, del);
}

void DZPK_TimerSys::UpdateTimer() {
  const uint32_t now = __GetTickTime();
  if (now - m_unLastCheckTick < gs_DEFAULT_CHECK_FREQUENCY) return;
  const int drops = drops_;
  const uint32_t last = SlotAt(now);
  // The last tick moves on before anything fires, because __UpdateByKey measures what is due by it
  // and timers created in a callback count from it.
  uint32_t slot = SlotAt(std::exchange(m_unLastCheckTick, now));
  for (; drops_ == drops; slot = (slot + 1) % m_unTimerAxisSize) {
    __UpdateByKey(slot, now);
    // Tested after the visit, so the current slot is included, and is visited once when both ends
    // are the same slot.
    if (slot == last) break;
  }
}

// From the back, so that what a callback appends isn't met.
void DZPK_TimerSys::__UpdateByKey(uint32_t uKey, uint32_t unCurTick) {
  const auto found = m_TimerAxis.find(uKey);
  if (found == m_TimerAxis.end()) return;
  // References into a std::map survive the insertion of other slots, so callbacks and Reschedule
  // may add some meanwhile.
  Slot& slot = found->second;
  const int drops = drops_;
  for (int i = std::ssize(slot) - 1; i >= 0; --i) {
    // A copy of the pointer keeps the timer alive while its own callback empties the wheel.
    const std::shared_ptr<DZPK_TimerHandle> timer = slot[i];
    if (!__CheckByHashCode(timer->m_nHandleHashCode, timer->m_unTimerID)) {
      slot.erase(slot.begin() + i);
    } else if (m_unLastCheckTick - timer->m_unLastCallTick >= timer->m_unIntervalTime) {
      Fire(*timer);
      // The wheel has been emptied, so slot and found no longer refer to anything and must not be
      // touched.
      if (drops_ != drops) return;
      Reschedule(timer, unCurTick);
    }
  }
  if (slot.empty()) m_TimerAxis.erase(found);
}

void DZPK_TimerSys::Fire(DZPK_TimerHandle& timer) {
  const uint32_t before = __GetTickTime();
  Guarded("a Hold'em timer", [&] { timer.m_Handle(timer.m_unTimerID); });
  if (__GetTickTime() - before > gs_DEFAULT_TIME_GRID) {
    Log::Info("CDZPK_TimerSys::__UpdateByKey - 定时器频率过低: ID = {}", timer.m_unTimerID);
  }
}

void DZPK_TimerSys::Reschedule(const std::shared_ptr<DZPK_TimerHandle>& timer, uint32_t now) {
  timer->m_unLastCallTick = now;
  // A count of 2 fires twice: the first call leaves 1, the second ends it. A count of 0 wraps to
  // the maximum, and so runs on like kForEver.
  if (timer->m_unCallTimes-- == 1) return DestroyTimer(timer->m_unTimerID, timer->m_Handle);
  // Counted from this turn, not from when the call was due: an interval of 100 that fires at 116
  // is next due at 216, and missed calls aren't made up.
  const uint32_t next = SlotAt(now + timer->m_unIntervalTime);
  if (next == timer->m_unTimerGridIndex) return;
  std::erase(m_TimerAxis[std::exchange(timer->m_unTimerGridIndex, next)], timer);
  m_TimerAxis[next].push_back(timer);
}
