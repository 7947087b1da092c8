#pragma once

#include <cstdint>

// The server's days and weeks. A day begins at the machine's midnight, and a week on Monday.
namespace localserver {

namespace calendar {

inline constexpr int kDaysAWeek = 7;

// Unix seconds.
int64_t Now();
// Days and weeks are counted from 1970, so that yesterday is `Today() - 1`.
int Today();
int ThisWeek();
int DayOf(int64_t unixSeconds);
// The first day of its week.
int MondayOf(int day);
// Saturday or Sunday.
bool IsWeekend();
// Its midnight, in Unix seconds.
int64_t StartOf(int day);

// Sets the clock, which the server shares with the game, to the same time tomorrow.
void SkipADay();

}  // namespace calendar

// A value of a stored struct that starts afresh in each period, and is used like a pointer:
//   struct Reliefs { Daily<int> taken; };
//   if (*reliefs.taken < kReliefsADay) ++*reliefs.taken;
template <class T, int (*CurrentPeriod)()>
struct Periodic {
  int period = 0;  // to which `value` belongs
  T value{};

  T& operator*() {
    if (period != CurrentPeriod()) *this = {CurrentPeriod()};
    return value;
  }
  const T& operator*() const {
    static const T kFresh{};
    return period == CurrentPeriod() ? value : kFresh;
  }
  T* operator->() { return &**this; }
  const T* operator->() const { return &**this; }
};

template <class T>
using Daily = Periodic<T, calendar::Today>;
template <class T>
using Weekly = Periodic<T, calendar::ThisWeek>;

}  // namespace localserver
