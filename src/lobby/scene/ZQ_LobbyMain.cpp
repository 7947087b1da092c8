/*
 * Runs the lobby scene from loading to teardown. Init prepares the model, the web channel, the
 * mediator and the list of assets, then hands over to the base class, whose callbacks are
 * overridden here to drive the loading screen. OnAssetLoadFinish builds the root with input
 * switched off; DestroyLoad marks the lobby as ready and sets the timer for UncoverLobby, which
 * hides the loading screen and switches input on. GiveUpWaiting steps in if that has not happened
 * in time. m_bCanCloseWindow links these steps: Init clears it and DestroyLoad sets it.
 */
#include "lobby/scene/ZQ_LobbyMain.h"

#include "app/CenterServerManage.h"
#include "app/ModuleManager.h"
#include "app/QualityManager.h"
#include "app/ServiceLocator.h"
#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/sound/SceneSound.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "assets/RenderTexturePool.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/core/Strings.h"
#include "engine/host/Application.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/NewDay.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/DispatcherUtil.h"
#include "net/http/WebChannel.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/QualityListener.h"
#include "ui/kit/ZQ_AtlasManager.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

constexpr int kLobbyRoomType = -1;
constexpr int kRetrySeconds = 5;
constexpr float kUncoverSeconds = 0.5f;
constexpr double kLatterUncoverSeconds = 2;
// One second more than the normal delay of the screen lock, so that the lock's own time runs out
// first.
constexpr double kLongestStartSeconds = ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME + 1;
constexpr const char* kRootKey = "ZQ_LobbyRootLi_prefab";

// Elsewhere a window closes without a question.
#ifdef _WIN32
constexpr bool kGuardsWindow = true;
#else
constexpr bool kGuardsWindow = false;
#endif

// Each is a step of the loading bar, so the four that stand twice count twice.
constexpr const char* kPreloadKeys[] = {
    kRootKey,
    "ZQ_LbStartPanel_H5_prefab",
    "lb_fuliCenterPanel_prefab",
    "ZQ_LbBgPanel_prefab",
    "ZQ_LbPlayMainPanel_prefab",
    "ZQ_LbTopMenuPanel_prefab",
    "ZQ_LbLeftMenuPanel_prefab",
    "ZQ_LbStartRolePanel_prefab",
    "ZQ_LbChooseScenePanel_prefab",
    "ZQ_LbScreenColliderPanel_prefab",
    "ZQ_LbTaskPanel_prefab",
    "ZQ_LbNewPlayerActivityPanel_prefab",
    "ZQ_QuibPointPanel_prefab",
    "ZQ_LbInfullPanel_prefab",
    "zq_bg_ogg",
    "lb_fuliCenterPanel_prefab",
    "ZQ_LbTaskPanel_prefab",
    "ZQ_LbScreenColliderPanel_prefab",
    "ZQ_LbNewPlayerActivityPanel_prefab",
};

// Has no effect until CreateRoot has stored the anchor, nor after the mediator is gone.
void SwitchInput(bool on) {
  const Ref<ZQ_LbMainMediator> mediator = ZQ_LbMainMediator::Instance();
  // By way of an anchor, because the loading screen has a camera of its own.
  if (mediator && mediator->m_anchor) mediator->m_anchor->GetAbove<UIEventRouter>()->SetEnabled(on);
}

}  // namespace

// Sets up everything the base class needs before its own Init runs at the end. The order matters:
// the model and its parameters first, then the user's data, then the start-up script that is told
// the user's id.
void ZQ_LobbyMain::Init() {
  REPLACEABLE(this);
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->Show();
  m_luaScriptName = "ZQ_LobbyMain";
  // Without an entry for the lobby the list is empty, not an error.
  ModuleNames = ModuleManager::GetInstance().GetRoomModule(kLobbyRoomType).value_or(std::vector<std::string>());
  // Released and asked for again at once, so that the lobby starts with a new pool and not one
  // left from the scene before.
  RenderTexturePool::ReleaseInstance();
  RenderTexturePool::GetInstance();
  ListPreloads();

  ZQ_GlobalData::isScenceLoadComplete = -1;
  // Stays at -1 while the lobby loads; DestroyLoad sets it to 1.
  ZQ_GlobalData::canChangeScence = -1;
  m_bCanCloseWindow = false;
  ZQ_LbHttpMsgReq::NoteSendTime();
  ZQ_GlobalData::GAME_STATE(GameState::Lobby);
  // Must come before SetRunData, which writes through GDUtil::globalParams().
  GDUtil::init<ZQ_LbPlayerNode, ZQ_LbTableItem, ZQ_LBGlobalParam>(true);

  SetRunData();
  CallBackLuaLobbyDone();
  AssetsUtil::UnloadAssetByTag(std::vector<std::string>{"zq_fish_update", "zq_fish_base", "zq_room_common"});
  if (kGuardsWindow) Application::WantsToQuit().Add({this, &ZQ_LobbyMain::OnWantsToQuit});
  // Last, so that the modules, the preload list, the command and the mediator are in place when
  // the base class takes over.
  LuaSceneMainScript::Init();
}

