#pragma once

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"

namespace rules {

// The play time of who is under 18 is limited. A newcomer of that age has so much more gold, by which the client knows
// him.
inline constexpr int kMoreGoldForMinors = 100;
inline constexpr int kMinutesADayForMinors = 60;

// An identity number holds its owner's date of birth.
inline DateTime ComingOfAge(const std::string& idNumber) {
  constexpr int kYears = 18;
  const auto part = [&](int from, int length) { return str::Parse<int>(idNumber.substr(from, length)); };
  return {part(6, 4) + kYears, part(10, 2), part(12, 2)};
}

}  // namespace rules
