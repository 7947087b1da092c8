#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

// One line of the texts: a key, a tab, a text.
struct AttrInfo {
  std::string m_key;
  std::string m_value;
};

// Every text that Hold'em shows, from the asset "DZPK_Test_xml".
class DZPK_ConfGameData {
 public:
  static inline std::vector<AttrInfo> m_lisTestConfData;
  static inline std::map<std::string, std::string> m_dicConfData;

  static void Init();
  static bool GetConfVal(const std::string& key, std::string& val);
  static std::string GetConfigPath(const std::string& name);

 private:
  static void CopyOnce(const std::string& text);
};

namespace dzpk {

// Empty for a key that is missing.
std::string TextOf(const std::string& key);
// With the argument in place of "{0}".
std::string TextOf(const std::string& key, const std::string& argument);
inline std::string TextOf(const std::string& key, int64_t argument) { return TextOf(key, std::to_string(argument)); }

}  // namespace dzpk