// Starts from the fixed keys and adds those of the configuration, where a dot becomes an
// underscore: "Some.prefab" turns into "Some_prefab". Without a configuration the fixed keys stand
// alone.
void ZQ_LobbyMain::ListPreloads() {
  m_preloadAssetList.assign(std::begin(kPreloadKeys), std::end(kPreloadKeys));
  const ConfigManager* config = ConfigManager::Instance();
  if (!config) return;
  for (const std::string& name : config->GetConfList("Main"))
    m_preloadAssetList.push_back(str::Replace(name, ".", "_"));
}

void ZQ_LobbyMain::SetRunData() {
  REPLACEABLE(this);
  // An id of 0 means that none has been set yet. Id and token are taken over together, so that
  // they belong to the same user.
  if (ZQ_GlobalData::m_iUserId == 0) {
    ZQ_GlobalData::m_iUserId = CenterServerManage::m_iUserId;
    ZQ_GlobalData::m_szUserToken = CenterServerManage::m_szUserToken;
  }
  FactoryGlobalParams& params = *GDUtil::globalParams();
  params.m_iGameId = ZQ_GlobalData::g_iGameId;
  params.m_iServerId = 0;
  params.SetGameInfo(CenterServerManage::m_urlWebUrl, CenterServerManage::m_urlWebBackUrl);
  params.m_strVersionNum = ZQ_GlobalData::m_szServerVerserNum;

  // Opened after the parameters are complete, since the channel is made from the addresses and ids
  // set above.
  m_mainInitInfo = OpenWebChannel(params);
  m_mainCommandList.push_back(std::make_shared<ZQ_LbMainCommand>());
  m_mainMediatorList.push_back(ZQ_LbMainMediator::CreateInstance(this));
}

// Runs the start-up script if its table exists; otherwise nothing happens. It needs the user's id,
// which SetRunData may only just have filled in.
void ZQ_LobbyMain::CallBackLuaLobbyDone() {
  REPLACEABLE();
  Guarded("Bugfix_StartUp", [] {
    const LuaManager& lua = LuaManager::GetInstance();
    const ::LuaTable startUp = lua.GetLuaTable("LuaUpdate/Bugfix/Script/Bugfix_StartUp.lua");
    if (!startUp) return;
    // The table is passed first as the self that a colon call in Lua would supply. Agent 7, client
    // version 1.2, user 55 and code version 3 give "7_1.2_1_55_3_".
    startUp.GetFunction("InitUsers")(
        startUp, fmt::format("{}_{}_1_{}_{}_", CenterServerManage::m_iAgentID, CenterServerManage::m_fClientVersion,
                             ZQ_GlobalData::m_iUserId, CenterServerManage::m_iCodeVersion));
    lua.LuaEnv()->DoString("Bugfix_StartUp:StartUp()");
  });
}

void ZQ_LobbyMain::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  REPLACEABLE(this, totalDownloadCount, totalDownloadBytes);
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) {
    loading->ShowDownloading(ZQ_LoadingRoot::kNoRoom);
    loading->OnModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
  }
  LuaSceneMainScript::OnModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
}

void ZQ_LobbyMain::OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes,
                                            int64_t currentBytes) {
  REPLACEABLE(this, totalCount, currentCount, totalBytes, currentBytes);
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) {
    loading->OnModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
  }
  LuaSceneMainScript::OnModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
}

