#pragma once

#include "localserver/room/bosses/FishRules.h"

// The messages by which the kill of a special fish is told.
namespace localserver {

// Those of the fish's family.
Notices NoticesOf(const FishRules::Row& rules, const Win& win);

// For the `notices` of the family `Game`. Each says what it reads of the prize besides the total.
Notices MechWarriorNotices(const Win& win);  // values1 and values2: the items; values3: power coins, roller's bonus
Notices FlySnakeNotices(const Win& win);     // values1: base coin, percentage
Notices KingKongNotices(const Win& win);
Notices KunOperaNotices(const Win& win);  // values1 and values2: the multiples of the rounds, 14 at the most
Notices RobotNotices(const Win& win);     // the fire lord's too

}  // namespace localserver
