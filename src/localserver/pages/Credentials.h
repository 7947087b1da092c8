#pragma once

#include <string>

namespace localserver {

// What an account keeps of its registration and its logins. The hashes of password and token are the ledger's.
struct Credentials {
  std::string loginKeyHash;  // of what a client saves in place of the password
  std::string realName;
  int logins = 0;
};

}  // namespace localserver
