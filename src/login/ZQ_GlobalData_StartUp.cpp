/*
 * Sets up the client's shared state at start, and looks after its connections and reports.
 * initAppFunc reads the product settings and the built-in function mask, LoadModuleConf derives
 * once where modules come from and go to, and LoadingRoot creates the loading screen on first
 * demand. centerMap holds one center for each dispatcher key, so adding under a used key first
 * takes the old one down. ClientReport sends texts to the web server at a limited rate.
 */
#include <signal.h>
#include <unistd.h>

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "login/ZQ_LoadingRoot.h"
#include "net/DispatcherUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"

namespace {

constexpr float kReportPause = 5;

// Each function takes the bit of its enum value, so one with the value 3 would add 1 << 3, which
// is 8.
int BuiltInFunctions() {
  using enum FUNC_TYPE_OPEN;
  int mask = 0;
  for (const FUNC_TYPE_OPEN func : {FISH_PET, MATCH, ALL_MATCH, WORLD_BOSS, MONSTER, OPEN_PIG, CARNIVAL})
    mask |= 1 << static_cast<int>(func);
  return mask;
}

void ReadShotCheckOrder() {
  std::vector<int> order;
  // An item that isn't a number becomes -1, which no valid order holds, so the check below refuses
  // the whole setting.
  for (const std::string& item : str::Split(Settings::Get("shot_check_order"), '|'))
    order.push_back(str::TryParse<int>(item).value_or(-1));
  if (!std::ranges::is_permutation(order, std::array{0, 1, 2, 3, 4, 5, 6, 7})) {
    Log::Error("The setting shot_check_order must hold each of 0 to 7 once");
    return;
  }
  // Copied only after the check, so a bad setting leaves the previous order in place.
  std::ranges::copy(order, ZQ_GlobalData::rankOrder.begin());
}

void ReadProductSettings() {
  ZQ_GlobalData::g_game = Settings::Get("product_title");
  ZQ_GlobalData::g_appId = Settings::Get("product_app_id");
  ZQ_GlobalData::iosCommentUrl = Settings::Get("store_review_url");
  ReadShotCheckOrder();
}

}  // namespace

void ZQ_GlobalData::initAppFunc() {
  REPLACEABLE();
  ReadProductSettings();
  isAppFuncOpen = m_iFuncOpenStatus = BuiltInFunctions();
  SetIsArdNotch(ZQ_PlatformAPI_Android_Extra::IsAndroidNotch());
}

Ref<ZQ_LoadingRoot> ZQ_GlobalData::LoadingRoot() {
  REPLACEABLE();
  if (!_loadingRoot) {
    const Ref<GameObject> screen = Instantiate(Content::LoadResource<Template>("ZQ_LoadingRoot"));
    screen->name = "ZQ_LoadingRoot";
    screen->KeepAcrossScenes();
    _loadingRoot = screen->Get<ZQ_LoadingRoot>();
  }
  return _loadingRoot;
}

// Asking may create the screen, since it goes through LoadingRoot. A canChangeScence other than 1
// counts as covered even while the screen is hidden.
bool ZQ_GlobalData::IsCoveredByLoading() {
  const auto loading = LoadingRoot();
  return canChangeScence != 1 || (loading && loading->gameObject->ActiveSelf());
}

void ZQ_GlobalData::LoadModuleConf() {
  REPLACEABLE();
  // Later changes to downloadUrl, downloadZipUrl or the client version aren't taken up here, so
  // they must be set before the first call. The version loses its dots: 1.2.3 becomes 123.
  if (s_bLoadConf) return;
  const std::string folder = "/kelvo/" + str::Lower(Platform::GetPlatformKey());
  BUNDLE_VERSION(str::Replace(CenterServerManage::m_fClientVersion, ".", ""));
  MODULE_SOUR_SERVER_FILE_PATH(downloadUrl + folder);
  MODULE_SOUR_SERVER_ZIP_PATH(downloadZipUrl + folder);
  MODULE_DEST_PATH((files::DataFolder() / "bundles").string());
  s_bLoadConf = true;
}

// Here and in the pairs below, the form without an argument reads the value and the other sets it.
int ZQ_GlobalData::PlayMode() {
  REPLACEABLE();
  return playMode_;
}

void ZQ_GlobalData::PlayMode(int mode) {
  REPLACEABLE(mode);
  playMode_ = mode;
}

std::string ZQ_GlobalData::BUNDLE_VERSION() {
  REPLACEABLE();
  return bundleVersion_;
}

