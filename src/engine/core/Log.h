#pragma once

#include <fmt/core.h>

#include <exception>
#include <string>
#include <string_view>

#include "engine/core/ListenerList.h"

// The engine's log, open to every thread. No token, password or key may be given to it.
class Log {
 public:
  enum class Level { Info, Warning, Error, Exception };

  template <class... Args>
  static void Info(fmt::format_string<Args...> format, Args&&... args) {
    Write(Level::Info, fmt::vformat(format, fmt::make_format_args(args...)));
  }
  template <class... Args>
  static void Warning(fmt::format_string<Args...> format, Args&&... args) {
    Write(Level::Warning, fmt::vformat(format, fmt::make_format_args(args...)));
  }
  template <class... Args>
  static void Error(fmt::format_string<Args...> format, Args&&... args) {
    Write(Level::Error, fmt::vformat(format, fmt::make_format_args(args...)));
  }
  static void Exception(std::string_view where, const std::exception& failure);
  static void Write(Level level, const std::string& text);

  // Errors and exceptions so far.
  static int ErrorCount();

  // Lines below this level aren't printed; listeners still get them.
  static void SetPrintLevel(Level level);

  // Raised on the main thread for every line; lines of other threads follow with the next frame.
  static Event<Level, const std::string&>& Written();
  static void DeliverLinesOfOtherThreads();
};

// Runs `work`, logs its failure under the name `where`, and tells whether it succeeded.
template <class Work>
bool Guarded(std::string_view where, Work&& work) {
  try {
    work();
    return true;
  } catch (const std::exception& failure) {
    Log::Exception(where, failure);
    return false;
  }
}