void ZQ_LobbyMain::OnModuleDownloadOver(bool isSucceed) {
  REPLACEABLE(this, isSucceed);
  LuaSceneMainScript::OnModuleDownloadOver(isSucceed);  // first, since it forgets the download that is running
  if (isSucceed) return;
  // Goes through both steps again, because the base class has already forgotten the failed
  // download.
  const Action retry{this, [this] {
                       ReadyToLoadModules();
                       BeginDownload();
                     }};
  const auto loading = ZQ_GlobalData::LoadingRoot();
  // With no loading screen there is nowhere to show the message, so the retry starts at once.
  if (!loading) return retry();
  loading->ShowAlert("游戏资源更新失败，请检查网络后重试。", retry, kRetrySeconds);
}

void ZQ_LobbyMain::OnAssetLoadStart() {
  REPLACEABLE(this);
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->ShowLoading("疯狂加载中...");
  LuaSceneMainScript::OnAssetLoadStart();
}

void ZQ_LobbyMain::OnAssetLoadProcess(float percent) {
  REPLACEABLE(this, percent);
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->SetLoadingProgress(percent);
  LuaSceneMainScript::OnAssetLoadProcess(percent);
}

// Builds what depends on loaded assets. The root comes from a preloaded key, so it cannot be made
// earlier, and the base class is told after the root, the sound and the alert callbacks have been
// set up.
void ZQ_LobbyMain::OnAssetLoadFinish() {
  REPLACEABLE(this);
  QualityManager::InitQuality();
  RegisterService();
  CreateRoot();
  SetUpSceneSound();
  // Looked up by name, so a controller that is already there is not doubled.
  if (!Scene::Find("TextureStreamingController")) {
    GameObject::Create("TextureStreamingController")->Add<TextureStreamingController>();
  }
  ZQ_AlertPanel::exitGameFun = {this, &ZQ_LobbyMain::ExitGame};
  ZQ_AlertPanel::closeSocketFun = {this, &ZQ_LobbyMain::CloseSocket};
  ZQ_AlertPanel::exceptionExitFun = {this, &ZQ_LobbyMain::ExceptionExitFun};
  _resIsReady = true;
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->SetLoadingProgress(1);
  LuaSceneMainScript::OnAssetLoadFinish();
}

void ZQ_LobbyMain::CreateRoot() {
  const Ref<GameObject> root = Instantiate(kRootKey);
  if (!root) return;
  root->SetActive(true);
  ZQ_LbMainMediator& mediator = *ZQ_LbMainMediator::Instance();
  mediator.m_anchor = root->FindDeep("Anchor");
  mediator.m_centerAnchor = root->FindDeep("CenterAnchor");
  mediator.m_centerAnchor2 = root->FindDeep("CenterAnchor2");
  mediator.m_bottomAnchor = root->FindDeep("BottomAnchor");
  mediator.m_topAnchor = root->FindDeep("TopAnchor");
  mediator.m_leftAnchor = root->FindDeep("LeftAnchor");
  mediator.m_rightAnchor = root->FindDeep("RightAnchor");
  // Sits on the root, so the watch for a new day lives as long as the lobby's own objects.
  root->Add<NewDay>();
  // Has to follow the anchors above, because SwitchInput finds the event router through m_anchor.
  // UncoverLobby switches it on again.
  SwitchInput(false);
}

// Starts the time limit before the base class goes on, so that its part of the start is covered
// too.
void ZQ_LobbyMain::OnNetReady() {
  Later(&ZQ_LobbyMain::GiveUpWaiting, kLongestStartSeconds);
  LuaSceneMainScript::OnNetReady();
}

// A web request that fails is only logged, and the loading screen takes neither presses nor the back key.
void ZQ_LobbyMain::GiveUpWaiting() {
  // DestroyLoad has already run, or the lobby is gone: in both cases there is nothing left to give
  // up on.
  if (m_bCanCloseWindow || !ZQ_LbMainMediator::Instance()) return;
  // Cleared first, or DestroyLoad would return early and leave the loading screen over the
  // message.
  ZQ_GlobalData::ifSwitchRoom = false;
  DestroyLoad(false);
  ZQ_AlertPanel::GetInstance()->DisplayExceptionExit("当前无网络可用，请检查网络。", "");
}

bool ZQ_LobbyMain::IsLobbyResReady() {
  REPLACEABLE(this);
  return _resIsReady;
}

