#pragma once

#include <filesystem>
#include <map>
#include <string>

#include "engine/content/AssetHandle.h"

// The assets as the build leaves them beside the program, a file for each key.
class BuiltContent {
 public:
  struct Entry {
    AssetInfo info;
    bool resident = false;  // it ships with the program, whatever the packages hold
  };
  using Entries = std::map<std::string, Entry, std::less<>>;

  static const Entries& All();
  static const Entry* Find(std::string_view key);
  // Throws when the file is missing.
  static std::string Read(std::string_view key);
};
