/*
 * Runs the aquarium scene from its loading screen to its exit. Init opens the web channel and
 * creates the mediators; once the assets are in, OnAssetLoadFinish builds the panels and fills the
 * mediator's slots with them, and DestroyLoad takes the waiting tip down and allows the window to
 * close. There are separate ways out: ExitGame tells the server and lets its reply load the lobby,
 * ExceptionExitFun loads the lobby directly, and OnWantsToQuit decides whether the application may
 * close. ExitGame and TryToClose both hold back while Me().CheckRecord() reports records still to
 * be sent.
 */
#include "pets/scene/ZQ_FishPetMain.h"

#include "app/CenterServerManage.h"
#include "app/ServiceLocator.h"
#include "app/sound/MusicManage.h"
#include "app/sound/SceneSound.h"
#include "app/util/TimeUtil.h"
#include "assets/AssetsUtil.h"
#include "data/global/GameIds.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_LoadTipsProfiles.h"
#include "engine/content/Template.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/host/Application.h"
#include "engine/host/Device.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIPanel.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/DispatcherUtil.h"
#include "net/http/WebChannel.h"
#include "net/session/GDUtil.h"
#include "pets/awards/ZQ_FPAwardPanel.h"
#include "pets/awards/ZQ_FPContinousLoginPanel.h"
#include "pets/awards/ZQ_FPDropPanel.h"
#include "pets/awards/ZQ_FPUpgradePanel.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/bowl/ZQ_FPFishTypePanel.h"
#include "pets/friends/ZQ_FPFriendLottPanel.h"
#include "pets/friends/ZQ_FPFriendPanel.h"
#include "pets/friends/ZQ_FPFriendVisitPanel.h"
#include "pets/friends/ZQ_FPRankingListPanel.h"
#include "pets/guide/ZQ_FPNewGuiderPanel.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/hud/ZQ_FPNoticePanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/PetDay.h"
#include "pets/scene/ZQ_FPFishMediator.h"
#include "pets/scene/ZQ_FPGlobalUIConfInfo.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"
#include "pets/ship/ZQ_FPShipTaskPanel.h"
#include "pets/shop/ZQ_FPBackPackPanel.h"
#include "pets/shop/ZQ_FPBuyFishPanel.h"
#include "pets/shop/ZQ_FPExchangePanel.h"
#include "pets/shop/ZQ_FPShopPanel.h"
#include "room/camera/CameraService.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/framework/UIReflection.h"

using pets::Me;

namespace {

constexpr int kGiveUpSeconds = 5;
constexpr double kLatterUncoverSeconds = 2;
constexpr double kSecondsUntilShown = 1;  // that the aquarium is still being asked for
constexpr double kExitRetrySeconds = 0.1;
// With 0.1 seconds between tries, that is about 2 seconds in all.
constexpr int kMostClosingRetries = 20;  // a dead line keeps no window open

// The background's template is placed for a screen of this shape.
constexpr float kAuthoredAspect = 5 / 3.f;
constexpr Vec3 kBackgroundPlace{0, 0, 80};
constexpr float kWideBackgroundScale = 11;

void RegisterCamera() {
  const Ref<Camera> camera = Scene::Find("FishWorldCamera")->Get<Camera>();
  ServiceLocator::Current->Get<ICameraService>()->AddBaseCamera(
      camera, {.Depth = 0, .EnablePP = true, .EnableMSAA = true, .Camera = camera});
}

void CreateBackground() {
  const Ref<GameObject> background = AssetsUtil::Instantiate("bg_fp_1_prefab");
  background->SetActive(true);
  // A screen of 1280 by 768 has the authored shape and keeps the template's own place. One of 1920
  // by 1080, about 1.78, is moved.
  if (Screen::Aspect() != kAuthoredAspect) background->SetLocalPosition(kBackgroundPlace);
  if (ZQ_GlobalData::needChangeBg()) background->SetLocalScale(Vec3(kWideBackgroundScale));
}

// Puts the component of the slot's type into the slot. Other types fail the cast and are passed
// over, the last match wins, and without a match the slot stays as it was.
template <class Panel>
void Fill(Ref<Panel>& slot, const std::vector<Ref<Component>>& components) {
  for (const Ref<Component>& component : components) {
    if (const Ref<Panel> panel = component.As<Panel>()) slot = panel;
  }
}

}  // namespace

