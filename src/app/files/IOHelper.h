#pragma once

#include "app/files/FileOperate.h"

// The same operations as `IOUtil`'s, but for the last.
class IOHelper : public TextFiles {
 public:
  static void FileCopy(const std::string& orignFile, const std::string& newFile);
  static void FileMove(const std::string& orignFile, const std::string& newFile);
  static void CreateDirectory(const std::string& fullPath);
  static void CopyDirectory(const std::string& sourPath, const std::string& destPath);
  // Empties the folder and keeps it. A failure is logged.
  static void DeleteDirectory(const std::string& path);
};
