#pragma once

#include <optional>
#include <string_view>

#include "engine/core/Clock.h"

// A date as people write it into a configuration: "2026-1-31", "2026/01/31 08:00" or "2026-01-31T08:00:59". Nothing
// for another form, and for a day or a time that doesn't exist.
std::optional<DateTime> ParseDate(std::string_view text);

// Fills a pattern such as "yyyy-MM-dd HH:mm:ss". Its letters are y, M, d, H, h, m, s, f (parts of a second) and t (AM
// or PM); whatever stands in single quotes or after a backslash stays as it is.
std::string FormatDate(const DateTime& time, std::string_view pattern);