void ZQ_FishPetMain::Init() {
  ModuleNames = {"fishpet"};
  // Stays at -1 until DestroyLoad sets it to 1.
  ZQ_GlobalData::canChangeScence = -1;
  // On Windows, OnWantsToQuit refuses to close until DestroyLoad turns this on.
  m_bCanCloseWindow = false;
  ZQ_FPHttpMsgReq::m_sendMsgTime = TimeUtil::SteadySeconds();
  ZQ_FPHttpMsgReq::ClearReqMsg();
  // There may be no loading screen, so each use of _loadingRoot tests it first.
  _loadingRoot = ZQ_GlobalData::LoadingRoot();
  if (_loadingRoot) _loadingRoot->Show();
  InitBefore();
  m_preloadAssetList = ZQ_FPGlobalUIConfInfo::GetPreloadPanel();
  Application::WantsToQuit().Add({this, &ZQ_FishPetMain::OnWantsToQuit});
}

void ZQ_FishPetMain::InitBefore() {
  GDUtil::init<ZQ_FPPlayerNode, ZQ_FPTableItem, ZQ_FPGlobalParam>(true);
  Me().BeginScene();
  pets::Params().BeginScene();
  ChangeTips();
  // Comes last because it writes the game and server details into the parameters on which
  // BeginScene has just run.
  SetRunData();
}

void ZQ_FishPetMain::ChangeTips() {
  if (_loadingRoot) _loadingRoot->SetLoadingTip(ZQ_LoadTipsProfiles::GetRandomTips());
}

void ZQ_FishPetMain::SetRunData() {
  // An id of 0 means that none has been set yet. The token is taken together with the id, so that
  // both belong to the same user.
  if (ZQ_GlobalData::m_iUserId == 0) {
    ZQ_GlobalData::m_iUserId = CenterServerManage::m_iUserId;
    ZQ_GlobalData::m_szUserToken = CenterServerManage::m_szUserToken;
  }
  ZQ_FPGlobalParam& params = pets::Params();
  params.m_iGameId = kFishingGameId;
  params.m_iServerId = 0;
  params.m_strVersionNum = "V2.0";
  params.SetGameInfo(CenterServerManage::m_urlWebUrl, CenterServerManage::m_urlWebBackUrl);

  // The channel is opened from the parameters, so they have to be filled in above this line.
  m_mainInitInfo = OpenWebChannel(params);
  m_mainCommandList.push_back(std::make_shared<ZQ_FPMainCommand>());
  // The mediator exists from here on, but its panel slots stay empty until OtherInitMediator fills
  // them. Code that can run in between has to test a slot before using it.
  m_mainMediatorList.push_back(ZQ_FPMainMediator::CreateInstance(this));
  m_mainMediatorList.push_back(ZQ_FPFishMediator::CreateInstance());
}

void ZQ_FishPetMain::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  if (!_loadingRoot) return;
  _loadingRoot->ShowDownloading(ZQ_LoadingRoot::kNoRoom);
  _loadingRoot->OnModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
}

void ZQ_FishPetMain::OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes,
                                              int64_t currentBytes) {
  if (_loadingRoot) _loadingRoot->OnModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
}

