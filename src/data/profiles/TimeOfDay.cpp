#include "data/profiles/TimeOfDay.h"

#include "data/text/DateText.h"
#include "engine/core/Log.h"

int time_of_day::Of(const DateTime& time) {
  return ((time.hour * 60 + time.minute) * 60 + time.second) * 1000 + time.millisecond;
}

std::optional<int> time_of_day::Parse(const std::string& text) {
  const std::optional<DateTime> time = ParseDate("1970-1-1 " + text);
  if (time && text.find(':') != text.npos) return Of(*time);
  static std::set<std::string> logged;
  if (logged.insert(text).second) Log::Error("the configured time of day \"{}\" can't be read", text);
  return std::nullopt;
}
