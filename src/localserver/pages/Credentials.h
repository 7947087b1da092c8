#pragma once

#include <string>
#include <string_view>

namespace localserver {

class LocalServer;
struct Account;

// What an account keeps of its registration and its logins. The hashes of password and token are the ledger's.
struct Credentials {
  std::string loginKeyHash;  // of what a client saves in place of the password
  std::string realName;
  std::string identityHash;  // the number itself isn't kept
  int adultFrom = 0;         // for an owner under 18: the day on which that ends
  int logins = 0;
};

// Voids the key that a client has saved in place of the old password, and ends the lock after wrong guesses at that.
void SetPassword(LocalServer& server, Account& account, std::string_view password);

// What a client saves in place of the password. The key before it is void from now on.
std::string IssueLoginKey(Account& account);

// Throws a `Refusal` with that complaint for a wrong password. After too many of them it throws for any, and without
// the slow hash, which costs everybody's time.
void CheckPassword(LocalServer& server, const Account& account, std::string_view password,
                   const std::string& complaint);

// An account's owner. The first two throw a `Refusal` for what no identity number can be.
void KeepIdentity(Account& account, const std::string& realName, const std::string& idNumber);
void CheckIdentity(const std::string& realName, const std::string& idNumber);
bool HasIdentity(const Account& account);
bool IsAdult(const Account& account);
// Throws a `Refusal` when it is asked too often in a minute, as `CheckPassword` does.
bool IsIdentity(LocalServer& server, const Account& account, const std::string& realName, const std::string& idNumber);

// What the client is sent in place of a number that the account has: it shows that there is one, and nothing of it.
inline constexpr const char* kHiddenIdNumber = "******************";

}  // namespace localserver
