#pragma once

#include <map>
#include <string>

#include "engine/core/Value.h"

// Display texts by language, from assets whose lines are "language|key|text".
class LanUtil {
 public:
  static constexpr int FLAG_LAN_CN = 0;
  static constexpr int FLAG_LAN_TW = 1;
  static constexpr int FLAG_LAN_EN = 2;

  static int LAN() { return s_lan; }
  // Load first: a language that has no texts yet stays without them until it is chosen again.
  static void LAN(int language);
  // Adds to what is loaded. Of two texts for one key the first holds.
  static void LoadConfig(const std::string& key);
  static void Clean();

  // A key without a text stands for itself. Arguments fill "{0}", "{1,-8}" or "{2:F1}"; a bad pattern throws.
  static std::string Get(const std::string& key);
  static std::string Get(const std::string& key, const Value::List& args);
  static std::string Get(const std::string& key, const Value& arg0);
  static std::string Get(const std::string& key, const Value& arg0, const Value& arg1);
  static std::string Get(const std::string& key, const Value& arg0, const Value& arg1, const Value& arg2);

 private:
  using Texts = std::map<std::string, std::string>;

  static void AddLine(const std::string& line);

  static inline int s_lan = FLAG_LAN_CN;
  static inline const Texts* s_curDic = nullptr;
  static inline std::map<int, Texts> s_keyValueDic;
};
