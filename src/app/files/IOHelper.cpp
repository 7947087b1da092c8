/*
 * Passes file and folder work on to `IOUtil`, except that deleting a folder here only empties it.
 * `FileMove` therefore replaces an existing target, unlike the one in `FileOperate`.
 */
#include "app/files/IOHelper.h"

#include <filesystem>

#include "app/files/IOUtil.h"
#include "engine/core/Log.h"

namespace fs = std::filesystem;

void IOHelper::FileCopy(const std::string& orignFile, const std::string& newFile) {
  IOUtil::FileCopy(orignFile, newFile);
}

void IOHelper::FileMove(const std::string& orignFile, const std::string& newFile) {
  IOUtil::FileMove(orignFile, newFile);
}

void IOHelper::CreateDirectory(const std::string& fullPath) { IOUtil::CreateDirectory(fullPath); }

void IOHelper::CopyDirectory(const std::string& sourPath, const std::string& destPath) {
  // The result is dropped, so a caller learns of an incomplete copy only from the log.
  IOUtil::CopyDirectory(sourPath, destPath);
}

void IOHelper::DeleteDirectory(const std::string& path) {
  try {
    if (!fs::is_directory(path)) return Log::Warning("DeleteDirectory: path not existed: {}", path);
    // The first failure ends the loop: what was removed by then stays removed, and the remaining
    // entries stay.
    for (const fs::directory_entry& entry : fs::directory_iterator(path)) fs::remove_all(entry);
  } catch (const std::exception& failure) {
    Log::Error("DeleteDirectory Error: {}", failure.what());
  }
}
