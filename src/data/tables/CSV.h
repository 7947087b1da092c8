#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

struct StringList;

// A line of column names and a line for each row, without quoting. Lines of another width are dropped.
class CSV {
 public:
  struct Row {
    std::vector<std::string> values;

    std::string ToString() const;
  };

  std::string mFileName;
  std::vector<std::string> mHeadNames;
  std::vector<Row> mRows;

  CSV() = default;
  CSV(std::string fileName, std::string_view text, char delimiter);

  int GetRowNum() const { return mRows.size(); }
  int GetNameIndex(const std::string& name) const;  // -1 when there is none

  // The raw cell. A missing row or column reads as empty; a missing column other than "id" is logged.
  std::string GetRowValue(int row, const std::string& name) const;
  // An empty cell gives the default, one that is no number 0.
  void GetRowValue(int row, const std::string& name, int& value, int defaultValue = 0) const;
  void GetRowValue(int row, const std::string& name, float& value) const;
  void GetRowValue(int row, const std::string& name, uint32_t& value) const;
  void GetRowValue(int row, const std::string& name, bool& value) const;
  // Without the quotes around it, and with line breaks for "\n".
  void GetRowValue(int row, const std::string& name, std::string& value) const;
  void GetRowValue(int row, const std::string& name, StringList& value) const;

  // These throw on a missing column, and on a cell that is no number.
  void GetRowValue(int row, int column, std::string& value) const;
  void GetRowValue(int row, int column, uint32_t& value) const;

  void PushHead(std::vector<std::string> names) { mHeadNames = std::move(names); }
  void PushData(std::vector<std::string> cells);
  void Save(const std::string& path) const;  // always with tabs; throws when it can't

 private:
  bool HasRow(int row) const { return row >= 0 && row < GetRowNum(); }
};
