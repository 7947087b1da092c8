#pragma once

#include <string>
#include <vector>

// Files and folders by their full paths. A failure throws unless it is said to be logged.
class IOUtil {
 public:
  // With all missing parents; but a bare name makes nothing. A failure is logged.
  static void CreateDirectory(const std::string& fullPath);
  // Links are removed, never entered.
  static void DeleteDirectory(const std::string& path);
  // Overwrites files. Failures are logged, and it tells whether everything arrived.
  static bool CopyDirectory(const std::string& source, const std::string& target);
  // The source goes only after a complete copy.
  static void MoveDirectory(const std::string& source, const std::string& target);
  // Appends all files below the folder, those of the deeper folders first.
  static void GetAllFile(const std::string& directory, std::vector<std::string>& list);
  // The folder of what looks like a file; any other path as it is.
  static std::string GetDirectoryName(const std::string& path);

  // One line. A file that is written from its start begins with the byte-order mark.
  static void WriteFile(const std::string& path, const std::string& content, bool append = false);
  // As UTF-8 behind that mark, else as GB2312. A missing file gives a text that says so.
  static std::string ReadFile(const std::string& path);
  // Both replace the target.
  static void FileCopy(const std::string& source, const std::string& target);
  static void FileMove(const std::string& source, const std::string& target);
  static void DeleteFile(const std::string& path);
  // Those directly in the folder that were made more than so many days ago.
  static void DeleteFileByDay(const std::string& directory, int days);
};
