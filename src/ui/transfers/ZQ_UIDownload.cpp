#include "ui/transfers/ZQ_UIDownload.h"

#include "data/profiles/ZQ_AbDependencesProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "ui/framework/PanelRecipe.h"

Ref<ZQ_UIDownload> ZQ_UIDownload::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_UIDownload", .anchors = {"CenterAnchor"}, .key = "NewDownLoadUI_prefab"}.Instance(
      m_instance);
}

void ZQ_UIDownload::CheckIfEnterEnergyRoom(const std::vector<std::string>& assets) {
  REPLACEABLE(assets);
  EnterEnergyRoomFlag = kNoEnergyRoom;
  for (const std::string& asset : assets) {
    if (asset == "zq_party") EnterEnergyRoomFlag = kPartyRoom;
    if (asset == "zq_energy_17") EnterEnergyRoomFlag = kEnergyRoom17;
    if (EnterEnergyRoomFlag != kNoEnergyRoom) return;
  }
}

std::string ZQ_UIDownload::ConvertByteToMaxUnit(int64_t byteSize, int digits) {
  REPLACEABLE(byteSize, digits);
  const auto [number, unit] = InLargestUnit(byteSize);
  return number + unit;
}

void ZQ_UIDownload::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  gameObject->SetActive(false);
  downloadCancelBtn->onClick.Set({this, &ZQ_UIDownload::Hide});
  description = gameObject->Find<UILabel>("description/scrollview/content");
}

void ZQ_UIDownload::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
  CancelAllLater();
  StopAllRoutines();
  _moduleLoadCallback = nullptr;
}

void ZQ_UIDownload::ShowDownload(const std::string& module) {
  REPLACEABLE(this, module);
  SetDescription(module);
  gameObject->SetActive(true);
}

void ZQ_UIDownload::SetDescription(const std::string& module) {
  REPLACEABLE(this, module);
  std::string described = module;
  if (EnterEnergyRoomFlag == kPartyRoom) described = "zq_energy_15";
  if (EnterEnergyRoomFlag == kEnergyRoom17) described = "zq_energy_17";
  description->SetText(ZQ_AbDependencesProfiles::GetDescriptionFor(described));
}

void ZQ_UIDownload::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  REPLACEABLE(this, totalDownloadCount, totalDownloadBytes);
  downloadFileLab->SetText("正在为您下载资源包：共" + ConvertByteToMaxUnit(totalDownloadBytes));
  ShowShare(0);
  _isDone = false;
}

void ZQ_UIDownload::OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes,
                                             int64_t currentBytes) {
  REPLACEABLE(this, totalCount, currentCount, totalBytes, currentBytes);
  downloadFileLab->SetText("正在为您下载资源：共" + ConvertByteToMaxUnit(totalBytes));
  ShowShare(Share(currentBytes, totalBytes));
}

void ZQ_UIDownload::OnModuleDownloadOver(bool isSucceed) {
  REPLACEABLE(this, isSucceed);
  MarkDone();
  _moduleLoadCallback(isSucceed);
  if (downloadBar) downloadBar->SetValue(isSucceed ? 1 : 0);
}

void ZQ_UIDownload::ShowShare(float share) {
  downloadBar->SetValue(share);
  downloadProLab->SetText(fmt::format("{}%", std::floor(share * 100)));
}