// Ends the loading phase: it unlocks the screen, allows the window to close and permits a change
// of scene. The loading screen itself goes half a second later, by way of UncoverLobby.
void ZQ_LobbyMain::DestroyLoad(bool needCacheLoad) {
  REPLACEABLE(this, needCacheLoad);
  m_bQuitAllGame = false;
  if (const auto mediator = ZQ_LbMainMediator::Instance()) {
    if (const auto lock = mediator->ScreenColliderPanel()) lock->UnlockScreen();
  }
  m_bCanCloseWindow = true;
  ZQ_InfullManager::GetInstance().loginAction = {this, &ZQ_LobbyMain::ExitGame};
  ZQ_GlobalData::canChangeScence = 1;
  // During a change of rooms the loading screen stays up, for the next room's loading.
  if (ZQ_GlobalData::ifSwitchRoom) return;
  // The id is kept so that OnDestroy can tell this timer from the others.
  loadTimeEventID = TimerManager::GetInstance().AddEvent({this, &ZQ_LobbyMain::UncoverLobby}, kUncoverSeconds);
}

void ZQ_LobbyMain::UncoverLobby() {
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->Hide();
  SwitchInput(true);
  // The timer has fired, so its id must not stay behind and match a later one in OnDestroy.
  loadTimeEventID = kNoTimer;
  // The music begins only now, or whoever just passes through would hear a burst of it.
  SoundManager& sound = SoundManager::GetInstance();
  if (!ZQ_GlobalData::ifSwitchRoomNotLoad && sound.GetPlayingMusicName().empty()) sound.PlayAudioItem("zq_bg", true);
}

// Outside a change of rooms the lobby is uncovered about 2.5 seconds after this call: 2 here and
// another 0.5 in DestroyLoad.
void ZQ_LobbyMain::LatterDestroyLoad() {
  REPLACEABLE(this);
  Log::Info("in LatterDestroyLoad");
  Later({this, [this] { DestroyLoad(false); }}, kLatterUncoverSeconds);
}

void ZQ_LobbyMain::RegisterService() {
  REPLACEABLE(this);
  ServiceLocator::Current->RegisterWithReflectionCache(RegisterInScene::LOBBY_SCENE);
}

void ZQ_LobbyMain::UnregisterService() {
  REPLACEABLE(this);
  ServiceLocator::Current->UnRegisterWithReflectionCache(RegisterInScene::LOBBY_SCENE);
  // The counterpart of the pool that Init creates.
  RenderTexturePool::ReleaseInstance();
}

void ZQ_LobbyMain::Destory() {
  REPLACEABLE(this);
  ZQ_GlobalData::needChangeAfterQuit = false;
  DispatcherUtil::DestorySocketDispatcher(ZQ_LBGlobalParam::m_strRoomListKey);
  // Dropped before the unloading below, since assets that are still referenced would not count as
  // unused.
  m_lisAssetBundle.clear();
  // The target is reset only when Guarded reports success; after a failure it keeps its value.
  if (Guarded("ZQ_LobbyMain.Destory", Content::UnloadUnused)) ZQ_GlobalData::g_LobbyToSomeWhere = -1;
}

// Takes the scene down from the outside in: the base class, music and network dispatchers first,
// then downloads and timers, and the mediator and services at the end.
void ZQ_LobbyMain::OnDestroy() {
  REPLACEABLE(this);
  LuaSceneMainScript::OnDestroy();
  MusicManage::Destroy();
  DispatcherUtil::DestroyAll();
  ZQ_ModuleDownloadUtil::OnLobbyDestroy();
  // CheckInstance is asked first, so that the teardown does not call on a manager that no longer
  // exists.
  if (ModuleManager::CheckInstance()) ModuleManager::GetInstance().CancelAll();
  ZQ_AtlasManager::ReleaseInstance();
  if (TimerManager::CheckInstance()) {
    TimerManager& timers = TimerManager::GetInstance();
    for (const int id : timers.GetAllEventID()) {
      // A pending timer for UncoverLobby is left alone. Once that has run, loadTimeEventID is
      // kNoTimer and the loop spares none.
      if (id != loadTimeEventID) timers.CancelEvent(id);
    }
  }
  // The message handlers are removed through the instance, so this must come before the release
  // below.
  if (const auto mediator = ZQ_LbMainMediator::Instance()) mediator->CleanNetMsgEvent();
  ZQ_LbMainMediator::ReleaseInstance();
  UnregisterService();
}
