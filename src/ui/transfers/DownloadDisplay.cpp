#include "ui/transfers/DownloadDisplay.h"

#include "app/ModuleManager.h"
#include "engine/core/Log.h"

void DownloadDisplay::OnModuleDownloadFileError(const std::string& fileName, const std::string& error) {
  Log::Warning("{} can't be downloaded: {}", fileName, error);
  ModuleManager::GetInstance().CancelLoadModuleByID(std::exchange(DownloadID, ModuleManager::kNoDownload));
}

void DownloadDisplay::MarkDone() {
  DownloadID = ModuleManager::kNoDownload;
  _isDone = true;
}

std::pair<std::string, std::string> DownloadDisplay::InLargestUnit(int64_t bytes) {
  constexpr int kStep = 1024;
  for (const char* unit : {"B", "KB", "MB"}) {
    if (bytes <= kStep) return {std::to_string(bytes), unit};
    bytes /= kStep;
  }
  return {std::to_string(bytes), "GB"};
}
