#pragma once

#include <string>

// Paths as texts with "/" between their parts.
class PathTool {
 public:
  static char GetSeparaor() { return '/'; }
  static std::string CorrectSeparator(const std::string& strPath);
  static std::string ConcatDir(const std::string& strPath1, const std::string& strPath2);
  static std::string ConcatDir(const std::string& strPath1, char strPath2) {
    return ConcatDir(strPath1, std::string(1, strPath2));
  }
  // "dir/icon.png" and "_big" give "dir/icon_big.png".
  static std::string GetModifiedPath(const std::string& path, const std::string& modifier);
  // In the data folder on a phone; elsewhere beside the content.
  static std::string GetRuntimeDataPath(const std::string& strFile);
  // Resolves "." and "..". Throws when ".." would take away the first part.
  static std::string ExpandDir(const std::string& strPath);
  // With all missing parents. A failure is logged and gives false.
  static bool CreateDir(const std::string& strPath);
};
