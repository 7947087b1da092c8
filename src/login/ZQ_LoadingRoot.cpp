/*
 * Runs the loading screen: a background, a progress bar with its text, and an alert with one or
 * two buttons. ShowLoading and ShowDownloading open the progress at 0, and SetLoadingProgress or
 * the download notices move it. Both alerts go through OpenAlert and StartCountDown. A button, the
 * Enter key or the end of the count-down leads to the same click handlers, which run the stored
 * action and then close the alert.
 */
#include "login/ZQ_LoadingRoot.h"

#include <cmath>

#include "app/TimerManager.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Texture.h"
#include "engine/input/Input.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIProgressBar.h"

namespace {

constexpr Vec3 kLeftButton{-100, -115, 0};
constexpr Vec3 kOnlyButton{0, -115, 0};
constexpr Vec3 kRightButton{100, -115, 0};
constexpr int kUntilCancelled = 0;

// Room type 3 looks for loading_bg_3_png. Zero, a negative type or a picture that isn't there
// gives null, and the general background shows instead.
std::shared_ptr<Texture> PictureOfRoom(int roomType) {
  const std::string key = fmt::format("loading_bg_{}_png", roomType);
  return roomType > 0 && AssetsUtil::ContainsKey(key) ? AssetsUtil::GetAsset<Texture>(key) : nullptr;
}

// Rounded down, so that 0.999 reads 99% and 100% waits for the end.
int Percent(float share) { return ToInt(std::floor(share * 100)); }

}  // namespace

void ZQ_LoadingRoot::Awake() {
  LabelPublicationInfo->SetText(ZQ_GlobalData::GetPublicationDescription());
  BtnAlertConfirm->onClick.Set({this, &ZQ_LoadingRoot::ClickAlertConfirmButton});
  BtnAlertCancel->onClick.Set({this, &ZQ_LoadingRoot::ClickAlertCancelButton});
}

void ZQ_LoadingRoot::Update() {
  if (AlertIsEnable() && Input::KeyDown(Key::Enter)) ClickAlertConfirmButton();
}

void ZQ_LoadingRoot::Show() {
  DisplaySelf();
  HideParts();
}

void ZQ_LoadingRoot::Hide() {
  SetVisible(false);
  HideParts();
}

void ZQ_LoadingRoot::HideParts() {
  LoadPanel->SetActive(false);
  AlertPanel->SetActive(false);
}

void ZQ_LoadingRoot::DisplaySelf() { SetVisible(true); }

void ZQ_LoadingRoot::ShowLoginBg() {
  TexLoginBG->SetVisible(true);
  TexLoadingBG->SetVisible(false);
  TexRoomBG->SetVisible(false);
}

void ZQ_LoadingRoot::ShowLoading(const std::string& loadingLabelContent, int iRoomType) {
  // Comes first, as it resets the panels and the bar. It leaves the login background alone, so
  // that is hidden here.
  ShowDownloading(iRoomType);
  _loadDes = loadingLabelContent;
  LabelLoadDes->SetText(_loadDes);
  TexLoginBG->SetVisible(false);
}

void ZQ_LoadingRoot::ShowDownloading(int iRoomType) {
  Show();
  LoadPanel->SetActive(true);
  LoadProgressBar->SetValue(0);
  const std::shared_ptr<Texture> picture = PictureOfRoom(iRoomType);
  TexRoomBG->SetMainTexture(picture);
  TexRoomBG->SetVisible(picture != nullptr);
  TexLoadingBG->SetVisible(!picture);
}

void ZQ_LoadingRoot::SetLoadingProgress(float progress, const std::optional<std::string>& content) {
  // The text is kept without the percentage, so the next call starts from the bare text and the
  // numbers don't pile up.
  if (content) _loadDes = *content;
  LabelLoadDes->SetText(fmt::format("{}{}%", _loadDes, Percent(progress)));
  LoadProgressBar->SetValue(progress);
}

void ZQ_LoadingRoot::SetLoadingTip(const std::string& tip) { LabelLoadTip->SetText(tip); }

void ZQ_LoadingRoot::ShowAlert(const std::string& content, Action confirmCb, int countDownTime) {
  OpenAlert(content, confirmCb, kOnlyButton);
  BtnAlertCancel->SetVisible(false);
  StartCountDown(countDownTime, {this, &ZQ_LoadingRoot::ClickAlertConfirmButton});
}

