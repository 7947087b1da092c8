/*
 * Drives the client from the login to the lobby. Awake clears what the last session left and sets
 * up the models, Run builds the state machine and enters its first node, and Update passes each
 * tick on to it. EnterLobby loads the script module and returns; an event later calls
 * FinishScriptDownload, which offers a retry or releases the manager and loads the lobby scene.
 */
#include "login/LoginManager.h"

#include "app/CenterServerManage.h"
#include "app/SceneMainScript.h"
#include "app/sound/MusicManage.h"
#include "assets/AssetsUtil.h"
#include "assets/OldGameObjectPool.h"
#include "data/global/GameIds.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_LoadTipsProfiles.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "events/EventUtils.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/safe/SecondPasswordGate.h"
#include "login/ZQ_LoadingRoot.h"
#include "login/nodes/CheckResourcesForLoginScene.h"
#include "login/nodes/DoLoginMsgLogic.h"
#include "login/nodes/GetInfoFromServer.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "net/session/GDUtil.h"
#include "net/session/GameHeartBeat.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/guns/OwnedGear.h"
#include "trade/shop/ZQ_ShopPanel.h"

namespace {

using ModuleEventDefine::OnModuleDownloadOver;

constexpr int kSecondsToRetry = 5;

// What is to open, to be bought or to be told, once a reply or a panel allows it.
void ForgetWaiting() {
  SecondPasswordGate::ForgetWaiting();
  ZQ_LbAccountCertificationPanel::m_iWaitForCrgeItemID = ZQ_LbAccountCertificationPanel::kNoItem;
  ZQ_ShopPanel::autoOpen = false;
  owned_gear::replaced.clear();
  ZQ_GlobalData::dropState = -1;
}

// So that whoever logs in next begins clean.
void EndSession() {
  const Ref<GameHeartBeat> heartBeat = GameHeartBeat::GetInstance();
  heartBeat->CloseHeartBeat();
  heartBeat->CloseFCM();
  ZQ_GlobalData::ForgetAccount();
  GDUtil::ForgetModels();
  ForgetWaiting();
}

// Relies on the addresses and the version in CenterServerManage, so its file must have been
// loaded, as Boot::Awake does.
void SetUpModels() {
  GDUtil::init(false);
  FactoryGlobalParams& params = *GDUtil::globalParams();
  params.m_iGameId = kFishingGameId;
  params.SetGameInfo(CenterServerManage::m_urlWebUrl, CenterServerManage::m_urlWebBackUrl);
  params.m_strVersionNum = CenterServerManage::m_fClientVersion;
}

}  // namespace

void LoginManager::Awake() {
  REPLACEABLE(this);
  ZQ_LbMainMediator::ReleaseInstance();
  OldGameObjectPool::Release();
  ZQ_LbHttpMsgReq::NoteSendTime();
  // Cleared when a login begins, so it doesn't matter how the last session ended. The old models
  // are forgotten before SetUpModels prepares the new ones.
  EndSession();
  SetUpModels();
  ZQ_GlobalData::g_tranformPid = str::Parse<int>(ZQ_GlobalData::g_pid);
  _loadingRoot = ZQ_GlobalData::LoadingRoot();
}

void LoginManager::Run() {
  REPLACEABLE(this);
  // The exchange returns the old flag and sets it: the first call sees false and goes on, a later
  // one sees true and leaves the running machine alone.
  if (std::exchange(_isRun, true)) return;
  _loginStateContext.DefaultPackageName = ZQ_GlobalData::DEAFULT_PACKAGE_NAME();
  _loginStateContext.AssetTags = {"login", "luascript", "GameConfig"};
  _loginStateContext.LoadingRoot = _loadingRoot;
  _stateMachine.emplace(*this, _loginStateContext);
  _stateMachine->AddNodes<CheckResourcesForLoginScene, DisplayLoginPanel, DoLoginMsgLogic, LoginLogicPrepare,
                          GetInfoFromServer>();
  // The order of the list above is not the order of running: the login begins with the fourth
  // node.
  _stateMachine->ChangeState<LoginLogicPrepare>();
}

void LoginManager::Update() {
  // Updates may come before Run has made the machine.
  if (_stateMachine) _stateMachine->Update();
}

void LoginManager::EnterLobby() {
  REPLACEABLE(this);
  _loadingRoot->ShowLoading("疯狂加载中...");
  _loadingRoot->SetLoadingTip(ZQ_LoadTipsProfiles::GetRandomTips());
  ZQ_GlobalData::LoadModuleConf();
  LoadLuaScriptModule();
}

void LoginManager::LoadLuaScriptModule() {
  REPLACEABLE(this);
  // A second call while a download is running finds the listener in place and doesn't add another,
  // which would finish the login twice.
  if (!_onDownloadOver) {
    _onDownloadOver = {this, &LoginManager::FinishScriptDownload};
    EventUtils::AddListener<OnModuleDownloadOver>(_onDownloadOver);
  }
  ModuleManager::GetInstance().LoadModule({"luascript"}, Borrowed(_loadingRoot.Get()));
}

void LoginManager::FinishScriptDownload(const OnModuleDownloadOver& over) {
  // Removed on failure as well as on success. The emptied member lets a retry register again.
  EventUtils::RemoveListener<OnModuleDownloadOver>(std::exchange(_onDownloadOver, nullptr));
  if (!over.IsSuccess) {
    return _loadingRoot->ShowAlert("更新资源失败，请重试！", {this, &LoginManager::LoadLuaScriptModule},
                                   kSecondsToRetry);
  }
  if (const auto modules = AssetsUtil::GetAsset<TextAsset>("moduleConfig_json")) {
    ModuleManager::GetInstance().ParseConfig(modules->text);
  }
  // The manager is released here, so no member may be used after this line.
  ReleaseInstance();
  Scene::Load(kLobbyScene);
}

void LoginManager::Clean() {
  REPLACEABLE(this);
  SceneLife::ReleaseServices();
  MusicManage::Destroy();
  // Let go of before Clear, so that Clear can't reach the loading screen, which the next scene
  // still shows.
  _loginStateContext.LoadingRoot = nullptr;
  _loginStateContext.Clear();
}
