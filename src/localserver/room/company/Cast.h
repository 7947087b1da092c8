#pragma once

#include <list>

#include "localserver/Account.h"
#include "localserver/States.h"

namespace localserver {

class LocalServer;

// Those who keep a lone player company. The ledger doesn't have their accounts: nobody can log in as one of them or
// write to it, and they stand in no ranking.
class Cast : public State {
 public:
  explicit Cast(LocalServer& server);
  // Whoever plays nowhere and has been away the longest; null when all are out.
  Account* CallSomebody();
  // By how many steps it likes to bet higher than its neighbours.
  static int TasteOf(const Account& account);

 private:
  LocalServer& server_;
  std::list<Account> accounts_;  // the last that was called at the end
};

}  // namespace localserver
