#pragma once

#include <string>

// What kind of machine this is.
class SystemInfo {
 public:
  static std::string DeviceModel();
  static std::string Processor();
  static std::string OperatingSystem();
  static int MemoryMegabytes();
};
