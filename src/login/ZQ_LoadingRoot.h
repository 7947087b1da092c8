#pragma once

#include <optional>
#include <string>

#include "app/ILoadModuleNotice.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class UIButton;
class UILabel;
class UIProgressBar;
class UITexture;

// The one loading screen, with an alert of its own. `ZQ_GlobalData::LoadingRoot` keeps it across scenes.
class ZQ_LoadingRoot : public Component, public ILoadModuleNotice {
 public:
  static constexpr int kNoRoom = -1;

  Ref<GameObject> LoadPanel;
  Ref<UITexture> TexLoadingBG;
  Ref<UITexture> TexRoomBG;
  Ref<UITexture> TexLoginBG;
  Ref<GameObject> AlertPanel;
  Ref<UIProgressBar> LoadProgressBar;
  Ref<UILabel> LabelLoadTip;
  Ref<UILabel> LabelLoadDes;
  Ref<UILabel> LabelPublicationInfo;
  Ref<UILabel> LabelAlertContent;
  Ref<UILabel> LabelAlertCountDown;
  Ref<UIButton> BtnAlertConfirm;
  Ref<UIButton> BtnAlertCancel;

  // Both hide the progress and the alert.
  void Show();
  void Hide();
  void DisplaySelf();
  void ShowLoginBg();

  // A room type that has a picture of its own gets it as the background.
  void ShowLoading(const std::string& loadingLabelContent, int iRoomType = kNoRoom);
  void ShowDownloading(int iRoomType);
  // Without a text, the last one stays.
  void SetLoadingProgress(float progress, const std::optional<std::string>& content = std::nullopt);
  void SetLoadingTip(const std::string& tip);

  // A count-down ends by pressing the only button, or cancel. An alert that an action opens closes with that action.
  void ShowAlert(const std::string& content, Action confirmCb, int countDownTime = 0);
  void ShowAlert(const std::string& content, Action confirmCb, Action cancelCb, int countDownTime);
  void ClickAlertConfirmButton();
  void ClickAlertCancelButton();
  void CloseAlert();
  void ClearAlertState();
  bool AlertIsEnable() const;

  static std::string ConvertByteToMaxUnit(int64_t byteSize, int digits);

  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;
  void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                int64_t currentDownloadBytes) override;
  void OnModuleDownloadFileError(const std::string& fileName, const std::string& error) override;
  bool IsDone() const override { return _isDone; }

  void Awake() override;

 private:
  static constexpr int kNoTimer = -1;

  void Update() override;
  void HideParts();
  void OpenAlert(const std::string& content, Action confirm, Vec3 confirmPlace);
  void StartCountDown(int seconds, Action atEnd);

  Action _onClickAlertConfirmBtn;
  Action _onClickAlertCancelBtn;
  std::string _loadDes;
  int _alertEventID = kNoTimer;
  bool _isDone = false;
};
