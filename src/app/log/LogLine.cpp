/*
 * Splits a log text into its message and stack trace and translates its level.
 */
#include "app/log/LogLine.h"

LogLine LogLine::From(Log::Level level, const std::string& text) {
  // Indexed by the level's number, so the order must follow `Log::Level`.
  constexpr LogType kByLevel[] = {LogType::Log, LogType::Warning, LogType::Error, LogType::Exception};
  const size_t trace = text.find("\nstack traceback:");
  // "bad\nstack traceback: x" gives "bad" and "stack traceback: x"; the line break between them is
  // dropped.
  return {text.substr(0, trace), trace == text.npos ? "" : text.substr(trace + 1), kByLevel[static_cast<int>(level)]};
}