// Without its module the scene never opens its channel, so there is no server to take leave of.
void ZQ_FishPetMain::OnModuleDownloadOver(bool isSucceed) {
  SceneMainScript::OnModuleDownloadOver(isSucceed);
  if (isSucceed) return;
  // With no loading screen there is nowhere to show the alert, so the scene goes to the lobby at
  // once.
  if (!_loadingRoot) return ExceptionExitFun();
  _loadingRoot->ShowAlert("网络异常，请重试", {this, &ZQ_FishPetMain::ExceptionExitFun}, kGiveUpSeconds);
}

void ZQ_FishPetMain::OnAssetLoadStart() {
  if (_loadingRoot) _loadingRoot->ShowLoading("疯狂加载中...");
}

void ZQ_FishPetMain::OnAssetLoadProcess(float percent) {
  if (_loadingRoot) _loadingRoot->SetLoadingProgress(percent);
}

void ZQ_FishPetMain::OnAssetLoadFinish() {
  // Comes before RegisterCamera, which fetches the camera service from this locator.
  ServiceLocator::Current->RegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
  RegisterCamera();
  CreateBackground();
  SetUpSceneSound();
  CreateInterface();
  // These callbacks are static and shared with the alert dialogs, so the scene puts its own in
  // place. OnApplicationPause leaves through exitGameFun as well.
  ZQ_AlertPanel::exitGameFun = {this, &ZQ_FishPetMain::ExitGame};
  ZQ_AlertPanel::closeSocketFun = {this, &ZQ_FishPetMain::CloseSocket};
  ZQ_AlertPanel::exceptionExitFun = {this, &ZQ_FishPetMain::ExceptionExitFun};
  gameObject->Add<PetDay>();
  if (_loadingRoot) _loadingRoot->Hide();
  // DestroyLoad cancels this call, so if the aquarium is ready within a second the player sees no
  // waiting tip.
  Later(&ZQ_FishPetMain::ShowThatItWaits, kSecondsUntilShown);
  // The base class goes on only now, when the panels, the mediator's slots and the exit callbacks
  // are in place.
  SceneMainScript::OnAssetLoadFinish();
}

void ZQ_FishPetMain::ShowThatItWaits() {
  // A static tip does not fade, and it keeps the ordinary waiting notice away. It stays until
  // DestroyLoad hides it.
  ZQ_FPMainMediator::Instance()->m_pFPSendingMsgPanel->DisplayStaticTips("服务器连接中...");
}

void ZQ_FishPetMain::CreateInterface() {
  const Ref<GameObject> root = AssetsUtil::Instantiate(ZQ_FPGlobalUIConfInfo::kRootKey);
  root->SetActive(true);
  // Each panel goes under the anchor its entry names. Names, activity and layers are all set
  // before UIViewAddScript is given the finished tree.
  for (const ZQ_SonPanelInfo& entry : ZQ_FPGlobalUIConfInfo::GetAllSonPanel()) {
    const Ref<GameObject> panel = AssetsUtil::Instantiate(entry.m_path, root->FindDeep(entry.m_anchorName));
    panel->name = entry.m_name;
    panel->SetActive(true);
    panel->SetLocalScale(Vec3(1));
    panel->SetLayerOfTree(kUILayer);
  }
  const auto panels = UIReflection::UIViewAddScript(root->GetAllBelow<UIPanel>(), "Kelvaro.FishPet");
  // The slots are filled before any panel starts, so a panel's Start can already reach the others
  // through the mediator.
  OtherInitMediator(panels);
  for (const Ref<Component>& panel : panels) panel->Start();  // now, so that none shows for a frame before it hides
}

