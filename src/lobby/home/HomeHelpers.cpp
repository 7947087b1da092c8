/*
 * Gives a jackpot counter its starting value, its step per tick and its text.
 */
#include "lobby/home/HomeHelpers.h"

#include "app/util/GlobalMethod.h"
#include "engine/core/Random.h"

namespace lobby_home {

int64_t DrawJackpotStart(int64_t least, int64_t most) {
  constexpr float kLargestWhole = 9e18f;
  const float drawn = Random::Range(static_cast<float>((most + least) / 2), static_cast<float>(most));
  return static_cast<int64_t>(std::clamp(drawn, -kLargestWhole, kLargestWhole));
}

// The least step of 1 keeps a narrow range climbing: 0 to 78,910 gives 10, but 0 to 5,000 would
// give 0.
int64_t JackpotStep(int64_t least, int64_t most) {
  constexpr int64_t kStepsOfTheRange = 7891;
  return std::max<int64_t>((most - least) / kStepsOfTheRange, 1);
}

std::string JackpotText(int64_t shownGold) { return GlobalMethod::GetGoldNumString(shownGold, "，"); }

}  // namespace lobby_home
