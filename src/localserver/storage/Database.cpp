/*
 * Opens one SQLite file for this process alone and runs SQL on it, turning failures into
 * exceptions that name the file. Run binds its values to a prepared statement, which is kept for
 * the next call with the same text, and reads the rows into Values. Transact builds on savepoints,
 * so transactions can be nested.
 */
#include "localserver/storage/Database.h"

#include <fmt/core.h>
#include <sqlite3.h>
#include <unistd.h>

#include <cstring>
#include <stdexcept>

#include "engine/core/Files.h"

namespace localserver {

namespace {

int Bind(sqlite3_stmt* statement, int place, const Value& value) {
  if (value.GetKind() == Value::Kind::Bool) return sqlite3_bind_int(statement, place, value.As<bool>());
  if (value.GetKind() == Value::Kind::Integer) return sqlite3_bind_int64(statement, place, value.As<int64_t>());
  const auto text = value.As<std::string>();
  // SQLite must copy the text, since `text` is gone before the statement is stepped.
  return sqlite3_bind_text(statement, place, text.data(), text.size(), SQLITE_TRANSIENT);
}

Database::Row ReadRow(sqlite3_stmt* statement) {
  Database::Row row;
  for (int column = 0; column < sqlite3_column_count(statement); ++column) {
    if (sqlite3_column_type(statement, column) == SQLITE_TEXT) {
      const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
      row.emplace_back(std::string(text, sqlite3_column_bytes(statement, column)));
    } else {
      // Whatever isn't text is read as an integer, so an SQL NULL arrives as 0.
      row.emplace_back(sqlite3_column_int64(statement, column));
    }
  }
  return row;
}

// It holds the players' names, and SQLite gives the files beside it the same rights. An empty file is a new database.
void KeepForOwner(const std::filesystem::path& file) {
  using std::filesystem::perms;
  if (!std::filesystem::exists(file)) (void)files::Write(file, "");
  std::error_code isSomebodyElses;
  // With an error code the call doesn't throw, so a file of another user is no reason to stop
  // here.
  std::filesystem::permissions(file, perms::owner_read | perms::owner_write, isSomebodyElses);
}

}  // namespace

Database::Database(const std::filesystem::path& file) : file_(file), connection_(nullptr, sqlite3_close) {
  KeepForOwner(file);
  if (access(file.parent_path().c_str(), W_OK) != 0) {
    throw std::runtime_error(
        fmt::format("the data folder {} can't be written to: {}", file.parent_path().string(), std::strerror(errno)));
  }
  sqlite3* opened = nullptr;
  const int result = sqlite3_open(file.c_str(), &opened);
  // SQLite can hand out a connection even when opening fails. Owning it before the check gets it
  // closed, and lets Check read its message.
  connection_.reset(opened);
  Check(result);
  // The exclusive mode comes before WAL, so that SQLite needs no shared memory file. A second
  // process gets SQLITE_BUSY.
  RunScript("PRAGMA locking_mode = EXCLUSIVE; PRAGMA synchronous = NORMAL; PRAGMA journal_mode = WAL;");
  // A damaged page would otherwise be met in the middle of the game.
  if (Run("PRAGMA quick_check(1)")[0][0].As<std::string>() != "ok") Check(SQLITE_CORRUPT);
}

void Database::RunScript(const char* sql) { Check(sqlite3_exec(connection_.get(), sql, nullptr, nullptr, nullptr)); }

void Database::Transact(const std::function<void()>& work) {
  // Must be asked before SAVEPOINT, which itself opens a transaction when there is none.
  const bool isOutermost = !IsInTransaction();
  Run("SAVEPOINT work");
  try {
    work();
    Run("RELEASE work");
  } catch (const std::exception&) {
    // ROLLBACK TO undoes the work but leaves the savepoint standing, hence the RELEASE. If SQLite
    // has already rolled back, another attempt would throw and hide the first error.
    if (IsInTransaction()) RunScript(isOutermost ? "ROLLBACK" : "ROLLBACK TO work; RELEASE work");
    throw;
  }
}

void Database::UndoTransaction() { Run("ROLLBACK TO work"); }

// After some failures SQLite has ended the transaction by itself.
bool Database::IsInTransaction() const { return !sqlite3_get_autocommit(connection_.get()); }

std::vector<Database::Row> Database::RunWith(const std::string& sql, std::initializer_list<Value> values) {
  // Borrowed from statements_: leaving the function resets it, also by an exception, but doesn't
  // finalize it. A reset keeps old bindings, so pass a value for each "?".
  const Statement statement(Prepared(sql), sqlite3_reset);
  int place = 0;
  for (const Value& value : values) Check(Bind(statement.get(), ++place, value));
  std::vector<Row> rows;
  int result;
  while ((result = sqlite3_step(statement.get())) == SQLITE_ROW) rows.push_back(ReadRow(statement.get()));
  Check(result);
  return rows;
}

sqlite3_stmt* Database::Prepared(const std::string& sql) {
  if (const auto known = statements_.find(sql); known != statements_.end()) return known->second.get();
  sqlite3_stmt* statement = nullptr;
  Check(sqlite3_prepare_v2(connection_.get(), sql.c_str(), -1, &statement, nullptr));
  // statements_ is declared after connection_, so the statements are finalized before the
  // connection closes.
  statements_.emplace(sql, Statement(statement, sqlite3_finalize));
  return statement;
}

void Database::Check(int result) const {
  if (result == SQLITE_OK || result == SQLITE_DONE) return;
  if (result == SQLITE_BUSY) throw std::runtime_error(fmt::format("another local server is using {}", file_));
  if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB) {
    throw std::runtime_error(
        fmt::format("{} is damaged. Put a copy in its place, or move it away to begin with new accounts.", file_));
  }
  throw std::runtime_error(fmt::format("the local server's database {}: {}", file_, sqlite3_errmsg(connection_.get())));
}

}  // namespace localserver
