/*
 * Keeps each account that has been asked for in memory, next to a copy of what the database last
 * received, and writes where the two differ. Read fills an entry from the tables; Find and HoldOn
 * also put it under watch, and only watched accounts and the shared storage are compared when
 * Commit or Atomically writes. After a write NoteAsWritten brings the copies up to date, and after
 * a failed request Restore brings the accounts back to them. Passwords and tokens stay outside of
 * this and go straight to the database.
 */
#include "localserver/Ledger.h"

#include <algorithm>

#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/rules/Guns.h"
#include "data/rules/Newcomers.h"
#include "engine/core/Strings.h"
#include "engine/host/CheckedSetting.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/Secrets.h"
#include "localserver/storage/Schema.h"

namespace localserver {

namespace {

constexpr int kFirstUserId = 10001;
constexpr int kNobody = 0;  // the owner of the shared storage
constexpr Weapon kBasicGun{
    .id = rules::kFirstGun, .propId = rules::kFirstGun, .equipped = true};  // 1 is a gun that a room lends

constexpr int kHighestLevel = 50;

// Without the game's data there is no list of bets to look in, so any number that parses as an int
// passes.
bool IsBet(const std::string& text) {
  const std::optional<int> bet = str::TryParse<int>(text);
  return bet && (!HasGameData() || std::ranges::count(ZQ_GlobalInfoProfiles::m_listAllBets, *bet) > 0);
}

const SwitchSetting kWithTutorial("start_with_tutorial");
const NumberSetting kStartGold("start_gold", 0, INT64_MAX);
// The upper bound is that of an int, because NewAccount narrows the value to one.
const NumberSetting kStartGems("start_gems", 0, INT32_MAX);
const NumberSetting kStartLevel("start_level", 1, kHighestLevel);
const CheckedSetting kStartBet("start_gun_bet", "a bet that the game knows, such as 100", IsBet);

// With the tutorial on, gold, level and bet come from the rules for newcomers and their settings
// are passed over; the gems come from their setting either way.
Account NewAccount(int id, const std::string& name) {
  const bool newcomer = kWithTutorial.IsOn();
  return {.id = id,
          .name = name,
          .nickName = name,
          .registeredAt = calendar::Now(),
          .gold = newcomer ? rules::kNewcomersGold : kStartGold.Get(),
          .gems = static_cast<int>(kStartGems.Get()),
          .level = newcomer ? rules::kNewcomersLevel : static_cast<int>(kStartLevel.Get()),
          .gunBet = newcomer ? rules::kNewcomersBet : str::Parse<int>(kStartBet.Text()),
          .weapons = {kBasicGun}};
}

// Hashing is slow on purpose, so what isn't there isn't hashed.
std::string HashOf(std::string_view password) { return password.empty() ? "" : secrets::HashPassword(password); }

}  // namespace

Ledger::Ledger(const std::filesystem::path& file) : database_(file) {
  UpdateSchema(database_);
  ReadStorage(kNobody, shared_.now);
  // What was just read counts as written, or the first commit would write it all again.
  shared_.written = shared_.now;
}

Account* Ledger::Register(const std::string& name, std::string_view password) {
  if (FindByName(name)) return nullptr;
  const int lastId = database_.Run("SELECT max(id) FROM accounts")[0][0].As<int>();
  // One above the highest id in the table, but not below kFirstUserId: after 10007 comes 10008.
  const Account account = NewAccount(std::max(lastId + 1, kFirstUserId), name);
  database_.Transact([&] {
    // Write only updates a row, so the row has to be there before it.
    database_.Run("INSERT INTO accounts (id, name, password_hash) VALUES (?, ?, ?)", account.id, name,
                  HashOf(password));
    // Against an empty account the basic gun is a change and gets its row, while the props are
    // equally empty and cost nothing.
    Write(account, {});
  });
  // Lets Restore forget the account when the request that registered it is undone.
  registeredByRequest_.push_back(account.id);
  return Find(account.id);
}

Account* Ledger::Find(int id) {
  AccountEntry* entry = Read(id);
  if (!entry) return nullptr;
  // The caller may change the account through the pointer, so it is watched at least until the
  // next write.
  watched_[id] = entry;
  return &entry->now;
}

Ledger::Hold Ledger::HoldOn(const Account& account) {
  const auto entry = entries_.find(account.id);
  if (entry == entries_.end()) return nullptr;
  // An earlier commit may have ended the watch, so it is renewed here. The copy of the pointer
  // that is returned is what makes IsHeld true.
  watched_[account.id] = &entry->second;
  return entry->second.hold;
}

Ledger::AccountEntry* Ledger::Read(int id) {
  // An account has one entry, so all who ask for it share the same object and its unwritten
  // changes.
  if (const auto known = entries_.find(id); known != entries_.end()) return &known->second;
  const auto rows = database_.Run(
      "SELECT name, nick_name, registered_at, gold, gems, energy, points, recharge_total, level, experience, gun_bet "
      "FROM accounts WHERE id = ?",
      id);
  if (rows.empty()) return nullptr;
  const Database::Row& row = rows[0];
  Account account{.id = id,
                  .name = row[0].As<std::string>(),
                  .nickName = row[1].As<std::string>(),
                  .registeredAt = row[2].As<int64_t>(),
                  .gold = row[3].As<int64_t>(),
                  .gems = row[4].As<int>(),
                  .energy = row[5].As<int64_t>(),
                  .points = row[6].As<int>(),
                  .rechargeTotal = row[7].As<int>(),
                  .level = row[8].As<int>(),
                  .experience = row[9].As<int>(),
                  .gunBet = row[10].As<int>()};
  ReadBelongings(account);
  ReadStorage(id, account.storage);
  // Both copies are taken once belongings and storage are in, so an account that is only read
  // shows no change.
  return &(entries_[id] = {{account, account}});
}

Account* Ledger::FindByName(const std::string& name) {
  const auto rows = database_.Run("SELECT id FROM accounts WHERE name = ?", name);
  return rows.empty() ? nullptr : Find(rows[0][0].As<int>());
}

std::vector<const Account*> Ledger::All() {
  std::vector<const Account*> all;
  for (const Database::Row& row : database_.Run("SELECT id FROM accounts ORDER BY id")) {
    // Read, unlike Find, sets no watch, so listing the accounts doesn't make the next commit
    // compare them all.
    all.push_back(&Read(row[0].As<int>())->now);
  }
  return all;
}

bool Ledger::IsPassword(const Account& account, std::string_view password) {
  const auto rows = database_.Run("SELECT password_hash FROM accounts WHERE id = ?", account.id);
  const auto hash = rows.at(0)[0].As<std::string>();
  // An empty hash means that no password was set, and then nothing may match, not even an empty
  // input.
  return !hash.empty() && secrets::IsPassword(password, hash);
}

void Ledger::SetPassword(const Account& account, std::string_view password) {
  database_.Run("UPDATE accounts SET password_hash = ? WHERE id = ?", HashOf(password), account.id);
}

std::string Ledger::IssueToken(const Account& account) {
  const std::string token = secrets::NewToken();
  database_.Run("UPDATE accounts SET token_hash = ? WHERE id = ?", secrets::HashToken(token), account.id);
  return token;
}

bool Ledger::IsToken(const Account& account, std::string_view token) {
  const auto rows = database_.Run("SELECT token_hash FROM accounts WHERE id = ?", account.id);
  return secrets::Equal(secrets::HashToken(token), rows.at(0)[0].As<std::string>());
}

// When the transaction throws, NoteAsWritten isn't reached: the differences remain, and the next
// commit tries them again.
void Ledger::Commit() {
  if (!HasChanges()) return;
  database_.Transact([&] { WriteChanges(); });
  NoteAsWritten();
}

// What was changed before is committed first, so that what is written is also what a failure goes back to.
void Ledger::Atomically(const std::function<void()>& request) {
  Commit();
  // Whatever was registered earlier is committed by now and must not be dropped if this request
  // fails.
  registeredByRequest_.clear();
  try {
    database_.Transact([&] {
      request();
      WriteChanges();
    });
  } catch (const std::exception&) {
    Restore();
    throw;
  }
  NoteAsWritten();
}

void Ledger::Undo() {
  database_.UndoTransaction();
  Restore();
}

bool Ledger::HasChanges() const {
  return shared_.now != shared_.written ||
         std::ranges::any_of(watched_, [](const auto& entry) { return entry.second->now != entry.second->written; });
}

// Leaves the written copies alone, since the transaction may still fail and Restore then needs
// them.
void Ledger::WriteChanges() {
  for (const auto& [id, entry] : watched_) {
    if (entry->now != entry->written) Write(entry->now, entry->written);
  }
  WriteStorage(kNobody, shared_.now, shared_.written);
}

void Ledger::NoteAsWritten() {
  for (auto& [id, entry] : watched_) {
    if (entry->now != entry->written) entry->written = entry->now;
  }
  // A watch may end only after the copy is up to date. The entry itself stays in entries_, so
  // pointers to the account remain good.
  std::erase_if(watched_, [](const auto& entry) { return !entry.second->IsHeld(); });
  if (shared_.now != shared_.written) shared_.written = shared_.now;
}

void Ledger::Restore() {
  // These go first, so that no watch is left pointing to an erased entry.
  for (const int id : std::exchange(registeredByRequest_, {})) {
    watched_.erase(id);
    entries_.erase(id);
  }
  for (auto& [id, entry] : watched_) {
    // Assigned in place, so that references kept by a seat or a game still lead to the account.
    if (entry->now != entry->written) entry->now = entry->written;
  }
  if (shared_.now != shared_.written) shared_.now = shared_.written;
}

void Ledger::ReadBelongings(Account& account) {
  const auto rowsOf = [&](const std::string& table) {
    // The order of the rows is that in which Write inserted them, so the weapons come back in the
    // order of their list.
    return database_.Run("SELECT * FROM " + table + " WHERE account = ? ORDER BY rowid", account.id);
  };
  for (const Database::Row& row : rowsOf("props")) {
    // Column 0 is the account; the others follow the order of the INSERT in Write.
    account.props[row[1].As<int>()] = {row[2].As<int>(), row[3].As<int>(), row[4].As<int>()};
  }
  for (const Database::Row& row : rowsOf("weapons")) {
    account.weapons.push_back({row[1].As<int>(), row[2].As<int>(), row[3].As<int>(), row[4].As<int>(), row[5].As<int>(),
                               row[6].As<int>() != 0, row[7].As<int>() != 0});
  }
}

void Ledger::ReadStorage(int owner, Storage& storage) {
  for (const Database::Row& row : database_.Run("SELECT name, json FROM storage WHERE account = ?", owner)) {
    storage.Load({row[0].As<std::string>(), row[1].As<std::string>()});
  }
}

void Ledger::Write(const Account& now, const Account& written) {
  // The hashes of password and token aren't among these columns, so they stay as they are.
  database_.Run(
      "UPDATE accounts SET name = ?, nick_name = ?, registered_at = ?, gold = ?, gems = ?, energy = ?, points = ?, "
      "recharge_total = ?, level = ?, experience = ?, gun_bet = ? WHERE id = ?",
      now.name, now.nickName, now.registeredAt, now.gold, now.gems, now.energy, now.points, now.rechargeTotal,
      now.level, now.experience, now.gunBet, now.id);

  const auto replace = [&](const std::string& table, auto list, auto insert) {
    if (now.*list == written.*list) return;
    // A list with any difference is written anew as a whole: if one of three props changes, that
    // is one DELETE and three INSERTs. Items that are gone thus need no handling of their own.
    database_.Run("DELETE FROM " + table + " WHERE account = ?", now.id);
    for (const auto& item : now.*list) insert(item);
  };
  replace("props", &Account::props, [&](const auto& entry) {
    const auto& [id, prop] = entry;
    database_.Run("INSERT INTO props VALUES (?, ?, ?, ?, ?)", now.id, id, prop.count, prop.expiresAt, prop.used);
  });
  replace("weapons", &Account::weapons, [&](const Weapon& weapon) {
    database_.Run("INSERT INTO weapons VALUES (?, ?, ?, ?, ?, ?, ?, ?)", now.id, weapon.id, weapon.kind, weapon.propId,
                  weapon.level, weapon.expiresAt, weapon.equipped, weapon.featureOn);
  });
  WriteStorage(now.id, now.storage, written.storage);
}

void Ledger::WriteStorage(int owner, const Storage& now, const Storage& written) {
  for (const Storage::Row& row : now.ChangesSince(written)) {
    database_.Run("REPLACE INTO storage VALUES (?, ?, ?)", owner, row.name, row.json);
  }
}

}  // namespace localserver