void ZQ_GlobalData::BUNDLE_VERSION(const std::string& version) {
  REPLACEABLE(version);
  bundleVersion_ = version;
}

std::string ZQ_GlobalData::BUNDLE_KEY() {
  REPLACEABLE();
  return bundleKey_;
}

void ZQ_GlobalData::BUNDLE_KEY(const std::string& key) {
  REPLACEABLE(key);
  bundleKey_ = key;
}

std::string ZQ_GlobalData::DEAFULT_PACKAGE_NAME() {
  REPLACEABLE();
  return defaultPackageName_;
}

void ZQ_GlobalData::DEAFULT_PACKAGE_NAME(const std::string& name) {
  REPLACEABLE(name);
  defaultPackageName_ = name;
}

std::string ZQ_GlobalData::MODULE_SOUR_SERVER_FILE_PATH() {
  REPLACEABLE();
  return moduleFileUrl_;
}

void ZQ_GlobalData::MODULE_SOUR_SERVER_FILE_PATH(const std::string& path) {
  REPLACEABLE(path);
  moduleFileUrl_ = path;
}

std::string ZQ_GlobalData::MODULE_SOUR_SERVER_ZIP_PATH() {
  REPLACEABLE();
  return moduleZipUrl_;
}

void ZQ_GlobalData::MODULE_SOUR_SERVER_ZIP_PATH(const std::string& path) {
  REPLACEABLE(path);
  moduleZipUrl_ = path;
}

std::string ZQ_GlobalData::MODULE_DEST_PATH() {
  REPLACEABLE();
  return moduleFolder_;
}

void ZQ_GlobalData::MODULE_DEST_PATH(const std::string& path) {
  REPLACEABLE(path);
  moduleFolder_ = path;
}

void ZQ_GlobalData::ParseVVCmdLine(const std::string& cmdline) { REPLACEABLE(cmdline); }

void ZQ_GlobalData::CloseLaunchProcess() {
  REPLACEABLE();
  // The number comes from outside, and to `kill` 0 and below mean whole groups of processes.
  const pid_t launcher = str::TryParse<pid_t>(g_hwnd).value_or(0);
  // Only the parent process is ended. If the launcher has gone, this process has another parent,
  // so a number since given to a stranger doesn't match.
  if (launcher <= 1 || launcher != getppid()) return;
  if (kill(launcher, SIGTERM) != 0) kill(launcher, SIGKILL);
}

void ZQ_GlobalData::addCenter(SimpleMsgDispatchCenter* center, const std::string& dispatcherKey) {
  REPLACEABLE(center, dispatcherKey);
  Log::Info("center.m_dispatcherInitInfo.m_dispatcherKey->{}", dispatcherKey);
  // The entry leaves the map before it is taken down, while the handle keeps its key and center
  // usable to the end of the block.
  if (const auto old = centerMap.extract(dispatcherKey)) {
    DispatcherUtil::DestorySocketDispatcher(old.key());
    if (const Ref<SimpleMsgDispatchCenter> replaced = old.mapped()) {
      replaced->Stop();
      replaced->DestroyComponent();
    }
  }
  centerMap[dispatcherKey] = center;
}

void ZQ_GlobalData::disposeCenter(const std::string& key) {
  REPLACEABLE(key);
  const auto entry = centerMap.extract(key);
  if (!entry) return;
  // Unlike a replacement in addCenter, this closes the dispatcher itself before it is destroyed.
  if (const auto dispatcher = DispatcherUtil::GetDispatcher(entry.key())) dispatcher->Close();
  DispatcherUtil::DestorySocketDispatcher(entry.key());
  if (entry.mapped()) entry.mapped()->DestroyComponent();
}

void ZQ_GlobalData::ClientReport(const std::string& content) {
  REPLACEABLE(content);
  // A report within the pause is dropped, not queued: after one at 10, a call at 15 is still
  // refused and one at 15.5 goes out.
  if (Clock::RealNow() - s_lastReportTime <= kReportPause) return;
  WebRequest::Get(fmt::format("{}/data/clientReport.do?userId={}&version={}&agentId={}&mac={}&content={}",
                              CenterServerManage::GetWebMainUrl(), m_iUserId,
                              WebRequest::Escape(CenterServerManage::m_fClientVersion), GetAgentID(),
                              WebRequest::Escape(PlatformAPI::GetMacAddress()), WebRequest::Escape(content)));
  s_lastReportTime = Clock::RealNow();
}
