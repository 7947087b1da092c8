#pragma once

#include "data/config/IniTable.h"

// The reader of the configuration texts and of the run configuration.
class ConfFileReader : public IniTable {
 public:
  ConfFileReader() : IniTable(Dialect::EscapedBrackets) {}

  void Load(std::string_view bytes) { LoadStr(GetBytesWithoutUTF8Bom(bytes)); }

  bool HasField(const std::string& section, const std::string& k) const { return Contains(section, k); }
  bool TryGetString(const std::string& section, const std::string& k, std::string& value) const;
  bool TryGetInt(const std::string& section, const std::string& k, int& value) const;

  // Appends the integers of a value such as "1|2|3". A bad item throws; those before it stay appended.
  void ParesSection(std::vector<int>& listInfo, const std::string& szSection, const std::string& szKey) const;
};

namespace Utilities {

// The same without escaped brackets.
class ConfFileReader : public IniTable {
 public:
  ConfFileReader() : IniTable(Dialect::Plain) {}

  void Load(std::string_view bytes) { LoadStr(GetBytesWithoutUTF8Bom(bytes)); }
};

}  // namespace Utilities
