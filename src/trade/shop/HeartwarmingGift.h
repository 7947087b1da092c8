#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "net/records/lobby/TaskRecords.h"

// The shop's gift of each day, which can be claimed in the lobby and in a room.
namespace heartwarming_gift {

// Whether it can be claimed now, also after a midnight since the login.
bool IsDue();
// What the reply to a claim grants; empty for that to any other claim of welfare.
std::optional<std::vector<WelfareAwardItem>> Read(const Bytes& reply);
// Shows the items on the pop-up, and the shop without the gift. `credit` gives one to the player's model.
void Present(const std::vector<WelfareAwardItem>& items, const std::function<void(int id, int count)>& credit);

}  // namespace heartwarming_gift
