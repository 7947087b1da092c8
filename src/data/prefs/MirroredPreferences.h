#pragma once

#include <optional>

#include "data/prefs/PreferenceFile.h"

// The engine's preferences with a mirror on the external storage, if there is one. Reads prefer the engine's store.
class MirroredPreferences {
 public:
  static constexpr const char* SEC = "info";

  bool IsSDCardExist = false;

  // `owner` is for the log; the file lies in the storage's folder "userinfo".
  MirroredPreferences(std::string_view owner, const std::string& fileName);

  // For int, float and text.
  template <class T>
  T Get(const std::string& key, const T& fallback) const;
  template <class T>
  void Set(const std::string& key, const T& value);

  std::string GetMirrored(const std::string& key, const std::string& fallback) const;
  std::string Path() const { return mirror_ ? mirror_->Path().string() : ""; }
  void Save() const;

 private:
  void LogFailure(std::string_view what, const std::exception& failure) const;

  std::optional<PreferenceFile> mirror_;
};
