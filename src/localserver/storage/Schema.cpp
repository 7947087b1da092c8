/*
 * Brings a ledger file to the present table layout. SQLite's user_version holds how many of the
 * steps a file has been through; UpdateSchema runs the remaining ones in order and stores the new
 * count, all in one transaction. New steps therefore belong at the end of kSteps: moving or
 * removing one would shift the meaning of the numbers in existing files.
 */
#include "localserver/storage/Schema.h"

#include "localserver/Calendar.h"
#include "localserver/storage/Database.h"

namespace localserver {

namespace {

// The first files have these tables, and no version.
void MakeAccounts(Database& database) {
  // Version 0 means either an empty file or one of the first, so tables that exist are left as
  // they are.
  database.RunScript(R"(
    CREATE TABLE IF NOT EXISTS accounts (
      id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, password_hash TEXT NOT NULL,
      token_hash TEXT NOT NULL DEFAULT '', nick_name TEXT, gold INTEGER, gems INTEGER, level INTEGER,
      experience INTEGER, gun_bet INTEGER);
    CREATE TABLE IF NOT EXISTS props (
      account INTEGER, id INTEGER, count INTEGER, expires_at INTEGER, used INTEGER, PRIMARY KEY (account, id));
    CREATE TABLE IF NOT EXISTS weapons (
      account INTEGER, id INTEGER, kind INTEGER, prop_id INTEGER, level INTEGER, expires_at INTEGER, equipped INTEGER,
      feature_on INTEGER);
    CREATE TABLE IF NOT EXISTS numbers (account INTEGER, name TEXT, value INTEGER, PRIMARY KEY (account, name));
    CREATE TABLE IF NOT EXISTS texts (account INTEGER, name TEXT, value TEXT, PRIMARY KEY (account, name));
  )");
}

// Named numbers and texts become the structs of their features. The day of the reliefs was written as 20250604.
void AddStorage(Database& database) {
  // The old tables are dropped last, since the inserts read them. In the subqueries `id` is the
  // account's, as numbers and texts have no such column. Every account gets Credentials, with ''
  // or 0 for what is missing, but Reliefs need both old numbers. The day 20250604 splits into
  // 2025, 6 and 4, and becomes day 20243 since 1970.
  database.RunScript(R"(
    ALTER TABLE accounts ADD energy INTEGER NOT NULL DEFAULT 0;
    ALTER TABLE accounts ADD points INTEGER NOT NULL DEFAULT 0;
    ALTER TABLE accounts ADD recharge_total INTEGER NOT NULL DEFAULT 0;
    ALTER TABLE accounts ADD registered_at INTEGER NOT NULL DEFAULT 0;
    CREATE TABLE storage (account INTEGER, name TEXT, json TEXT, PRIMARY KEY (account, name));

    INSERT INTO storage SELECT id, 'Credentials', json_object(
        'loginKeyHash', ifnull((SELECT value FROM texts WHERE account = id AND name = 'login_key_hash'), ''),
        'realName', ifnull((SELECT value FROM texts WHERE account = id AND name = 'real_name'), ''),
        'logins', ifnull((SELECT value FROM numbers WHERE account = id AND name = 'logins'), 0))
      FROM accounts;
    INSERT INTO storage SELECT account, 'Portrait', json_object('type', value) FROM numbers WHERE name = 'portrait';
    INSERT INTO storage SELECT account, 'Reliefs', json_object('taken', json_object(
        'period', unixepoch(printf('%04d-%02d-%02d', day.value / 10000, day.value / 100 % 100, day.value % 100)) / 86400,
        'value', taken.value))
      FROM numbers day JOIN numbers taken USING (account) WHERE day.name = 'relief_day' AND taken.name = 'reliefs_taken';
    DROP TABLE numbers;
    DROP TABLE texts;
  )");
  // The old files don't tell when an account was made, so its days count from this update.
  database.Run("UPDATE accounts SET registered_at = ?", calendar::Now());
}

// The jackpot's winners stood beside its pools, which change with every shot.
void SeparateJackpotWins(Database& database) {
  database.RunScript(R"(
    INSERT INTO storage SELECT account, 'JackpotWins', json_object('wins', json_extract(json, '$.wins'))
      FROM storage WHERE name = 'JackpotPools')");
}

// Each start reads the weapons of every account.
void IndexWeapons(Database& database) {
  database.RunScript("CREATE INDEX IF NOT EXISTS weapons_of_account ON weapons (account)");
}

// A file's version is the number of these that it has been through.
constexpr void (*kSteps[])(Database&) = {MakeAccounts, AddStorage, SeparateJackpotWins, IndexWeapons};

}  // namespace

void UpdateSchema(Database& database) {
  const size_t version = database.Run("PRAGMA user_version")[0][0].As<size_t>();
  // Refused before the transaction begins, so no step touches the file.
  if (version > std::size(kSteps)) {
    throw std::runtime_error(
        "this data folder was written by a newer version of the game: use that, or another folder");
  }
  database.Transact([&] {
    // A file of version 2 runs kSteps[2] and kSteps[3] and then gets version 4; one of version 4
    // runs none. If a step throws, the tables and the version both stay as they were.
    for (size_t step = version; step < std::size(kSteps); ++step) kSteps[step](database);
    database.RunScript(fmt::format("PRAGMA user_version = {}", std::size(kSteps)).c_str());
  });
}

}  // namespace localserver
