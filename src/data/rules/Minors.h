#pragma once

namespace rules {

// The play time of who is under 18 is limited. A newcomer of that age has so much more gold, by which the client knows
// him.
inline constexpr int kMoreGoldForMinors = 100;

}  // namespace rules
