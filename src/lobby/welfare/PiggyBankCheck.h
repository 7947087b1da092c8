#pragma once

#include <string>

// What the piggy bank's own panel, its page in the welfare centre and the home screen's button share.
namespace piggy_bank {

// The gold, in the server's unit, from which the player is urged to break it.
inline constexpr int kWorthOpening = 8'000'000;

// Whether the pig can be broken now. If not, an alert says why.
bool CanBreakOrSaysWhy();
// "2/3": the parts of a hammer that the player has, of those that are needed.
std::string PartsText();

}  // namespace piggy_bank
