#pragma once

#include "localserver/Account.h"

namespace localserver {

// How often the player has drawn from the award-fish lottery.
int LotteryDrawsOf(const Account& account);

}  // namespace localserver
