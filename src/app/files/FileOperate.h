#pragma once

#include <cstdint>
#include <string>

// What `FileOperate` and `IOHelper` have in common. A failure throws.
class TextFiles {
 public:
  // Appends a line, replaces all by one line, appends a line in ASCII, and appends without a line end.
  static void WriteFile(const std::string& path, const std::string& strings);
  static void WriteFileReset(const std::string& path, const std::string& strings);
  static void WriteFileDefault(const std::string& path, const std::string& strings);
  static void FileAdd(const std::string& path, const std::string& strings);
  static std::string ReadFile(const std::string& path);
  static void FileDel(const std::string& path);
  // From the last dot on; throws without one.
  static std::string GetPostfixStr(const std::string& filename);
};

struct DevParam {
  static constexpr const char* STR_LOG_PATH = "D:\\TovrinFishLog.txt";
};

class FileOperate : public TextFiles {
 public:
  static void FileCreate(const std::string& path);
  static void FileCoppy(const std::string& orignFile, const std::string& newFile);
  // Refuses to replace a file.
  static void FileMove(const std::string& orignFile, const std::string& newFile);

  static void FolderCreate(const std::string& path);
  // The first becomes the current folder of the whole process.
  static void FolderCreate(const std::string& orignFolder, const std::string& newFloder);
  static void DeleteFolder(const std::string& dir);
  static void CopyDir(const std::string& srcPath, const std::string& aimPath);
  static int64_t GetDirectoryLength(const std::string& dirPath);
  // Those directly in the folder that are more than a week old.
  static void DeleteFileByDay(const std::string& filePath);

  // HTML: a file's details, the tree below a folder, and that tree as a drop-down list with `tplPath` selected.
  static std::string GetFileAttibe(const std::string& filePath);
  static std::string GetFoldAll(const std::string& path);
  static std::string GetFoldAll(const std::string& path, const std::string& dropName, const std::string& tplPath);

  // The dated debug log, which only Android and the Windows editor keep. Open to every thread.
  static void HRLog(const std::string& strContent);
  static void HRLogError(const std::string& strContent);
};
