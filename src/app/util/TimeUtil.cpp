#include "app/util/TimeUtil.h"

#include "data/text/DateText.h"
#include "engine/core/Maths.h"
#include "engine/core/Strings.h"

namespace {

constexpr int kMsPerSecond = 1000;
constexpr int kMsPerLogicFrame = 50;
constexpr int64_t kMinute = 60;
constexpr int64_t kHour = 60 * kMinute;
constexpr int64_t kDay = 24 * kHour;
constexpr int64_t kFirstSecondOfCalendar = -62'135'596'800;  // of the years 1 to 9999
constexpr int64_t kLastSecondOfCalendar = 253'402'300'799;

int DeviceSeconds() { return Clock::WallMs() / kMsPerSecond; }

}  // namespace

int TimeUtil::serverRealTimeStamp() {
  return m_iLoginServerTime == 0 ? DeviceSeconds() : m_iLoginServerTime + (DeviceSeconds() - m_iLoginClientTime);
}

void TimeUtil::serverRealTimeStamp(int timeStamp) {
  m_iLoginServerTime = timeStamp;
  m_iLoginClientTime = DeviceSeconds();
}

DateTime TimeUtil::TimeStampToDateTime(int64_t timeStamp) {
  if (timeStamp < kFirstSecondOfCalendar || timeStamp > kLastSecondOfCalendar) throw std::out_of_range("timeStamp");
  return DateTime::Utc(DateTime::Local(0).UtcToUnixMs() + timeStamp * kMsPerSecond);
}

int TimeUtil::DateTimeToTimeStamp(const DateTime& dateTime) {
  return differenceTime(DateTime::Local(0), dateTime) / kMsPerSecond;
}

int64_t TimeUtil::differenceTime(const DateTime& beforeTime, const DateTime& afterTime) {
  return afterTime.UtcToUnixMs() - beforeTime.UtcToUnixMs();
}

int TimeUtil::ConvertSecondToLogicFrames(float second) { return ToInt(second * kMsPerSecond) / kMsPerLogicFrame; }

DateTime DateUtil::ConvertTimestampToDateTime(const std::string& timestamp) {
  return TimeUtil::TimeStampToDateTime(str::Parse<int64_t>(timestamp));
}

DateTime DateUtil::ToDateTime(const std::string& text) {
  const std::optional<DateTime> date = ParseDate(text);
  if (!date) throw std::invalid_argument("not a date: " + text);
  return *date;
}

std::string DateUtil::GetDateBetweenDate(const DateTime& first, const DateTime& second) {
  const int64_t span = std::abs(TimeUtil::differenceTime(first, second)) / kMsPerSecond;
  return fmt::format("{}-{}-{}-{}", span / kDay, span % kDay / kHour, span % kHour / kMinute, span % kMinute);
}
