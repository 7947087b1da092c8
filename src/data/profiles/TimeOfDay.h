#pragma once

#include <optional>
#include <string>

struct DateTime;

// Times of day, in milliseconds since midnight.
namespace time_of_day {

int Of(const DateTime& time);

// "9:30" or "09:30:15". Any other text gives nothing, and is logged the first time.
std::optional<int> Parse(const std::string& text);

}  // namespace time_of_day
