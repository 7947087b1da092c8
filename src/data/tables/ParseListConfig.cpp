/*
 * Splits text without a header into rows of cells and writes those into a record's public fields
 * by position. The templates in the header read the text, cut it with `OfList` or `OfMapFile` and
 * call `Fill` for each row; the map form then takes its key from the filled record through `Key`.
 * Reordering a record's public fields therefore changes which cells they get.
 */
#include "data/tables/ParseListConfig.h"

#include "data/config/IniTable.h"
#include "data/tables/FieldAs.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"

namespace positional_rows {
namespace {

template <class... Numbers>
void FillNumber(const BoundField& field, const std::string& cell) {
  const auto fill = [&]<class T>(T* number) {
    // `FieldAs` gives null for the types that don't match, so at most one of the calls writes.
    if (number) *number = str::Parse<T>(cell);
  };
  (fill(FieldAs<Numbers>(field)), ...);
}

void FillField(const BoundField& field, const std::string& cell, bool withLists) {
  if (auto* text = FieldAs<std::string>(field)) {
    *text = cell;
  } else if (auto* flag = FieldAs<bool>(field)) {
    // Other text leaves the flag at its former value, without an error.
    if (cell == "0" || cell == "1") *flag = cell == "1";
  } else if (auto* list = FieldAs<std::vector<std::string>>(field)) {
    if (withLists) *list = str::SplitSkippingEmpty(cell, '|');
  } else {
    FillNumber<int, float, double, uint8_t>(field, cell);
  }
}

}  // namespace

std::string ReadFile(const std::string& path) {
  const std::optional<std::string> text = files::Read(path);
  if (!text) throw std::runtime_error("can't read " + path);
  return IniTable::GetBytesWithoutUTF8Bom(*text);
}

std::vector<Cells> OfList(std::string_view text) {
  std::vector<Cells> rows;
  for (const std::string_view line : ContentLines(text)) {
    if (!line.starts_with('\t')) rows.push_back(str::Split(line, '\t'));
  }
  return rows;
}

std::vector<Cells> OfMapFile(const std::string& pathInDataFolder) {
  const std::string text = str::Replace(ReadFile(files::DataFolder().string() + pathInDataFolder), "\n\r", "\n");
  std::vector<Cells> rows;
  for (const std::string& line : str::SplitSkippingEmpty(text, '\n')) {
    if (!line.starts_with('#')) rows.push_back(str::Split(line, '\t'));
  }
  return rows;
}

void Fill(Instance record, const Cells& cells, bool withLists) {
  const std::vector<BoundField> fields = PublicFields(record);
  // Keeps `cells[i]` below in range; surplus cells are ignored.
  if (cells.size() < fields.size()) throw std::out_of_range("too few cells in the row of " + cells.front());
  for (size_t i = 0; i < fields.size(); ++i) FillField(fields[i], cells[i], withLists);
}

const void* Key(Instance record, const std::type_info& pointerId) {
  const BoundField first = PublicFields(record).at(0);
  // The caller casts the untyped address to its key type, so a mismatch has to throw here.
  if (!first.info->type->pointerId || *first.info->type->pointerId != pointerId) throw std::bad_cast();
  return first.address;
}

}  // namespace positional_rows
