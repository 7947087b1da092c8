/*
 * Splits delimited text into column names and raw string cells, and converts a cell only when it
 * is read. The typed reads by name all go through the raw GetRowValue, so they share its handling
 * of missing rows and columns, while reads by column number bypass it.
 */
#include "data/tables/CSV.h"

#include "data/config/IniTable.h"
#include "data/tables/StringList.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"

namespace {

std::string WithoutTrailing(std::string text, char unwanted) {
  // When nothing else is left, the search gives npos, and adding 1 wraps to 0, so the whole text
  // is erased.
  text.erase(text.find_last_not_of(unwanted) + 1);
  return text;
}

std::string Unquoted(std::string text) {
  text.erase(0, text.find_first_not_of('"'));
  return WithoutTrailing(std::move(text), '"');
}

}  // namespace

std::string CSV::Row::ToString() const {
  std::string text = "[line]";
  for (const std::string& cell : values) text += cell + ",";
  return text;
}

CSV::CSV(std::string fileName, std::string_view text, char delimiter) : mFileName(std::move(fileName)) {
  const std::vector<std::string> lines = str::Split(IniTable::GetBytesWithoutUTF8Bom(text), '\n');
  // Names are trimmed so that lookups match them exactly; cells stay as they are.
  for (const std::string& name : str::Split(lines.front(), delimiter)) mHeadNames.emplace_back(str::Trim(name));
  for (const std::string& line : std::span(lines).subspan(1)) {
    Row row{str::Split(line, delimiter)};
    if (row.values.size() == mHeadNames.size()) mRows.push_back(std::move(row));
  }
}

int CSV::GetNameIndex(const std::string& name) const {
  const auto found = std::ranges::find(mHeadNames, name);
  // Of two columns with the same name, the first is found.
  return found == mHeadNames.end() ? -1 : found - mHeadNames.begin();
}

std::string CSV::GetRowValue(int row, const std::string& name) const {
  if (!HasRow(row)) return "";
  const int column = GetNameIndex(name);
  // The constructor and PushData admit only rows as wide as the header, so a column found there
  // exists in the row. A wider header set afterwards would make this throw.
  if (column >= 0) return mRows[row].values.at(column);
  if (name != "id") Log::Error("{}-GetRowValueFailed:{}", mFileName, name);
  return "";
}

void CSV::GetRowValue(int row, const std::string& name, int& value, int defaultValue) const {
  const std::string cell = GetRowValue(row, name);
  // A missing row or column reads as empty, too, and so gives the default. With a default of 5, ""
  // gives 5 and "x" gives 0.
  value = cell.empty() ? defaultValue : str::TryParse<int>(cell).value_or(0);
}

void CSV::GetRowValue(int row, const std::string& name, float& value) const {
  value = str::TryParse<float>(GetRowValue(row, name)).value_or(0);
}

void CSV::GetRowValue(int row, const std::string& name, uint32_t& value) const {
  value = str::TryParse<uint32_t>(GetRowValue(row, name)).value_or(0);
}

void CSV::GetRowValue(int row, const std::string& name, bool& value) const {
  const std::string cell = str::Lower(GetRowValue(row, name));
  // Looks for the text anywhere in the cell, so quotes or a carriage return around it don't
  // matter.
  value = str::Contains(cell, "true") || str::Contains(cell, "1");
}

void CSV::GetRowValue(int row, const std::string& name, std::string& value) const {
  value = WithoutTrailing(Unquoted(str::Replace(GetRowValue(row, name), "\\n", "\n")), '\r');
}

void CSV::GetRowValue(int row, const std::string& name, StringList& value) const {
  std::string text;
  GetRowValue(row, name, text);
  // Emptied before parsing, so that no entries of the caller's earlier list can remain.
  value = {};
  value.Parse(text);
}

void CSV::GetRowValue(int row, int column, std::string& value) const {
  // A missing row gives an empty text, but a column of -1 from GetNameIndex throws.
  value = HasRow(row) ? Unquoted(mRows[row].values.at(column)) : "";
}

void CSV::GetRowValue(int row, int column, uint32_t& value) const {
  value = HasRow(row) ? str::Parse<uint32_t>(mRows[row].values.at(column)) : 0;
}

void CSV::PushData(std::vector<std::string> cells) {
  // PushHead must come first, since a row of another width is logged and dropped.
  if (cells.size() != mHeadNames.size()) return Log::Error("CSV PushData not equal");
  mRows.push_back({std::move(cells)});
}

void CSV::Save(const std::string& path) const {
  // Cells are written as stored, quotes included. Loading the result again needs a tab as the
  // delimiter.
  std::string text = str::Join(mHeadNames, "\t") + "\n";
  for (const Row& row : mRows) text += str::Join(row.values, "\t") + "\n";
  if (!files::Write(path, text)) throw std::runtime_error("can't write " + path);
}
