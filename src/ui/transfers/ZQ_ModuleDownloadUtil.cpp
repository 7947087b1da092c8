#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

#include "app/ModuleManager.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/transfers/ZQ_UIDownload.h"
#include "ui/transfers/ZQ_UIDownloadGreenCircle.h"

namespace {

constexpr int kBackgroundWeight = -1;

void TellLatestCaller(bool succeeded) { ZQ_ModuleDownloadUtil::s_callback(succeeded); }

void DownloadBehindPanel(const std::vector<std::string>& moduleNames) {
  const Ref<ZQ_UIDownload> panel = ZQ_UIDownload::GetInstance();
  panel->ShowDownload("luaupdate");
  panel->SetModuleLoadCallback([panel](bool succeeded) {
    TellLatestCaller(succeeded);
    if (panel) panel->Hide();
    if (!succeeded) ZQ_ModuleDownloadUtil::SayFailed();
  });
  panel->DownloadID = ModuleManager::GetInstance().LoadModule(moduleNames, Borrowed(panel.Get()));
}

void DownloadUnseen(const std::vector<std::string>& moduleNames) {
  const auto notice = std::make_shared<DefaultLoadModuleNotice>();
  notice->ModuleDownloadOver = &TellLatestCaller;
  ModuleManager::GetInstance().LoadModule(moduleNames, notice, kBackgroundWeight);
}

}  // namespace

void ZQ_ModuleDownloadUtil::SayFailed() { ShowAlert("下载失败，请检查网络和磁盘空间后重试"); }

bool ZQ_ModuleDownloadUtil::CheckIsModuleDownload(const std::string& moduleName) {
  REPLACEABLE(moduleName);
  return !ModuleManager::GetInstance().CheckModuleIfNeedLoad(str::Lower(moduleName));
}

bool ZQ_ModuleDownloadUtil::CheckIsModulesDownload(const std::vector<std::string>& moduleNames) {
  REPLACEABLE(moduleNames);
  return std::ranges::all_of(moduleNames, CheckIsModuleDownload);
}

void ZQ_ModuleDownloadUtil::LobbyDownloadModules(const std::vector<std::string>& moduleNames, Outcome callback,
                                                 bool bShowUI) {
  REPLACEABLE(moduleNames, callback, bShowUI);
  s_callback = [callback](bool succeeded) {
    if (succeeded) callback(true);
  };
  if (CheckIsModulesDownload(moduleNames)) return s_callback(true);
  bShowUI ? DownloadBehindPanel(moduleNames) : DownloadUnseen(moduleNames);
}

void ZQ_ModuleDownloadUtil::LobbyDownloadModules(const std::vector<std::string>& moduleNames, GameObject& progressObj,
                                                 Outcome callback) {
  REPLACEABLE(moduleNames, progressObj, callback);
  s_callback = callback;
  if (CheckIsModulesDownload(moduleNames)) return callback(true);
  const auto circle = std::make_shared<ZQ_UIDownloadGreenCircle>(progressObj, callback);
  circle->DownloadID = ModuleManager::GetInstance().LoadModule(moduleNames, circle);
}