void ZQ_FishPetMain::OtherInitMediator(const std::vector<Ref<Component>>& lisComponents) {
  ZQ_FPMainMediator& mediator = *ZQ_FPMainMediator::Instance();
  Fill(mediator.m_pFPOperationPanel, lisComponents);
  Fill(mediator.m_pFPAquariumPanel, lisComponents);
  Fill(mediator.m_pFPFishInfoPanel, lisComponents);
  Fill(mediator.m_pFPSendingMsgPanel, lisComponents);
  Fill(mediator.m_pFPShopPanel, lisComponents);
  Fill(mediator.m_pFPBuyFishPanel, lisComponents);
  Fill(mediator.m_pFPAquariumInfoPanel, lisComponents);
  Fill(mediator.m_pFPBackPackPanel, lisComponents);
  Fill(mediator.m_pFPFishTypePanel, lisComponents);
  Fill(mediator.m_pFPUpgradePanel, lisComponents);
  Fill(mediator.m_pFPNewGuiderPanel, lisComponents);
  Fill(mediator.m_pFPAwardPanel, lisComponents);
  Fill(mediator.m_pFPContinueLoginPanel, lisComponents);
  Fill(mediator.m_pFPShipTaskPanel, lisComponents);
  Fill(mediator.m_pFPExchangePanel, lisComponents);
  Fill(mediator.m_pFPShipTaskEntryPanel, lisComponents);
  // The mediator has no slot for the drop panel, which is kept in its own static instead.
  Fill(ZQ_FPDropPanel::m_instance, lisComponents);
  Fill(mediator.m_pFPRankingListPanel, lisComponents);
  Fill(mediator.m_pFPFriendPanel, lisComponents);
  Fill(mediator.m_pFPFriendLottPanel, lisComponents);
  Fill(mediator.m_pFPFriendVisitPanel, lisComponents);
  Fill(mediator.m_pFPNoticePanel, lisComponents);
}

void ZQ_FishPetMain::DestroyLoad() {
  // The waiting tip may still be pending or may already be up. The cancel deals with the first
  // case and the hiding below with the second.
  CancelLater(&ZQ_FishPetMain::ShowThatItWaits);
  if (const auto waiting = ZQ_FPMainMediator::Instance()->m_pFPSendingMsgPanel) waiting->HideStaticTips();
  // From here on, a request to close the window on Windows leads to the question about leaving,
  // and no longer to a plain refusal.
  m_bQuitAllGame = false;
  m_bCanCloseWindow = true;
  ZQ_InfullManager::GetInstance().loginAction = {this, &ZQ_FishPetMain::backLogin};
  ZQ_GlobalData::canChangeScence = 1;
}

void ZQ_FishPetMain::LatterDestroyLoad() { Later(&ZQ_FishPetMain::DestroyLoad, kLatterUncoverSeconds); }

void ZQ_FishPetMain::Update() {
  SceneMainScript::Update();
  ZQ_FPHttpMsgReq::Update();
  // While the loading screen covers the scene, the Back key does nothing.
  const bool covered = _loadingRoot && _loadingRoot->gameObject->ActiveSelf();
  // GoBack is tried only after the key is down and the scene uncovered. If it takes the key, the
  // player stays; otherwise the key asks to leave.
  if (Input::KeyDown(Key::Back) && !covered && !UIEventRouter::GoBack()) AskToLeave();
}

void ZQ_FishPetMain::AskToLeave() {
  if (pets::Params().g_iInitLeftSteps > 0) return GetInstance()->ExceptionExitFun();  // nothing has begun yet
  // OnLeave only sets a flag. The question appears later, once the queues are empty, the records
  // are reported and the pets' states have been fetched.
  if (const auto requests = ZQ_FPMainMediator::Instance()->m_pFPSendingMsgPanel) requests->OnLeave();
}

// Elsewhere than on Windows a window closes without a question.
bool ZQ_FishPetMain::OnWantsToQuit() {
  if (Device::platform != RuntimePlatform::Windows) return TryToClose();
  // This test has to come before the next one, which uses a panel slot that is empty until the
  // interface has been built.
  if (!m_bCanCloseWindow) return false;
  // A guide on the screen blocks closing as well.
  if (ZQ_FPMainMediator::Instance()->m_pFPNewGuiderPanel->gameObject->ActiveSelf()) return false;
  if (!m_bQuitAllGame) AskToLeave();
  // The first request to close normally returns false and only brings up the question. The window
  // may close once m_bQuitAllGame is set.
  return m_bQuitAllGame;
}

