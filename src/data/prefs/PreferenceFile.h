#pragma once

#include <filesystem>

#include "data/config/IniTable.h"

// A copy of preferences in one section of an INI file, which outlasts a reinstall. Only `Save` writes the file.
class PreferenceFile {
 public:
  PreferenceFile(std::filesystem::path path, std::string section)
      : path_(std::move(path)), section_(std::move(section)) {}

  const std::filesystem::path& Path() const { return path_; }
  // Both make the file when it is missing, and throw when they can't.
  void Load();
  void Save() const;

  int Get(const std::string& key, int fallback) const { return table_.GetInt(section_, key, fallback); }
  float Get(const std::string& key, float fallback) const { return table_.GetFloat(section_, key, fallback); }
  bool Get(const std::string& key, bool fallback) const { return table_.GetBool(section_, key, fallback); }
  std::string Get(const std::string& key, const std::string& fallback) const {
    return table_.GetString(section_, key, fallback);
  }

  void Set(const std::string& key, int value) { table_.SetInt(section_, key, value); }
  void Set(const std::string& key, float value);
  void Set(const std::string& key, const std::string& value) { table_.SetString(section_, key, value); }

 private:
  std::filesystem::path path_;
  std::string section_;
  bool unread_ = false;  // the file holds what isn't in the table, and so must stay
  IniTable table_{IniTable::Dialect::Lossless};
};

// Empty when the host has none.
std::string ExternalStorageRoot();
