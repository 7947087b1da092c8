#pragma once

#include "localserver/lobby/welfare/Deeds.h"

namespace localserver {

// The parts of the welfare centre that keep count. `CountDeed` tells them both.
void CountForTasks(Account& account, Deed deed, int detail, int64_t times);
void CountForNewcomer(Account& account, Deed deed, int64_t times);

}  // namespace localserver
