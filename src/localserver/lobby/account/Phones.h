#pragma once

#include "localserver/economy/Grants.h"

namespace localserver {

struct Caller;
class LocalServer;

// The phone that an account is bound to. Each phone has one account.
struct BoundPhone {
  std::string number;
  bool isKnown = false;     // the account was completed, or bound to a phone, at least once
  bool isRewarded = false;  // which is paid for once
  int vipPoints = 0;  // that came with it, in hundredths; the right to give presents takes points that were paid for
};

// Throws a `Refusal` for what is no phone, and for one that another account has.
void CheckIsFree(LocalServer& server, const Account& account, const std::string& phone);
// Checks the phone and the SMS code that was sent to it, and binds the two.
void BindPhone(LocalServer& server, Account& account, const std::string& phone, int codeType,
               const std::string& digits);

// What the first binding pays; empty when it was paid already. The gold comes first and the gems second.
Items RewardBinding(Account& account, const Items& reward);

}  // namespace localserver
