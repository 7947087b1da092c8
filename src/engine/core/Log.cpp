/*
 * Counts and prints lines on the thread that logs them, but calls listeners on the main thread
 * only. Lines from other threads wait in a locked queue until the main thread delivers them.
 */
#include "engine/core/Log.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <thread>
#include <vector>

namespace {

struct Line {
  Log::Level level;
  std::string text;
};

// Set during static initialization, which runs on the main thread.
const std::thread::id mainThread = std::this_thread::get_id();
std::atomic<int> errorCount = 0;
std::atomic<Log::Level> printLevel = Log::Level::Info;
std::mutex waitingMutex;
std::vector<Line> waiting;

void Deliver(Log::Level level, const std::string& text) {
  // A line logged during delivery skips all listeners, though it is still counted and may be
  // printed.
  if (!Log::Written().IsWalking()) Log::Written()(level, text);  // a listener that logs doesn't hear itself
}

}  // namespace

void Log::Exception(std::string_view where, const std::exception& failure) {
  Write(Level::Exception, fmt::format("{}: {}", where, failure.what()));
}

void Log::Write(Level level, const std::string& text) {
  // Indexed by level, so the order must match the enum.
  constexpr const char* kPrefixes[] = {"", "warning: ", "error: ", "error: "};
  if (level >= Level::Error) ++errorCount;
  if (level >= printLevel) std::fprintf(stderr, "%s%s\n", kPrefixes[static_cast<int>(level)], text.c_str());
  if (std::this_thread::get_id() == mainThread) return Deliver(level, text);
  const std::lock_guard lock(waitingMutex);
  waiting.push_back({level, text});
}

int Log::ErrorCount() { return errorCount; }

void Log::SetPrintLevel(Level level) { printLevel = level; }

Event<Log::Level, const std::string&>& Log::Written() {
  static auto& written = *new Event<Level, const std::string&>;
  return written;
}

void Log::DeliverLinesOfOtherThreads() {
  std::vector<Line> lines;
  {
    // The lock covers only the swap, so other threads can log while listeners run.
    const std::lock_guard lock(waitingMutex);
    lines.swap(waiting);
  }
  for (const Line& line : lines) Deliver(line.level, line.text);
}