void ZQ_LoadingRoot::ShowAlert(const std::string& content, Action confirmCb, Action cancelCb, int countDownTime) {
  OpenAlert(content, confirmCb, kLeftButton);
  BtnAlertCancel->SetVisible(true);
  BtnAlertCancel->gameObject->SetLocalPosition(kRightButton);
  _onClickAlertCancelBtn = cancelCb;
  StartCountDown(countDownTime, {this, &ZQ_LoadingRoot::ClickAlertCancelButton});
}

void ZQ_LoadingRoot::OpenAlert(const std::string& content, Action confirm, Vec3 confirmPlace) {
  // DisplaySelf and not Show, which would close a loading panel that is already open.
  DisplaySelf();
  AlertPanel->SetActive(true);
  // Clearing stops the count-down of an earlier alert. It must come before the new actions are
  // stored, or it would wipe them.
  ClearAlertState();
  LabelAlertContent->SetText(content);
  BtnAlertConfirm->gameObject->SetLocalPosition(confirmPlace);
  _onClickAlertConfirmBtn = confirm;
}

// With 3 seconds the label reads 3, then 2 and 1 on the first two ticks, and the third tick runs
// atEnd. Below 1 there is no timer, and the alert waits for a button.
void ZQ_LoadingRoot::StartCountDown(int seconds, Action atEnd) {
  if (seconds < 1) return LabelAlertCountDown->SetText("");
  LabelAlertCountDown->SetText(seconds);
  const Action tick{this, [this, seconds, atEnd]() mutable {
                      if (--seconds <= 0) return atEnd();
                      LabelAlertCountDown->SetText(seconds);
                    }};
  _alertEventID = TimerManager::GetInstance().AddEvent(tick, 1, kUntilCancelled);
}

void ZQ_LoadingRoot::ClickAlertConfirmButton() {
  // The action runs before CloseAlert, which drops it.
  _onClickAlertConfirmBtn();
  CloseAlert();
}

void ZQ_LoadingRoot::ClickAlertCancelButton() {
  _onClickAlertCancelBtn();
  CloseAlert();
}

void ZQ_LoadingRoot::CloseAlert() {
  ClearAlertState();
  AlertPanel->SetActive(false);
}

void ZQ_LoadingRoot::ClearAlertState() {
  _onClickAlertConfirmBtn = _onClickAlertCancelBtn = nullptr;
  if (_alertEventID != kNoTimer) TimerManager::GetInstance().CancelEvent(std::exchange(_alertEventID, kNoTimer));
}

bool ZQ_LoadingRoot::AlertIsEnable() const { return AlertPanel->ActiveSelf(); }

// For example, 1024 gives 1024B, and 5000000 goes through 4882KB to 4MB.
std::string ZQ_LoadingRoot::ConvertByteToMaxUnit(int64_t byteSize, int digits) {
  // A unit serves up to 1024 of itself. The division is whole, so there are no decimals for `digits` to round.
  for (const char* unit : {"B", "KB", "MB"}) {
    if (byteSize <= 1024) return fmt::format("{}{}", byteSize, unit);
    byteSize /= 1024;
  }
  return fmt::format("{}GB", byteSize);
}

void ZQ_LoadingRoot::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  // An empty download leaves the text and _isDone as they were.
  if (totalDownloadCount == 0) return;
  const Vec3 place = LabelLoadDes->gameObject->LocalPosition();
  LabelLoadDes->gameObject->SetLocalPosition({0, place.y, place.z});
  LabelLoadDes->SetText("正在为您下载资源：共" + ConvertByteToMaxUnit(totalDownloadBytes, 0));
  _isDone = false;
}

void ZQ_LoadingRoot::OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount,
                                              int64_t totalDownloadBytes, int64_t currentDownloadBytes) {
  // The cast keeps the fraction, which a whole division would cut to 0 until the end. A total of 0
  // gives a share of 0.
  const float share = totalDownloadBytes > 0 ? static_cast<float>(currentDownloadBytes) / totalDownloadBytes : 0;
  LabelLoadDes->SetText(
      fmt::format("正在为您下载资源包：共{0}，{1}%", ConvertByteToMaxUnit(totalDownloadBytes, 0), Percent(share)));
  LoadProgressBar->SetValue(share);
}

void ZQ_LoadingRoot::OnModuleDownloadOver(bool isSucceed) {
  // Done means ended, not succeeded: a failed download sets it too, and the bar then falls back to
  // 0.
  _isDone = true;
  LoadProgressBar->SetValue(isSucceed ? 1 : 0);
}

void ZQ_LoadingRoot::OnModuleDownloadFileError(const std::string& fileName, const std::string& error) {
  Log::Error("LoadingRoot => Download error: {}:{}", fileName, error);
}
