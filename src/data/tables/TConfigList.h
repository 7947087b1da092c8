/*
 * Loads a tab-separated table into shared row objects and finds them by key. `Load` fetches the
 * text, each row parses itself, and `LoadContentEnd` runs once the rows are complete. `LinkInfo`
 * is a separate pass over the loaded rows.
 */
#pragma once

#include <optional>
#include <string>

#include "data/Records.h"
#include "data/tables/CSV.h"
#include "data/tables/ConfigRow.h"

class IConfigList {
 public:
  virtual ~IConfigList() = default;

  virtual void Load(const std::string& name) = 0;
  virtual void LinkInfo() = 0;

 protected:
  static std::optional<std::string> FetchTableText(const std::string& name);
};

// The rows of the tab-separated asset "<name>_txt". A table builds its lookups in `LoadContentEnd`.
template <class T>
class TConfigList : public IConfigList {
 public:
  void Load(const std::string& name) override {
    // A table that got no rows is tried again at the next call. `ParseCSV` itself has no such
    // check.
    if (mValues.empty()) ParseCSV(name);
  }

  void ParseCSV(const std::string& name) {
    if (const auto text = FetchTableText(name)) LoadContent(name, *text);
  }

  void LoadContent(const std::string& name, std::string_view text) {
    mValues.clear();
    const CSV table(name, text, '\t');
    for (int row = 0; row < table.GetRowNum(); ++row) mValues.emplace_back(std::make_shared<T>())->Parse(table, row);
    LoadContentEnd();
  }

  void LinkInfo() override {
    for (const auto& row : mValues) row->LinkInfo();
  }

  const Records<T>& values() const { return mValues; }
  std::shared_ptr<T> Find(int id) const { return Find(mValues, id); }
  // Scans in row order, so the first of several rows with the same key wins.
  static std::shared_ptr<T> Find(const Records<T>& list, int id) {
    for (const auto& row : list) {
      if (row->GetKeyID() == id) return row;
    }
    return nullptr;
  }

 protected:
  virtual void LoadContentEnd() {}

  Records<T> mValues;
};
