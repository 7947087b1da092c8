#pragma once

#include <memory>
#include <string_view>

#include "localserver/Account.h"
#include "localserver/storage/Database.h"

namespace localserver {

// All accounts, in one file. An `Account` that it hands out stays valid as long as the ledger does, unless the request
// that registered it is undone. Its changes are looked for when the ledger is next written, and after that only while
// somebody has a `Hold` on it; so a request costs the same however many accounts there are.
class Ledger {
 public:
  using Hold = std::shared_ptr<const void>;

  // Throws when the file is in use, or is of a newer version.
  explicit Ledger(const std::filesystem::path& file);

  // With the start values of the settings and the basic gun; null when the name is taken, in whatever capitals. An
  // empty password, here and below, is none at all: nothing that is typed is right.
  Account* Register(const std::string& name, std::string_view password);
  // Both are null when there is none.
  Account* Find(int id);
  Account* FindByName(const std::string& name);
  // For whoever goes on changing an account after the request in which it was found: a seat, a running game. Null for
  // an account that isn't the ledger's.
  Hold HoldOn(const Account& account);
  // By rising id, to be read only.
  std::vector<const Account*> All();

  // Like `Account::Get`, for what belongs to no account: a jackpot, a ranking.
  template <class T>
  T& Get() {
    return shared_.now.Get<T>();
  }

  bool IsPassword(const Account& account, std::string_view password);
  void SetPassword(const Account& account, std::string_view password);
  // The token before it is void from now on. Only hashes of tokens and passwords are kept.
  std::string IssueToken(const Account& account);
  bool IsToken(const Account& account, std::string_view token);

  // Writes what has changed in any account, all or nothing. Not for use inside a request.
  void Commit();
  // Runs a request and commits it. When it throws or can't be written, every account is as it was before, in memory
  // and on disk, and the failure is passed on.
  void Atomically(const std::function<void()>& request);
  // Inside a request: takes back all that it has changed so far, so that it can still answer with a refusal.
  void Undo();

 private:
  template <class T>
  struct Entry {
    T now;
    T written;
  };
  struct AccountEntry : Entry<Account> {
    Hold hold = std::make_shared<int>();
    bool IsHeld() const { return hold.use_count() > 1; }
  };

  AccountEntry* Read(int id);
  void ReadBelongings(Account& account);
  void ReadStorage(int owner, Storage& storage);
  bool HasChanges() const;
  void WriteChanges();
  void NoteAsWritten();
  void Restore();
  void Write(const Account& now, const Account& written);
  void WriteStorage(int owner, const Storage& now, const Storage& written);

  Database database_;
  std::map<int, AccountEntry> entries_;
  std::map<int, AccountEntry*> watched_;  // those that may have changed since they were written
  Entry<Storage> shared_;
  std::vector<int> registeredByRequest_;
};

}  // namespace localserver
