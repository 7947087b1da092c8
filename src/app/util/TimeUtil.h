#pragma once

#include <cstdint>

#include "engine/core/Clock.h"

// The server's clock, and Unix seconds against the local calendar.
class TimeUtil {
 public:
  static inline int m_iLoginServerTime = 0;  // 0 before any login
  static inline int m_iLoginClientTime = 0;

  // The device's time until the login has set the server's.
  static int serverRealTimeStamp();
  static void serverRealTimeStamp(int timeStamp);
  static DateTime serverRealTime() { return TimeStampToDateTime(serverRealTimeStamp()); }

  // Of the steady clock, for what measures how long something takes.
  static int64_t SteadySeconds() { return Clock::SteadyMs() / 1000; }

  static DateTime TimeStampToDateTime(int64_t timeStamp);
  static int DateTimeToTimeStamp(const DateTime& dateTime);
  // In milliseconds.
  static int64_t differenceTime(const DateTime& beforeTime, const DateTime& afterTime);
  // Whole steps of 50 ms.
  static int ConvertSecondToLogicFrames(float second);
};
