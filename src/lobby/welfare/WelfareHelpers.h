#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "net/records/lobby/GetAwardStruct.h"

// What the pages of the welfare centre share.
namespace welfare {

// Keeps a red dot's flag, and stores it for the user when it changes. Tells whether it has.
bool KeepRedDot(int& flag, bool isDue, std::string_view keyPrefix);

// Sets the flags for a day that begins: the sign-in waits, and no task has been done.
void BeginRedDots();

GetAwardStruct AwardOf(const std::vector<int>& ids, const std::vector<int>& counts);

}  // namespace welfare
