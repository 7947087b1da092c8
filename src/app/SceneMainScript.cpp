/*
 * Drives a scene from waking to its network links, and clears up behind it. The stages hand over
 * to one another without a central loop: the downloader's callback starts the preload routine,
 * whose end schedules `Connect` for the next frame through the timer. A failed download halts this
 * chain, although `IsDone` turns true. The centres are built from whatever `Init` has filled in,
 * and an unset info means no centre.
 */
#include "app/SceneMainScript.h"

#include "app/ModuleManager.h"
#include "app/ObjectPoolManager.h"
#include "app/TimerManager.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "engine/audio/AudioClip.h"
#include "engine/content/Content.h"
#include "engine/content/Package.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/DispatcherUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WidgetManager.h"

namespace {

// The type is the part of the key after its last underscore: "ui_main_prefab" gives "prefab" and
// loads a `Template`. An unknown type is logged but still loaded as text, so the caller gets a
// result to wait for.
std::shared_ptr<IAssetAsyncResult> BeginPreload(const std::string& key) {
  const std::string type = str::Split(key, '_').back();
  if (type == "prefab") return AssetsUtil::GetAssetAsync<Template>(key);
  if (type == "mp3" || type == "ogg") return AssetsUtil::GetAssetAsync<AudioClip>(key);
  if (type != "xml" && type != "json" && type != "txt") Log::Error("PreloadAsset: invalid asset type: {}", key);
  return AssetsUtil::GetAssetAsync<TextAsset>(key);
}

void CloseSocket(const std::optional<DispatcherInitInfo>& info) {
  if (info && info->m_type == DispathcerType::SOCKET) DispatcherUtil::DestorySocketDispatcher(info->m_dispatcherKey);
}

}  // namespace

void SceneLife::Awake() {
  LuaMonoBehaviour::Awake();
  Init();
  ReadyToLoadModules();
  BeginDownload();
}

void SceneLife::ReadyToLoadModules() {
  const Package& package = Package::Default();
  std::vector<AssetInfo> assets = package.InfosOf(ModuleNames);
  for (const std::string& key : DonwloadAssetKeys) assets.push_back(package.Info(key));
  AssetsUtil::UnloadAdditionalAssetByTag(ModuleNames);
  _downloadOperation =
      package.CreateDownloader(assets, ModuleManager::DownloadingMaxNumber, ModuleManager::FaildTryAgain);
}

// Needs the operation that `ReadyToLoadModules` creates. `OnModuleDownloadOver` clears it, so
// another try has to call both again, in that order.
void SceneLife::BeginDownload() {
  if (_downloadOperation->TotalCount() < 1) {
    _downloadOperation->Cancel();
    OnModuleDownloadOver(true);
    return;
  }
  _downloadOperation->over.Add({this, &SceneLife::OnModuleDownloadOver});
  _downloadOperation->progressed.Add({this, &SceneLife::OnModuleDownloadProgress});
  _downloadOperation->Begin();
  OnModuleDownloadBegin(_downloadOperation->TotalCount(), _downloadOperation->TotalBytes());
}

void SceneLife::OnModuleDownloadOver(bool isSucceed) {
  _downloadOperation = nullptr;
  if (isSucceed) StartRoutine(&SceneLife::PreloadAsset);
  _moduleLoadIsDone = true;
}

Routine SceneLife::PreloadAsset() {
  // With nothing to download, this routine is started inside `Awake`. The wait keeps the following
  // stages out of that call.
  co_await Wait::NextFrame();
  OnAssetLoadStart();
  // A copy, so that changes to the member during the waits can't disturb the loop.
  const std::vector<std::string> keys = m_preloadAssetList;
  if (keys.empty()) co_await Wait::NextFrame();
  for (size_t i = 0; i < keys.size(); ++i) {
    const std::shared_ptr<IAssetAsyncResult> load = BeginPreload(keys[i]);
    co_await load->Done();
    if (!load->GetResult()) Log::Error("PreloadAsset error:{}", keys[i]);
    // Counts the assets before this one: four keys report 0, 0.25, 0.5 and 0.75, and the end shows
    // only through `OnAssetLoadFinish`. A failed asset advances the count too.
    OnAssetLoadProcess(float(i) / keys.size());
  }
  OnAssetLoadFinish();
}

void SceneLife::OnAssetLoadFinish() {
  Content::UnloadUnused();
  TimerManager::GetInstance().AddNextFrameEvent({this, &SceneLife::Connect});
}

void SceneLife::Connect() {
  // Only the main centre is the default one. The main and HTTP centres link at once, whereas the
  // bulletin centre follows its flag.
  if (m_mainInitInfo) StartCenter(*m_mainInitInfo, m_mainCommandList, m_mainMediatorList, true, true);
  if (m_bullInitInfo) {
    StartCenter(*m_bullInitInfo, m_bullCommandList, m_bullMediatorList, false, m_backupImmediatelyLinkEnable);
  }
  if (m_httpInitInfo) StartCenter(*m_httpInitInfo, {}, m_httpMediatorList, false, true);
  OnNetReady();
}

void SceneLife::StartCenter(const DispatcherInitInfo& info, const CommandList& commands, const MediatorList& mediators,
                            bool isDefault, bool link) {
  const Ref<SimpleMsgDispatchCenter> center = gameObject->Add<SimpleMsgDispatchCenter>();
  center->Init(info);
  // Commands and mediators go in before `StartAction`, so a centre that links at once already has
  // its handlers.
  center->AddCommand(commands);
  center->AddMediator(mediators);
  center->StartAction(isDefault, link);
}

void SceneLife::OnDestroy() {
  // A failing script must not leave the sockets open and the timers running.
  Guarded(Name(), [&] { LuaMonoBehaviour::OnDestroy(); });
  CloseSocket(m_mainInitInfo);
  CloseSocket(m_bullInitInfo);
  ReleaseServices();
}

void SceneLife::ReleaseServices() {
  // The instance is checked first because `GetInstance` of a `MonoSingleton` would create a
  // missing one in the middle of the tear-down.
  if (SoundManager::CheckInstance()) SoundManager::GetInstance().StopAllEffect();
  if (WidgetManager::CheckInstance()) WidgetManager::GetInstance().Clean();
  if (UIManager::CheckInstance()) UIManager::GetInstance().Clean();
  if (TimerManager::CheckInstance()) TimerManager::GetInstance().CancelAllEvent();
  if (ObjectPoolManager::CheckInstance()) ObjectPoolManager::GetInstance().Clean();
  // The sound manager is released altogether, after its effects have stopped. The others are only
  // emptied.
  SoundManager::ReleaseInstance();
}
