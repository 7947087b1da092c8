#pragma once

#include <string>

// The host layer's configuration: a value by its name, its settings file and its section. The default is given as text.
// What is no number reads as the default, and then as 0.
class PokerConf {
 public:
  static std::string GetValueStr(const std::string& name, const std::string& file, const std::string& section,
                                 const std::string& fallback);
  static int GetValueInt(const std::string& name, const std::string& file, const std::string& section,
                         const std::string& fallback);
  static float GetValueFloat(const std::string& name, const std::string& file, const std::string& section,
                             const std::string& fallback);
};
