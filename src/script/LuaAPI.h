#pragma once

#include <cstdint>
#include <string>

// Small services for scripts.
class LuaAPI {
 public:
  // Level 0 is information, 1 a warning, 2 an error; any other writes nothing.
  static void Log(int iLv, const std::string& strLog);
  // `times` are seconds since 1970, shown in UTC or in the machine's zone.
  static std::string DataTimeFormat(int64_t times, const std::string& format, bool needLocale);
};
