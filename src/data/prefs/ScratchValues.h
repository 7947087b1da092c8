#pragma once

#include <map>
#include <string>

#include "engine/core/Strings.h"

// Values that last as long as the process. They are kept as text, so any may be read as any kind that it parses as.
class ScratchValues {
 public:
  template <class Number>
  Number GetNumber(const std::string& key, Number fallback) const {
    return str::TryParse<Number>(GetText(key, "")).value_or(fallback);
  }
  bool GetFlag(const std::string& key, bool fallback) const {
    const std::string text = str::Lower(str::Trim(GetText(key, "")));
    return text == "true" || (text != "false" && fallback);
  }
  std::string GetText(const std::string& key, const std::string& fallback) const {
    return values_.contains(key) ? values_.at(key) : fallback;
  }

  void Set(const std::string& key, const auto& value) { values_[key] = fmt::format("{}", value); }
  void Delete(const std::string& key) { values_.erase(key); }
  void Clear() { values_.clear(); }

 private:
  std::map<std::string, std::string> values_;
};
