/*
 * Describes the machine from what Linux tells through uname, /proc/cpuinfo and sysconf, asking
 * anew on each call.
 */
#include "engine/host/SystemInfo.h"

#include <sys/utsname.h>
#include <unistd.h>

#include <fstream>

#include "engine/core/Strings.h"

namespace {

utsname System() {
  // Zeroed first, so the names are empty if uname fails.
  utsname system{};
  uname(&system);
  return system;
}

}  // namespace

std::string SystemInfo::DeviceModel() { return fmt::format("PC {}", System().machine); }

// Some machines don't name theirs; their architecture must do then.
std::string SystemInfo::Processor() {
  std::ifstream lines("/proc/cpuinfo");
  for (std::string line; std::getline(lines, line);) {
    // Takes what follows the colon on the first such line; without a colon, npos + 1 is 0 and the
    // whole line is used.
    if (line.starts_with("model name")) return std::string(str::Trim(line.substr(line.find(':') + 1)));
  }
  return System().machine;
}

std::string SystemInfo::OperatingSystem() { return fmt::format("{} {}", System().sysname, System().release); }

// The shift turns bytes into megabytes: 4194304 pages of 4096 bytes give 16384.
int SystemInfo::MemoryMegabytes() { return sysconf(_SC_PHYS_PAGES) * sysconf(_SC_PAGESIZE) >> 20; }
