#pragma once

#include <string>

#include "net/Wire.h"

// CRC-32 in lower-case hexadecimal without leading zeros. A file that can't be read throws.
class CRC32Util {
 public:
  static std::string GetBytes(const Bytes& bs);
  static std::string GetFile(const std::string& path);
  // A character outside ASCII counts as "?".
  static std::string GetString(const std::string& content);
  // A line "name|crc|length" for every file below the folder. `renameWithCrc` appends "." and the CRC to each file.
  static std::string GetDirectory(const std::string& inputDir, bool relativeEnable, bool renameWithCrc);
};

// MD5 as 32 lower-case digits.
class MD5Util {
 public:
  static std::string MakeStr(const std::string& str);
  static std::string MakeFile(const std::string& path);
};
