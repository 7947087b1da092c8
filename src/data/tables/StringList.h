#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/OrderedMap.h"

// One value of a cell. What doesn't parse reads as 0.
struct StringVariable {
  std::string content;

  const std::string& strValue() const { return content; }
  int intValue() const;
  float floatValue() const;
  Vec3 vectorValue() const;  // of "1,2,3"
};

// A cell that holds a list: "1|2;3=4".
struct StringList {
  std::vector<StringVariable> variables;
  std::string initContent;

  // Both append.
  void Parse(const std::string& text);
  void Parse(const std::string& text, char separator);

  bool IsExists(int value) const;
  bool IsExists(const std::string& value) const;
};

// A cell that holds a map: "a=1;b-2".
struct KeyValueList {
  OrderedMap<std::string, StringVariable> values;

  void Parse(const std::string& text);

  std::optional<StringVariable> GetValue(const std::string& key) const;
  std::optional<StringVariable> GetValue(int key) const { return GetValue(std::to_string(key)); }
};

// The items between any of the separators, without the empty ones.
std::vector<std::string> CellItems(std::string text, std::string_view separators);
