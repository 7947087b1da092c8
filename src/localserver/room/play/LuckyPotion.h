#pragma once

#include "net/records/room/PropRecords.h"

namespace localserver {

class Player;

// The potion's worth comes back as extra gold on the drinker's next kill. Until then it stands in the account, so it
// outlasts the status and the visit.
UsePropReq::Result TakeLuckyPotion(Player& player);
// Tells the table, once the use has been answered.
void StartLuckyPotion(Player& player);

}  // namespace localserver
