#include "localserver/Ledger.h"

#include <algorithm>

#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "localserver/Secrets.h"

namespace localserver {

namespace {

constexpr int kFirstUserId = 10001;
constexpr Weapon kBasicGun{.id = 1, .propId = 1000, .equipped = true};

constexpr const char* kSchema = R"(
  CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, password_hash TEXT NOT NULL,
    token_hash TEXT NOT NULL DEFAULT '', nick_name TEXT, gold INTEGER, gems INTEGER, level INTEGER, experience INTEGER,
    gun_bet INTEGER);
  CREATE TABLE IF NOT EXISTS props (
    account INTEGER, id INTEGER, count INTEGER, expires_at INTEGER, used INTEGER, PRIMARY KEY (account, id));
  CREATE TABLE IF NOT EXISTS weapons (
    account INTEGER, id INTEGER, kind INTEGER, prop_id INTEGER, level INTEGER, expires_at INTEGER, equipped INTEGER,
    feature_on INTEGER);
  CREATE TABLE IF NOT EXISTS numbers (account INTEGER, name TEXT, value INTEGER, PRIMARY KEY (account, name));
  CREATE TABLE IF NOT EXISTS texts (account INTEGER, name TEXT, value TEXT, PRIMARY KEY (account, name));
)";

template <class Number>
Number Setting(const std::string& key) {
  return str::Parse<Number>(Settings::Get(key));
}

Account NewAccount(int id, const std::string& name) {
  return {.id = id,
          .name = name,
          .nickName = name,
          .gold = Setting<int64_t>("start_gold"),
          .gems = Setting<int>("start_gems"),
          .level = Setting<int>("start_level"),
          .gunBet = Setting<int>("start_gun_bet"),
          .weapons = {kBasicGun}};
}

}  // namespace

Ledger::Ledger(const std::filesystem::path& file) : database_(file) { database_.RunScript(kSchema); }

Account* Ledger::Register(const std::string& name, std::string_view password) {
  if (FindByName(name)) return nullptr;
  const int lastId = database_.Run("SELECT max(id) FROM accounts")[0][0].As<int>();
  const Account account = NewAccount(std::max(lastId + 1, kFirstUserId), name);
  database_.Transact([&] {
    database_.Run("INSERT INTO accounts (id, name, password_hash) VALUES (?, ?, ?)", account.id, name,
                  secrets::HashPassword(password));
    Write(account, {});
  });
  return Find(account.id);
}

Account* Ledger::Find(int id) {
  if (const auto known = entries_.find(id); known != entries_.end()) return &known->second.now;
  const auto rows =
      database_.Run("SELECT name, nick_name, gold, gems, level, experience, gun_bet FROM accounts WHERE id = ?", id);
  if (rows.empty()) return nullptr;
  const Database::Row& row = rows[0];
  Account account{.id = id,
                  .name = row[0].As<std::string>(),
                  .nickName = row[1].As<std::string>(),
                  .gold = row[2].As<int64_t>(),
                  .gems = row[3].As<int>(),
                  .level = row[4].As<int>(),
                  .experience = row[5].As<int>(),
                  .gunBet = row[6].As<int>()};
  ReadBelongings(account);
  return &(entries_[id] = {account, account}).now;
}

Account* Ledger::FindByName(const std::string& name) {
  const auto rows = database_.Run("SELECT id FROM accounts WHERE name = ?", name);
  return rows.empty() ? nullptr : Find(rows[0][0].As<int>());
}

bool Ledger::IsPassword(const Account& account, std::string_view password) {
  const auto rows = database_.Run("SELECT password_hash FROM accounts WHERE id = ?", account.id);
  return secrets::IsPassword(password, rows.at(0)[0].As<std::string>());
}

void Ledger::SetPassword(const Account& account, std::string_view password) {
  database_.Run("UPDATE accounts SET password_hash = ? WHERE id = ?", secrets::HashPassword(password), account.id);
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

void Ledger::Commit() {
  std::vector<Entry*> changed;
  for (auto& [id, entry] : entries_) {
    if (entry.now != entry.written) changed.push_back(&entry);
  }
  if (changed.empty()) return;
  database_.Transact([&] {
    for (const Entry* entry : changed) Write(entry->now, entry->written);
  });
  for (Entry* entry : changed) entry->written = entry->now;
}

void Ledger::ReadBelongings(Account& account) {
  const auto rowsOf = [&](const std::string& table) {
    return database_.Run("SELECT * FROM " + table + " WHERE account = ? ORDER BY rowid", account.id);
  };
  for (const Database::Row& row : rowsOf("props")) {
    account.props[row[1].As<int>()] = {row[2].As<int>(), row[3].As<int>(), row[4].As<int>()};
  }
  for (const Database::Row& row : rowsOf("weapons")) {
    account.weapons.push_back({row[1].As<int>(), row[2].As<int>(), row[3].As<int>(), row[4].As<int>(), row[5].As<int>(),
                               row[6].As<int>() != 0, row[7].As<int>() != 0});
  }
  for (const Database::Row& row : rowsOf("numbers")) account.numbers[row[1].As<std::string>()] = row[2].As<int64_t>();
  for (const Database::Row& row : rowsOf("texts")) account.texts[row[1].As<std::string>()] = row[2].As<std::string>();
}

void Ledger::Write(const Account& now, const Account& written) {
  database_.Run(
      "UPDATE accounts SET name = ?, nick_name = ?, gold = ?, gems = ?, level = ?, experience = ?, gun_bet = ? "
      "WHERE id = ?",
      now.name, now.nickName, now.gold, now.gems, now.level, now.experience, now.gunBet, now.id);

  const auto replace = [&](const std::string& table, auto list, auto insert) {
    if (now.*list == written.*list) return;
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
  replace("numbers", &Account::numbers, [&](const auto& entry) {
    database_.Run("INSERT INTO numbers VALUES (?, ?, ?)", now.id, entry.first, entry.second);
  });
  replace("texts", &Account::texts, [&](const auto& entry) {
    database_.Run("INSERT INTO texts VALUES (?, ?, ?)", now.id, entry.first, entry.second);
  });
}

}  // namespace localserver
