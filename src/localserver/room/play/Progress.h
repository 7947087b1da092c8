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

// All that the account owns, be it in the safe box or staked in a running hand of cards. Who is poor goes by this.
int64_t OwnedGold(const Account& account);

// Room and lobby share the day's reliefs. Taking one grants its gold and tells how much; 0 when none is left.
int ReliefsLeftToday(const Account& account);
int TakeRelief(Account& account);

}  // namespace localserver
