/*
 * Cuts table cells into lists, maps and typed values. List and map cells are split through
 * `SplitAtAny`; `CellItems` also drops empty items, whereas the parts of a pair or a vector keep
 * them, so that a wrong number of parts shows. Values stay text and are converted at each read.
 */
#include "data/tables/StringList.h"

#include "engine/core/Strings.h"

namespace {

std::vector<std::string> SplitAtAny(std::string text, std::string_view separators) {
  // The separators all become the first one, so a single split is enough: "1|2;3=4" turns into
  // "1|2|3|4".
  for (const char separator : separators) std::ranges::replace(text, separator, separators.front());
  return str::Split(text, separators.front());
}

float FloatOrZero(std::string_view text) { return str::TryParse<float>(text).value_or(0); }

void Append(StringList& list, const std::string& text, std::string_view separators) {
  // Holds only the latest text, while the items add up over several calls.
  list.initContent = text;
  for (std::string& item : CellItems(text, separators)) list.variables.push_back({std::move(item)});
}

}  // namespace

std::vector<std::string> CellItems(std::string text, std::string_view separators) {
  std::vector<std::string> items = SplitAtAny(std::move(text), separators);
  std::erase(items, "");
  return items;
}

int StringVariable::intValue() const { return str::TryParse<int>(content).value_or(0); }

float StringVariable::floatValue() const { return FloatOrZero(content); }

Vec3 StringVariable::vectorValue() const {
  const std::vector<std::string> parts = str::Split(content, ',');
  if (parts.size() != 3) return {};
  return {FloatOrZero(parts[0]), FloatOrZero(parts[1]), FloatOrZero(parts[2])};
}

void StringList::Parse(const std::string& text) { Append(*this, text, "|;="); }

void StringList::Parse(const std::string& text, char separator) { Append(*this, text, {&separator, 1}); }

// Items that aren't numbers count as 0, so a search for 0 also finds "abc".
bool StringList::IsExists(int value) const {
  return std::ranges::count(variables, value, &StringVariable::intValue) > 0;
}

bool StringList::IsExists(const std::string& value) const {
  return std::ranges::count(variables, value, &StringVariable::content) > 0;
}

void KeyValueList::Parse(const std::string& text) {
  for (const std::string& pair : CellItems(text, ";|")) {
    const std::vector<std::string> parts = SplitAtAny(pair, "-=");
    // "8=-1" splits into "8", "" and "1" and is dropped. A repeated key takes the later value.
    if (parts.size() == 2) values[parts[0]] = {parts[1]};
  }
}

std::optional<StringVariable> KeyValueList::GetValue(const std::string& key) const {
  const StringVariable* value = values.Find(key);
  return value ? std::optional(*value) : std::nullopt;
}
