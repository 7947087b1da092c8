#pragma once

#include <string>

// What the piggy bank's own panel and its page in the welfare centre share.
namespace piggy_bank {

// Whether the pig can be broken now. If not, an alert says why.
bool CanBreakOrSaysWhy();
// "2/3": the parts of a hammer that the player has, of those that are needed.
std::string PartsText();

}  // namespace piggy_bank
