/*
 * Derives day and week numbers from the wall clock in local time.
 */
#include "localserver/Calendar.h"

#include "engine/core/Clock.h"

namespace localserver::calendar {

namespace {

constexpr int kDaysFromMondayToDayZero = 3;  // 1970 began on a Thursday
constexpr int kWorkdays = 5;

}  // namespace

int64_t Now() { return Clock::WallMs() / 1000; }

int Today() { return DayOf(Now()); }

// Day 4, a Monday, starts week 1: (4 + 3) / 7.
int ThisWeek() { return (Today() + kDaysFromMondayToDayZero) / kDaysAWeek; }

// Reads the local time as if it were UTC, so that days change at local midnight.
int DayOf(int64_t unixSeconds) { return DateTime::Local(unixSeconds * 1000).UtcToUnixMs() / 1000 / kSecondsADay; }

// Day 0 gives -3.
int MondayOf(int day) { return day - (day + kDaysFromMondayToDayZero) % kDaysAWeek; }

bool IsWeekend() { return Today() - MondayOf(Today()) >= kWorkdays; }

int64_t StartOf(int day) { return DateTime{.day = 1 + day}.LocalToUnixMs() / 1000; }

void SkipADay() {
  DateTime date = Clock::LocalNow();
  ++date.day;
  Clock::SetWallMs(date.LocalToUnixMs());
}

}  // namespace localserver::calendar
