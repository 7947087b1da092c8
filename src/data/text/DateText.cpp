#include "data/text/DateText.h"

#include "engine/core/Regex.h"
#include "engine/core/Strings.h"

std::optional<DateTime> ParseDate(std::string_view text) {
  static const Regex kForm(R"(^(\d{4})[-/.](\d\d?)[-/.](\d\d?)(?:(?: +|T)(\d\d?):(\d\d?)(?::(\d\d?))?)?$)");
  const std::optional<Regex::Match> match = kForm.Find(str::Trim(text));
  if (!match) return std::nullopt;
  const auto field = [&](int group) { return str::TryParse<int>(match->groups[group]).value_or(0); };
  const DateTime written{field(1), field(2), field(3), field(4), field(5), field(6)};
  // A field beyond its range carries into the next, which the way back shows.
  const DateTime real = DateTime::Utc(written.UtcToUnixMs());
  const auto fields = [](const DateTime& time) {
    return std::tie(time.month, time.day, time.hour, time.minute, time.second);
  };
  if (fields(real) != fields(written)) return std::nullopt;
  return real;
}
