#include "script/LuaAPI.h"

#include "data/text/DateText.h"
#include "engine/core/Log.h"

void LuaAPI::Log(int iLv, const std::string& strLog) {
  constexpr ::Log::Level kLevels[] = {::Log::Level::Info, ::Log::Level::Warning, ::Log::Level::Error};
  if (iLv >= 0 && iLv < std::ssize(kLevels)) ::Log::Write(kLevels[iLv], "FromLua:" + strLog);
}

std::string LuaAPI::DataTimeFormat(int64_t times, const std::string& format, bool needLocale) {
  const int64_t baseMs = needLocale ? DateTime::Local(0).UtcToUnixMs() : 0;
  return FormatDate(DateTime::Utc(baseMs + times * 1000), format);
}
