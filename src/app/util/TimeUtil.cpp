/*
 * Derives the server's time from its stamp at login plus the device seconds that have passed
 * since, and converts between Unix seconds and dates.
 */
#include "app/util/TimeUtil.h"

#include "engine/core/Maths.h"

namespace {

constexpr int kMsPerSecond = 1000;
constexpr int kMsPerLogicFrame = 50;
constexpr int64_t kFirstSecondOfCalendar = -62'135'596'800;  // of the years 1 to 9999
constexpr int64_t kLastSecondOfCalendar = 253'402'300'799;

int DeviceSeconds() { return Clock::WallMs() / kMsPerSecond; }

}  // namespace

int TimeUtil::serverRealTimeStamp() {
  // Rests on the device's wall clock, so setting that clock after the login shifts the result.
  return m_iLoginServerTime == 0 ? DeviceSeconds() : m_iLoginServerTime + (DeviceSeconds() - m_iLoginClientTime);
}

void TimeUtil::serverRealTimeStamp(int timeStamp) {
  m_iLoginServerTime = timeStamp;
  m_iLoginClientTime = DeviceSeconds();
}

DateTime TimeUtil::TimeStampToDateTime(int64_t timeStamp) {
  // Checked before the multiplication below, which could overflow for a huge stamp.
  if (timeStamp < kFirstSecondOfCalendar || timeStamp > kLastSecondOfCalendar) throw std::out_of_range("timeStamp");
  return DateTime::Local(timeStamp * kMsPerSecond);
}

int TimeUtil::DateTimeToTimeStamp(const DateTime& dateTime) { return dateTime.LocalToUnixMs() / kMsPerSecond; }

int64_t TimeUtil::differenceTime(const DateTime& beforeTime, const DateTime& afterTime) {
  return afterTime.UtcToUnixMs() - beforeTime.UtcToUnixMs();
}

// The rest is dropped: 0.149 s is 149 ms, which gives 2 steps.
int TimeUtil::ConvertSecondToLogicFrames(float second) { return ToInt(second * kMsPerSecond) / kMsPerLogicFrame; }
