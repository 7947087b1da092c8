#pragma once

#include "ui/transfers/DownloadDisplay.h"

class GameObject;
class UILabel;
class UIProgressBar;

// Shows a module download on a tile: the share of its files in the child "spr_progress", and the bytes that are still
// to come in "lab_size" and "lab_text". The download may outlive the tile.
class ZQ_UIDownloadGreenCircle : public DownloadDisplay {
 public:
  ZQ_UIDownloadGreenCircle(GameObject& obj, Callback<void(bool)> moduleLoadCallback);

  // The number, which is whole whatever `digits` says, and the unit.
  static std::pair<std::string, std::string> ConvertByteToMaxUnit(int64_t byteSize, int digits = 0) {
    return InLargestUnit(byteSize);
  }

  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes, int64_t currentBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;

 private:
  void ShowSize(const std::pair<std::string, std::string>& size);
  void ShowShare(float share);

  Ref<UIProgressBar> _progress;
  Ref<UILabel> _sizeNumber;
  Ref<UILabel> _unitText;
};
