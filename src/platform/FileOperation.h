#pragma once

#include <optional>
#include <string>

class FileOperation {
 public:
  // Makes the file writable too. Nothing for a missing file; any other failure is logged and gives nothing.
  static std::optional<std::string> SafeReadAllBytes(const std::string& inFile);
};
