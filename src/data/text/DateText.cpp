/*
 * Reads dates from configuration text and writes them by a pattern. ParseDate checks the form with
 * a regular expression and the values by a round trip through Unix time. FormatDate cuts the
 * pattern into runs of equal characters and has DateField fill each run.
 */
#include "data/text/DateText.h"

#include "engine/core/Regex.h"
#include "engine/core/Strings.h"

namespace {

// What a run of `count` equal characters of a pattern stands for.
std::string DateField(const DateTime& time, char letter, size_t count) {
  // The length of the run is the least width, filled with zeros: month 3 is "3" for "M" and "03"
  // for "MM".
  const auto padded = [&](int number) { return fmt::format("{:0{}}", number, count); };
  switch (letter) {
    case 'y':
      // Up to two letters show the year within its century, so 2005 is "05" for "yy"; longer runs
      // show it whole.
      return padded(count <= 2 ? time.year % 100 : time.year);
    case 'M':
      return padded(time.month);
    case 'd':
      return padded(time.day);
    case 'H':
      return padded(time.hour);
    case 'h':
      // Maps 0 to 12, 12 to 12 and 13 to 1, as a 12-hour clock has no 0.
      return padded((time.hour + 11) % 12 + 1);
    case 'm':
      return padded(time.minute);
    case 's':
      return padded(time.second);
    case 'f':
      // The seven digits are cut, not rounded: 7 ms is "0070000", so "fff" gives "007" and "ff"
      // gives "00".
      return fmt::format("{:03}0000", time.millisecond).substr(0, count);
    case 't':
      return std::string(time.hour < 12 ? "AM" : "PM").substr(0, count);
    default:
      return std::string(count, letter);
  }
}

}  // namespace

std::optional<DateTime> ParseDate(std::string_view text) {
  static const Regex kForm(R"(^(\d{4})[-/.](\d\d?)[-/.](\d\d?)(?:(?: +|T)(\d\d?):(\d\d?)(?::(\d\d?))?)?$)");
  const std::optional<Regex::Match> match = kForm.Find(str::Trim(text));
  if (!match) return std::nullopt;
  // A time or seconds that the text leaves out become 0.
  const auto field = [&](int group) { return str::TryParse<int>(match->groups[group]).value_or(0); };
  const DateTime written{field(1), field(2), field(3), field(4), field(5), field(6)};
  // A field beyond its range carries into the next, which the way back shows.
  const DateTime real = DateTime::Utc(written.UtcToUnixMs());
  // The year needn't be compared, as a carry into it changes the month too: 2026-13-1 becomes
  // 2027-1-1. The parameter has to stay a reference, because std::tie keeps references to its
  // fields.
  const auto fields = [](const DateTime& time) {
    return std::tie(time.month, time.day, time.hour, time.minute, time.second);
  };
  // 2026-2-30 comes back as March 2 and is refused, and so is 24:00, which comes back as hour 0 of
  // the next day.
  if (fields(real) != fields(written)) return std::nullopt;
  return real;
}

std::string FormatDate(const DateTime& time, std::string_view pattern) {
  std::string text;
  while (!pattern.empty()) {
    // Counts the backslash and the character after it, or the two quotes around a quoted part.
    size_t taken = 2;
    if (pattern[0] == '\\') {
      text += pattern.substr(1, 1);
    } else if (pattern[0] == '\'') {
      // Without a closing quote, the rest of the pattern counts as quoted.
      const std::string_view quoted = pattern.substr(1, pattern.find('\'', 1) - 1);
      text += quoted;
      taken += quoted.size();
    } else {
      taken = std::min(pattern.find_first_not_of(pattern[0]), pattern.size());
      text += DateField(time, pattern[0], taken);
    }
    // The limit matters for a backslash at the end and for an unclosed quote, where `taken` is one
    // more than what is left.
    pattern.remove_prefix(std::min(taken, pattern.size()));
  }
  return text;
}
