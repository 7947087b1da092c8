/*
 * Converts texts to dates, and measures the span between two dates, by way of `TimeUtil` and
 * `ParseDate`.
 */
#include "app/util/DateUtil.h"

#include "data/text/DateText.h"
#include "engine/core/Strings.h"

DateTime DateUtil::ConvertTimestampToDateTime(const std::string& timestamp) {
  return TimeUtil::TimeStampToDateTime(str::Parse<int64_t>(timestamp));
}

DateTime DateUtil::ToDateTime(const std::string& text) {
  const std::optional<DateTime> date = ParseDate(text);
  if (!date) throw std::invalid_argument("not a date: " + text);
  return *date;
}

std::string DateUtil::GetDateBetweenDate(const DateTime& first, const DateTime& second) {
  constexpr int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
  // From here on in whole seconds. A difference of 93784000 gives 93784, which is 86400 + 7200 +
  // 180 + 4, or "1-2-3-4".
  const int64_t span = std::abs(TimeUtil::differenceTime(first, second)) / 1000;
  return fmt::format("{}-{}-{}-{}", span / kDay, span % kDay / kHour, span % kHour / kMinute, span % kMinute);
}
