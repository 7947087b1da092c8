#pragma once

#include <string>

#include "engine/core/Log.h"

enum class LogType { Error, Assert, Warning, Log, Exception };

// A line of the log, as those who keep lines want it. Only the failure of a script has a stack trace.
struct LogLine {
  std::string message;
  std::string stackTrace;
  LogType type = LogType::Log;

  static LogLine From(Log::Level level, const std::string& text);
};
