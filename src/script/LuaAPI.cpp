/*
 * Turns a script's plain numbers into what the engine takes: a level indexes a table of log
 * levels, and seconds are multiplied to milliseconds.
 */
#include "script/LuaAPI.h"

#include "data/text/DateText.h"
#include "engine/core/Log.h"

void LuaAPI::Log(int iLv, const std::string& strLog) {
  constexpr ::Log::Level kLevels[] = {::Log::Level::Info, ::Log::Level::Warning, ::Log::Level::Error};
  if (iLv >= 0 && iLv < std::ssize(kLevels)) ::Log::Write(kLevels[iLv], "FromLua:" + strLog);
}

std::string LuaAPI::DataTimeFormat(int64_t times, const std::string& format, bool needLocale) {
  return FormatDate(needLocale ? DateTime::Local(times * 1000) : DateTime::Utc(times * 1000), format);
}
