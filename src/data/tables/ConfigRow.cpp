/*
 * Fills a row object from one table row by reflection. A public field's name picks its column and
 * its type picks the `Read` overload: number vectors and key-value lists are first fetched as text
 * and then split, while the rest goes straight to the CSV. A field whose type isn't listed in
 * `SetField` is logged and left as it was.
 */
#include "data/tables/ConfigRow.h"

#include "data/tables/CSV.h"
#include "data/tables/FieldAs.h"
#include "data/tables/StringList.h"
#include "engine/core/Strings.h"

namespace {

struct Cell {
  const CSV& table;
  int row;
  std::string fieldName;

  template <class T>
  void Read(T& value) const {
    // Both `point` and `_point` read the column "point"; at most one underscore is dropped.
    table.GetRowValue(row, fieldName.substr(fieldName.starts_with('_') ? 1 : 0), value);
  }

  void Read(KeyValueList& pairs) const {
    pairs = {};
    pairs.Parse(Text());
  }

  template <class Number>
  void Read(std::vector<Number>& numbers) const {
    numbers.clear();
    for (const std::string& item : CellItems(Text(), "|;")) {
      // A bad item is logged and left out, so later ones move up: "1|x|3" gives 1 and 3.
      if (const auto number = str::TryParse<Number>(item)) {
        numbers.push_back(*number);
      } else {
        Log::Error("数值类型错误:{}", fieldName);
      }
    }
  }

  std::string Text() const {
    std::string text;
    Read(text);
    return text;
  }

  // False when the field is of none of the types.
  template <class... Types>
  bool ReadAsOneOf(const BoundField& field) const {
    return ((FieldAs<Types>(field) && (Read(*FieldAs<Types>(field)), true)) || ...);
  }
};

}  // namespace

void ConfigRow::Parse(const CSV& table, int row) { table.GetRowValue(row, "id", id); }

void ConfigRowAutoParse::ParseVariables(const CSV& table, int row) {
  for (const BoundField& field : PublicFields(Instance::Of(*this))) SetField(table, row, field);
}

void ConfigRowAutoParse::SetField(const CSV& table, int row, const BoundField& field) {
  const Cell cell{table, row, field.info->name};
  const bool known =
      cell.ReadAsOneOf<int, std::string, float, bool, StringList, KeyValueList, std::vector<int>, std::vector<float>>(
          field);
  if (!known) Log::Error("无法解析的类型:{}", cell.fieldName);
}
