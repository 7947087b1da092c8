#pragma once

#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"
#include "ui/transfers/DownloadDisplay.h"

class UIButton;
class UILabel;
class UIProgressBar;

// The dialog that shows a module download. Cancelling hides it and drops its callback; the download goes on.
class ZQ_UIDownload : public BasePanel, public DownloadDisplay {
 public:
  static constexpr int kNoEnergyRoom = -1, kPartyRoom = 1, kEnergyRoom17 = 2;

  static inline Ref<ZQ_UIDownload> m_instance;
  static inline int EnterEnergyRoomFlag = kNoEnergyRoom;  // these rooms have descriptions of their own

  Ref<UIProgressBar> downloadBar;
  Ref<UILabel> downloadFileLab;
  Ref<UILabel> downloadProLab;
  Ref<UIButton> downloadCancelBtn;
  Ref<UILabel> description;

  static Ref<ZQ_UIDownload> GetInstance();
  static void CheckIfEnterEnergyRoom(const std::vector<std::string>& assets);
  // "12MB". The number is whole, whatever `digits` says.
  static std::string ConvertByteToMaxUnit(int64_t byteSize, int digits = 0);

  void Start() override;
  void Hide() override;
  void ShowDownload(const std::string& module);
  void SetDescription(const std::string& module);
  void SetModuleLoadCallback(Callback<void(bool)> callback) { _moduleLoadCallback = callback; }

  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes, int64_t currentBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;

 private:
  void ShowShare(float share);
};
