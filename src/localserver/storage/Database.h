#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Value.h"

struct sqlite3;
struct sqlite3_stmt;

namespace localserver {

// An SQLite file that no other process can open meanwhile. What is committed survives the end of the process, however
// it ends. Every failure throws, and names the file.
class Database {
 public:
  using Row = Value::List;  // integers and texts

  explicit Database(const std::filesystem::path& file);

  // Several statements without parameters.
  void RunScript(const char* sql);
  // One statement, with a value for each "?".
  template <class... Values>
  std::vector<Row> Run(const std::string& sql, const Values&... values) {
    return RunWith(sql, {Value(values)...});
  }
  // Keeps all that `work` does, or nothing when it throws. One transaction may stand inside another.
  void Transact(const std::function<void()>& work);
  // Takes back what the innermost transaction has done so far, and lets it go on.
  void UndoTransaction();

 private:
  using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

  std::vector<Row> RunWith(const std::string& sql, std::initializer_list<Value> values);
  sqlite3_stmt* Prepared(const std::string& sql);
  bool IsInTransaction() const;
  void Check(int result) const;

  const std::string file_;
  std::unique_ptr<sqlite3, int (*)(sqlite3*)> connection_;
  std::map<std::string, Statement> statements_;
};

}  // namespace localserver
