#pragma once

#include "localserver/Account.h"

// What an account has reached, and what it may have next.
namespace localserver {

struct BetUnlock {
  int bet = 0;  // the account's own at the top of the ladder
  int gems = 0;
  int awardGold = 0;
};

BetUnlock NextUnlock(const Account& account);
int VipLevel(const Account& account);
int ReliefsLeftToday(const Account& account);

}  // namespace localserver
