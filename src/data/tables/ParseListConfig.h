#pragma once

#include <stdexcept>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "engine/reflect/ClassInfo.h"

// Tab-separated rows without a header, whose cells fill a record's public fields in their declared order. A missing
// file, a short row and a bad number throw.
namespace positional_rows {

using Cells = std::vector<std::string>;

std::string ReadFile(const std::string& path);
std::vector<Cells> OfList(std::string_view text);
std::vector<Cells> OfMapFile(const std::string& pathInDataFolder);
void Fill(Instance record, const Cells& cells, bool withLists);
// The address of the first field, which must be of the type that `pointerId` points at.
const void* Key(Instance record, const std::type_info& pointerId);

}  // namespace positional_rows

template <class T>
class ParseListConfig {
 public:
  static std::vector<T> Parse(const std::string& filePath) { return ParseContent(positional_rows::ReadFile(filePath)); }

  static std::vector<T> ParseContent(std::string_view str) {
    std::vector<T> records;
    for (const auto& cells : positional_rows::OfList(str)) {
      positional_rows::Fill(Instance::Of(records.emplace_back()), cells, true);
    }
    return records;
  }
};

// Keyed by the first field; a repeated key throws.
template <class T1, class T2>
class ParseMapConfig {
 public:
  static OrderedMap<T1, T2> Parse(const std::string& filePath) {
    OrderedMap<T1, T2> records;
    for (const auto& cells : positional_rows::OfMapFile(filePath)) {
      T2 record{};
      positional_rows::Fill(Instance::Of(record), cells, false);
      const T1 key = *static_cast<const T1*>(positional_rows::Key(Instance::Of(record), typeid(T1*)));
      if (!records.Add(key, std::move(record))) throw std::invalid_argument(filePath + " repeats the key " + cells[0]);
    }
    return records;
  }
};
