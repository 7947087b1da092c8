#pragma once

#include <optional>
#include <string>
#include <vector>

// What differs from one installation to the next: addresses, salts, keys. They stand as `key = value` lines, under
// optional `[section]` lines, in the files of settings/, which the build puts beside the program. The data folder's
// settings/ overrides those key by key, and `Set` overrides both. Open to every thread.
class Settings {
 public:
  // A key that stands before the first section of any file. `Get` throws when there is none.
  static std::string Get(const std::string& key);
  static std::optional<std::string> Find(const std::string& key);
  static void Set(const std::string& key, std::string value);
  // Those that only the data folder's files have, so that nothing reads them.
  static std::vector<std::string> UnknownKeys();

  // A key of one section of one file, such as "agent.txt".
  static std::optional<std::string> Find(const std::string& file, const std::string& section, const std::string& key);
  static void Set(const std::string& file, const std::string& section, const std::string& key, std::string value);
};
