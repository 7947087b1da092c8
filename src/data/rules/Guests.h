#pragma once

#include "engine/core/Strings.h"

namespace rules {

// A guest's account is named after its number.
inline constexpr std::string_view kGuestPrefix = "qp_";

inline std::string GuestName(int userId) { return fmt::format("{}{}", kGuestPrefix, userId); }

// Nothing for the name of another account.
inline std::optional<int> GuestNumber(std::string_view name) {
  return name.starts_with(kGuestPrefix) ? str::TryParse<int>(name.substr(kGuestPrefix.size())) : std::nullopt;
}

}  // namespace rules
