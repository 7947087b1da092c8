/*
 * Adds lookups to the section table that tell a value found from a fallback, and appends the
 * integers of a separated value.
 */
#include "data/config/ConfFileReader.h"

#include "data/config/Stringutil.h"
#include "engine/core/Strings.h"

bool ConfFileReader::TryGetString(const std::string& section, const std::string& k, std::string& value) const {
  value = GetString(section, k, "");
  return Contains(section, k);
}

// An absent key and a text that is no integer both give false, and both overwrite value with 0.
bool ConfFileReader::TryGetInt(const std::string& section, const std::string& k, int& value) const {
  const std::optional<int> number = str::TryParse<int>(GetString(section, k, ""));
  value = number.value_or(0);
  return number.has_value();
}

void ConfFileReader::ParesSection(std::vector<int>& listInfo, const std::string& szSection,
                                  const std::string& szKey) const {
  Stringutil::ParesSection1(listInfo, GetString(szSection, szKey, ""));
}
