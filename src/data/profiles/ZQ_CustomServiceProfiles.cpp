#include "data/profiles/ZQ_CustomServiceProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/TimeOfDay.h"
#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostDates = 100;
constexpr int kSunday = 0;
constexpr int kSaturday = 6;

bool IsLunchBreak(int time) { return time > time_of_day::Parse("12:00") && time < time_of_day::Parse("13:30"); }

bool IsVipWorkday(const DateTime& today) {
  const std::string date = fmt::format("{:04}/{:02}/{:02}", today.year, today.month, today.day);
  Log::Info("{}", date);
  if (Holds(ZQ_CustomServiceProfiles::m_listWorkday, date)) return true;
  if (today.weekday == kSaturday || today.weekday == kSunday) return false;
  return !Holds(ZQ_CustomServiceProfiles::m_listHoliday, date);
}

}  // namespace

void Stringutil::parseCustomServiceInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ConfSection{"workday_time"}.Read({{"start_time", data.m_szWorkdayStart}, {"end_time", data.m_szWorkdayEnd}});
  ConfSection{"vip_custom"}.Read({
      {"start_time", data.m_szVipWorkdayStart},
      {"end_time", data.m_szVipWorkdayEnd},
      {"vip_custom_min_crge", data.m_iVipCustomMinCrge},
  });
  Append(data.m_listHoliday, ConfSection{"holiday_list"}.NumberedTexts("holiday_list_{0}", 1, kMostDates));
  Append(data.m_listWorkday, ConfSection{"workday_list"}.NumberedTexts("workday_list_{0}", 1, kMostDates));
}

bool ZQ_CustomServiceProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listWorkday = data.m_listWorkday;
  m_listHoliday = data.m_listHoliday;
  m_szWorkdayStart = data.m_szWorkdayStart;
  m_szWorkdayEnd = data.m_szWorkdayEnd;
  m_szVipWorkdayStart = data.m_szVipWorkdayStart;
  m_szVipWorkdayEnd = data.m_szVipWorkdayEnd;
  m_iVipCustomMinCrge = data.m_iVipCustomMinCrge;
  return true;
}

bool ZQ_CustomServiceProfiles::IsWorkTime() {
  REPLACEABLE();
  const auto start = time_of_day::Parse(m_szWorkdayStart);
  const auto end = time_of_day::Parse(m_szWorkdayEnd);
  const int time = time_of_day::Of(Clock::LocalNow());
  return start && end && (time >= *start || time <= *end);
}

bool ZQ_CustomServiceProfiles::IsVipWorkTime() {
  REPLACEABLE();
  const auto start = time_of_day::Parse(m_szVipWorkdayStart);
  const auto end = time_of_day::Parse(m_szVipWorkdayEnd);
  const DateTime now = Clock::LocalNow();
  const int time = time_of_day::Of(now);
  return start && end && time >= *start && time <= *end && !IsLunchBreak(time) && IsVipWorkday(now);
}
