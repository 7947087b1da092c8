#pragma once

#include "localserver/economy/Grants.h"

namespace localserver {

class Player;

// When a player gains or spends gold or gems by a message that only he gets, the others' counters follow by this. A
// loss counts below 0, and other items are passed over.
void TellNeighbours(const Player& player, const Items& changes);

}  // namespace localserver
