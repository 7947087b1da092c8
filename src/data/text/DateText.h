#pragma once

#include <optional>
#include <string_view>

#include "engine/core/Clock.h"

// A date as people write it into a configuration: "2026-1-31", "2026/01/31 08:00" or "2026-01-31T08:00:59". Nothing
// for another form, and for a day or a time that doesn't exist.
std::optional<DateTime> ParseDate(std::string_view text);