// The server must hear what the pets have eaten. Until it has, the window stays open and asks again.
bool ZQ_FishPetMain::TryToClose() {
  // After 20 tries the window closes whatever is left to report. The count is tested first, so
  // CheckRecord is not called again by then.
  if (closingRetries_ == kMostClosingRetries || !Me().CheckRecord()) return true;
  ++closingRetries_;
  // The player may ask to close again while a retry is pending. Cancelling the old one keeps a
  // single retry under way, so the count does not rise faster than time passes.
  CancelLater(&Application::RequestQuit);
  Later(&Application::RequestQuit, kExitRetrySeconds);
  return false;
}

void ZQ_FishPetMain::OnApplicationPause(bool paused) {
  Log::Info("OnApplicationPause {}", paused);
  const int64_t now = ticks::UtcSeconds();
  if (paused) {
    m_pauseTime = now;
  } else if (m_pauseTime != 0 && now - m_pauseTime > ZQ_FPHttpMsgReq::kLongestIdleSeconds) {
    ZQ_AlertPanel::exitGameFun();
  }
}

// Pets go on eating while the confirmation is up, and the server must hear of that before the player goes.
void ZQ_FishPetMain::ExitGame() {
  // A call from outside may come while a retry is pending, and this leaves only one chain of
  // retries.
  CancelLater(&ZQ_FishPetMain::ExitGame);
  // Keeps a further call from sending a second quit request.
  if (ZQ_FPHttpMsgReq::MsgTypeWhetherSendReq(ZQ_FPMsgType::AQUARIUM_QUIT_REQ)) return;
  // Nothing below runs until the records are reported, so the tips for the lobby are worked out
  // from the pets' final state.
  if (Me().CheckRecord()) return Later(&ZQ_FishPetMain::ExitGame, kExitRetrySeconds);
  ZQ_GlobalData::SetPetHarvestTips(Me().GetMinMatureLeftTime());
  ZQ_GlobalData::SetPetHungryTips(Me().IsPetInBowlHungry());
  ZQ_GlobalData::g_bAquariumReturnLobby = true;
  ZQ_FPHttpMsgReq::SendAquariumQuitReq();
  ZQ_GlobalData::g_iArenaType = 0;
  // Stops the sending panel from letting a queued request follow the quit request, and makes it
  // show the wait. The reply then loads the lobby through OnGetAquariumQuitRes.
  Me().m_bSendingMessage = true;
}

// Sends no quit request, unlike ExitGame, and so works without an open channel.
void ZQ_FishPetMain::ExceptionExitFun() { Scene::Load("ZQ_Lobby"); }

void ZQ_FishPetMain::backLogin() { ZQ_AlertPanel::BackToLogin(); }

void ZQ_FishPetMain::OnDestroy() {
  if (IsPending(&Application::RequestQuit)) {  // the scene takes its pending calls along
    // With the count at its limit, TryToClose agrees at once instead of scheduling a retry that
    // would be lost with the scene.
    closingRetries_ = kMostClosingRetries;
    Application::RequestQuit();
  }
  SceneMainScript::OnDestroy();
  ZQ_GlobalData::g_bAquariumFriendOperation = false;  // a new day allows the help anew, and loads the scene anew
  DispatcherUtil::DestorySocketDispatcher(ZQ_LBGlobalParam::m_strRoomListKey);
  MusicManage::Destroy();
  // Instance() gives null from here on, so nothing that reaches the panels through it may run
  // later.
  ZQ_FPMainMediator::ReleaseInstance();
  ZQ_FPFishMediator::ReleaseInstance();
  // Undoes the registration made in OnAssetLoadFinish.
  ServiceLocator::Current->UnRegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
}
