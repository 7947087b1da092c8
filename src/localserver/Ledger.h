#pragma once

#include <string_view>

#include "localserver/Account.h"
#include "localserver/Database.h"

namespace localserver {

// All accounts, in one file. An `Account` that it hands out stays valid as long as the ledger does.
class Ledger {
 public:
  explicit Ledger(const std::filesystem::path& file);

  // With the start values of the settings and the basic gun; null when the name is taken, in whatever capitals.
  Account* Register(const std::string& name, std::string_view password);
  // Both are null when there is none.
  Account* Find(int id);
  Account* FindByName(const std::string& name);

  bool IsPassword(const Account& account, std::string_view password);
  void SetPassword(const Account& account, std::string_view password);
  // The token before it is void from now on. Only hashes of tokens and passwords are kept.
  std::string IssueToken(const Account& account);
  bool IsToken(const Account& account, std::string_view token);

  // Writes what has changed in any account, all or nothing.
  void Commit();

 private:
  struct Entry {
    Account now;
    Account written;
  };

  void ReadBelongings(Account& account);
  void Write(const Account& now, const Account& written);

  Database database_;
  std::map<int, Entry> entries_;
};

}  // namespace localserver
