#pragma once

#include <map>

#include "localserver/Account.h"
#include "localserver/States.h"

namespace localserver {

class LocalServer;

// Those who keep a lone player company. The ledger doesn't have their accounts: nobody can log in as one of them or
// write to it, and they stand in no ranking.
class Cast : public State {
 public:
  explicit Cast(LocalServer& server) : server_(server) {}
  // One who plays nowhere, and isn't that user; null when all are out.
  Account* CallSomebody(int exceptUserId);
  // By how many steps it likes to bet higher than its neighbours.
  static int TasteOf(const Account& account);

 private:
  Account& AccountOf(int index);

  LocalServer& server_;
  std::map<int, Account> accounts_;  // by the place in the cast, once it has been called
};

}  // namespace localserver
