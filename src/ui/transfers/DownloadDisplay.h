#pragma once

#include <string>
#include <utility>

#include "app/ILoadModuleNotice.h"

// What the two displays of a module download share.
class DownloadDisplay : public ILoadModuleNotice {
 public:
  int DownloadID = -1;  // in the `ModuleManager`, while it runs

  void OnModuleDownloadFileError(const std::string& fileName, const std::string& error) override;
  bool IsDone() const override { return _isDone; }

 protected:
  // A whole number of at most 1024, and "B", "KB", "MB" or "GB".
  static std::pair<std::string, std::string> InLargestUnit(int64_t bytes);
  // 0 of nothing.
  static float Share(int64_t part, int64_t whole) { return whole > 0 ? float(part) / whole : 0; }
  void MarkDone();

  Callback<void(bool)> _moduleLoadCallback;
  bool _isDone = false;
};
