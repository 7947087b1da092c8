/*
 * Brings a player from the lobby into a fish room and takes down the loading screen at the end.
 * Init builds the room's models, copies the session from the globals into them, and derives from
 * them the settings of two sockets and the names of the fish assets to fetch. The download
 * callbacks then report to the loading screen, choose what to preload, and pass the event on to
 * LuaSceneMainScript. Once the assets are loaded, either the tutorial starts or the usual entry
 * goes on. The global canChangeScence is set to -1 in Init and to 1 in DestroyLoad.
 */
#include "room/ZQ_GameMain.h"

#include "app/CenterServerManage.h"
#include "app/ModuleManager.h"
#include "app/QualityManager.h"
#include "assets/RenderTexturePool.h"
#include "data/config/Stringutil.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_LoadTipsProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/host/Application.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/FishSocketStages.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/GDUtil.h"
#include "net/session/GameRecord.h"
#include "room/backgrounds/ZQ_BaseBackGroundManager.h"
#include "room/camera/ZQ_CameraMediator.h"
#include "room/fish/entity/FishBuffs.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/net/ZQ_GameLogicMediator.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using Global = ZQ_GlobalData;
using Keys = std::vector<std::string>;

constexpr int kTutorialBegunRecord = 630;
constexpr int kGiveUpSeconds = 5;

void Append(Keys& list, const Keys& more) { list.insert(list.end(), more.begin(), more.end()); }

// The tutorial has a fixed list, whatever the room type. A room type without an entry gives an
// empty list, not an error.
Keys ModulesOfRoom() {
  if (Global::s_bNeedNewerGuide) return {"zq_common_base", "zq_gun", "zq_room_common", "luascript"};
  return ModuleManager::GetInstance().GetRoomModule(Global::m_serverRoomType).value_or(Keys());
}

// The super and energy rooms take four panels of their own and no option panel; the others take
// five.
Keys PanelsOfRoom() {
  if (Global::IsSuperRoom() || Global::IsEnergyRoomNewUI()) {
    return {"ZQ_PlaneInfoPanel_Super_prefab", "ZQ_PlayMainPanel_Super_prefab", "ZQ_OperationPanel_Super_prefab",
            "ZQ_AwardPoolPanel_Super_prefab"};
  }
  return {"ZQ_PlaneInfoPanel_prefab", "ZQ_PlayMainPanel_prefab", "ZQ_OperationPanel_prefab", "ZQ_OptionPanel_prefab",
          "ZQ_AwardPoolPanel_prefab"};
}

// For a room scene that is started directly, without the login.
void UseTestAccount() {
  Global::m_iUserId = CenterServerManage::m_iUserId;
  Global::m_szUserToken = CenterServerManage::m_szUserToken;
  Global::m_szIp = CenterServerManage::m_s_strServerIP;
  Global::m_iPort = CenterServerManage::m_s_iPort;
}

void LogSession() {
  Log::Info("userId:{}", Global::m_iUserId);
  Log::Info("m_szIp:{}", Global::m_szIp);
  Log::Info("m_iPort:{}", Global::m_iPort);
  Log::Info("m_roomStatus:{}", Global::m_serverRoomType);
  Log::Info("m_serverId:{}", Global::m_iServerID);
}

// Reads the addresses from the room's parameters, so GetConfData must have filled them before. The
// proxy is left to the callers, because the two sockets take theirs from different places. Each
// socket gets a decoder of its own.
DispatcherInitInfo SocketTo(const std::string& key, uint32_t port, uint32_t intranetPort) {
  const ZQ_GameGlobalParam& room = *GDUtil::GameGlobalParam();
  DispatcherInitInfo info;
  info.m_dispatcherKey = key;
  info.m_strIp = room.m_strIP;
  info.m_iPort = port;
  info.m_strIntranetIp = room.m_strIntranetIP;
  info.m_iIntranetPort = intranetPort;
  info.m_aesDec = std::make_shared<ZQ_FishAesDec>();
  return info;
}

}  // namespace

Ref<ZQ_BaseBackGroundManager> ZQ_GameMain::BackGroundManager() const { return backGroundManager_.get(); }

// Null while there is no room, so callers outside one can ask without checking first.
Ref<ZQ_BaseBackGroundManager> ZQ_GameMain::Backgrounds() {
  return GetInstance() ? GetInstance()->BackGroundManager() : nullptr;
}

Ref<Camera> ZQ_GameMain::FindCamera(const std::string& path) {
  const Ref<GameObject> object = Scene::Find(path);
  return object ? object->Get<Camera>() : nullptr;
}

// The order matters: InitBefore creates the models that GetConfData and CopyDataFromLobby write
// to, and SetRunData and PrepareRoomFishAsset read what GetConfData has stored, such as the keys,
// ports and room type.
void ZQ_GameMain::Init() {
  REPLACEABLE(this);
  m_luaScriptName = "ZQ_GameMain";
  ModuleNames = ModulesOfRoom();
  if (const auto loading = Global::LoadingRoot()) loading->Show();
  InitBefore();
  ChangeTips();
  GetConfData();
  SetRunData();
  CopyDataFromLobby();
  PrepareRoomFishAsset();

  curLoadScreenName = Scene::ActiveName();
  QualityManager::ChangeQualityLevel(QualityManager::GetCurrentQuality());
  if (ProjectorShadow) ProjectorShadow->SetActive(true);
  FindCameras();
  LuaSceneMainScript::Init();

  Global::canChangeScence = -1;
  if (Global::s_bNeedNewerGuide) GameRecord::getInstance()->SendRecord(Global::m_iUserId, kTutorialBegunRecord, 0);
  Global::GAME_STATE(GameState::Game);
  InitManager();
  QualityManager::SetPhysicsSetting(false);
  // Releasing before getting gives this room a new pool, with nothing kept from an earlier one.
  // The buff system below is renewed in the same way.
  RenderTexturePool::ReleaseInstance();
  RenderTexturePool::GetInstance();
  BuffSystem::ReleaseInstance();
  BuffSystem::GetInstance();
  Application::WantsToQuit().Add({this, &ZQ_GameMain::OnWantsToQuit});
}

void ZQ_GameMain::InitBefore() {
  REPLACEABLE(this);
  GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, ZQ_GameGlobalParam>(false);
}

void ZQ_GameMain::ChangeTips() {
  REPLACEABLE(this);
  const std::string& task = Global::g_szDailyTaskTips;
  // A daily task takes precedence; a random tip is shown only when there is none.
  const std::string tip = task.empty() ? ZQ_LoadTipsProfiles::GetRandomTips() : "每日任务：" + task;
  if (const auto loading = Global::LoadingRoot()) loading->SetLoadingTip(tip);
}

void ZQ_GameMain::GetConfData() {
  REPLACEABLE(this);
  // Must be read before UseTestAccount, which sets the user id. Otherwise a directly started scene
  // would log its session like one that came through the login.
  const bool hasUser = Global::m_iUserId != 0;
  if (!hasUser) UseTestAccount();
  // The address is reduced before SetGameInfo copies it to the room, since SocketTo takes it from
  // there.
  Global::m_szIp = Stringutil::ReduceSurplus(Global::m_szIp);

  ZQ_GameGlobalParam& room = *GDUtil::GameGlobalParam();
  room.SetGameInfo(Global::m_szIp, Global::m_iPort, Global::g_szIntranetIp, Global::g_iIntranetPort);
  room.m_iUserId = Global::m_iUserId;
  room.m_strUserToken = Global::m_szUserToken;
  room.m_iServerId = Global::m_iServerID;
  room.m_strVersionNum = "V2.0";
  room.m_iNowVerType = 1;
  room.m_iRoomType = Global::m_serverRoomType;
  Log::Info("{}", room.m_strKey);
  if (hasUser) LogSession();
}

// Appends to the command and mediator lists without clearing them, so a second call on the same
// object would enter the handlers twice.
void ZQ_GameMain::SetRunData() {
  REPLACEABLE(this);
  const ZQ_GameGlobalParam& room = *GDUtil::GameGlobalParam();
  m_mainInitInfo = SocketTo(room.m_strKey, room.m_iPort, room.m_iIntranetPort);
  m_mainInitInfo->m_strProxyIp = Global::g_szProxyIp;
  m_mainInitInfo->m_iProxyPort = Global::g_iProxyPort;
  m_mainCommandList.push_back(ZQ_GameLogicCommand::GetInstance());
  m_mainMediatorList.push_back(ZQ_GameLogicMediator::GetInstance());
  ConnectBull();
}

// Only prepares the second socket: it fills in the settings and adds the handler, but opens
// nothing here. The proxy comes from the room's parameters, while the main socket takes it from
// the globals.
void ZQ_GameMain::ConnectBull() {
  REPLACEABLE(this);
  const ZQ_GameGlobalParam& room = *GDUtil::GameGlobalParam();
  m_bullInitInfo = SocketTo(room.m_strBullKey, room.m_iBullPort, room.m_iIntranetBullPort);
  m_bullInitInfo->m_strProxyIp = room.m_strProxyIP;
  m_bullInitInfo->m_iProxyPort = room.m_iProxyPort;
  m_bullCommandList.push_back(std::make_shared<BulletGameLogic>());
}

// Gives the player's model the lobby's values to start with. The maximum bet goes into both the
// current value and the one kept as the server's, so the two begin equal.
void ZQ_GameMain::CopyDataFromLobby() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  me.m_iCurExpValue = Global::g_iKelvoExperience;
  me.m_iCurExpLevel = Global::g_iKelvoLevel;
  me.m_iIntegral(Global::g_iIntegral);
  me.SetRealGold(Global::g_iMoney);
  me.m_iCurMaxBetValue(Global::g_iCurMaxBetValue);
  me.m_iCurMaxBetValue_Sever = Global::g_iCurMaxBetValue;
  me.m_iQuibPoint(Global::g_iQuibPoint);
}

// Turns the ids of the special, award and normal fish into asset names, so 178 becomes
// "178_prefab". A room type without a profile adds nothing.
void ZQ_GameMain::PrepareRoomFishAsset() {
  REPLACEABLE(this);
  const auto room = ZQ_RoomProfiles::GetRoomAttri(GDUtil::GameGlobalParam()->m_iRoomType);
  if (!room) return;
  for (const auto* ids : {&room->m_listSpeFishId, &room->m_listAwardFishID, &room->m_listNormalFishId}) {
    for (const int id : *ids) DonwloadAssetKeys.push_back(fmt::format("{}_prefab", id));
  }
}

// A camera that is already set is kept, and only an empty one is looked up. A 3D room uses one
// fish camera, the others three layers. The gun and story board cameras are looked up anew each
// time and are null if their object is absent.
void ZQ_GameMain::FindCameras() {
  const auto fill = [](Ref<Camera>& camera, const std::string& path) {
    if (!camera) camera = FindCamera(path);
  };
  if (Global::Is3DRoom()) {
    fill(m_mainThreeCamera, "FishThreeCamera");
  } else {
    fill(m_topCamera, "FishThreeCamera/Top");
    fill(m_middleCamera, "FishThreeCamera/Middle");
    fill(m_bottomCamera, "FishThreeCamera/Bottom");
  }
  m_fishGunCamera = FindCamera("FishGunCamera");
  m_storyBoardEffectCamera = FindCamera("FishThreeCamera/StoryBoardEffectCamera");
}

void ZQ_GameMain::InitManager() {
  REPLACEABLE(this);
  // Reuses a mediator that is already on the object, so there is no second one.
  m_cm = gameObject->GetOrAdd<ZQ_CameraMediator>();
  m_cm->Init();
}

void ZQ_GameMain::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  REPLACEABLE(this, totalDownloadCount, totalDownloadBytes);
  // The loading screen may be absent, so it is updated only if found; the base class gets the
  // event in either case.
  if (const auto loading = Global::LoadingRoot()) {
    loading->ShowDownloading(ZQ_LoadingRoot::kNoRoom);
    loading->OnModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
  }
  LuaSceneMainScript::OnModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
}

void ZQ_GameMain::OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes, int64_t currentBytes) {
  REPLACEABLE(this, totalCount, currentCount, totalBytes, currentBytes);
  if (const auto loading = Global::LoadingRoot()) {
    loading->OnModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
  }
  LuaSceneMainScript::OnModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
}

// On failure the player goes back to the lobby, through an alert if there is a loading screen and
// at once if not. The preload names below and the call to the base class follow in both cases, so
// the base class learns of a failure too.
void ZQ_GameMain::OnModuleDownloadOver(bool isSucceed) {
  REPLACEABLE(this, isSucceed);
  if (isSucceed) {
    Global::isIntoGame = true;
    // This assignment replaces the list, so it has to come before the names that are appended. An
    // ordinary room outside the tutorial ends with 19: five panels, two more here, eight coin
    // effects and four gold models. The tutorial adds five.
    m_preloadAssetList = PanelsOfRoom();
    Append(m_preloadAssetList, {"1604_prefab", "ZQ_SpecialBossComePanel_prefab"});
  } else if (const auto loading = Global::LoadingRoot()) {
    loading->ShowAlert("网络异常，请重试", {this, &ZQ_GameMain::ReturnLobby}, kGiveUpSeconds);
  } else {
    ReturnLobby();
  }
  if (Global::s_bNeedNewerGuide) {
    Append(m_preloadAssetList, {"ZQ_FairyDragonTurntablePanel_prefab", "1507_prefab", "186_prefab",
                                "ZQ_ui_jinlong_prefab", "ZQ_ui_jinlong_2_prefab"});
  }
  PreloadGoldCoin();
  LuaSceneMainScript::OnModuleDownloadOver(isSucceed);
}

// Power rooms have three coin effects of their own in place of the usual eight; the four gold
// models are loaded for both.
void ZQ_GameMain::PreloadGoldCoin() {
  REPLACEABLE(this);
  if (GDUtil::GameGlobalParam()->IsPowerRoom()) {
    Append(m_preloadAssetList,
           {"eff_jinbi_baochu_1_magic_prefab", "eff_jinbi_baochu_2_magic_prefab", "eff_jinbi_baochu_3_magic_prefab"});
  } else {
    Append(m_preloadAssetList,
           {"eff_jinbi_baochu_01_prefab", "eff_jinbi_baochu_02_prefab", "eff_jinbi_baochu_03_prefab",
            "eff_jinbi_baochu_05_prefab", "eff_jinbi_baochu_dead_prefab", "eff_jinbi_burst_1_prefab",
            "eff_jinbi_burst_2_prefab", "eff_jinbi_burst_3_prefab"});
  }
  Append(m_preloadAssetList, {"gold_2_prefab", "gold_4_prefab", "gold_5_prefab", "gold_3_prefab"});
}

void ZQ_GameMain::OnAssetLoadStart() {
  REPLACEABLE(this);
  if (const auto loading = Global::LoadingRoot()) loading->ShowLoading("疯狂加载中...");
  LuaSceneMainScript::OnAssetLoadStart();
}

void ZQ_GameMain::OnAssetLoadProcess(float percent) {
  REPLACEABLE(this, percent);
  if (const auto loading = Global::LoadingRoot()) loading->SetLoadingProgress(percent);
  LuaSceneMainScript::OnAssetLoadProcess(percent);
}

// The tutorial calls the Lua hook directly, with an empty table, and skips the base class's finish
// and the lobby messages. The other path goes through the base class and only then adds the lobby
// messages.
void ZQ_GameMain::OnAssetLoadFinish() {
  REPLACEABLE(this);
  OnResReady();
  if (Global::s_bNeedNewerGuide) {
    LuaOnAssetLoadFinish(LuaTable());
    StartTutorial();
  } else {
    // Holds a point in local time, in milliseconds, rather than a duration. It is taken before the
    // base class goes on, so that what happens there falls after it.
    Global::connectNeedTime = ticks::LocalNow() / ticks::kPerMs;
    LuaSceneMainScript::OnAssetLoadFinish();
    AddLobbyMsgDispatch();
  }
  if (const auto loading = Global::LoadingRoot()) loading->SetLoadingProgress(1);
}

void ZQ_GameMain::delayDestory() {
  REPLACEABLE(this);
  DestroyLoad();
}

void ZQ_GameMain::DestroyLoad() {
  REPLACEABLE(this);
  if (const auto loading = Global::LoadingRoot()) loading->Hide();
  // Reads the flag and clears it in one go, so one request leads to one return to the lobby and
  // does not carry over to the next room.
  if (std::exchange(Global::NEED_CUT_DOWN_WHEN_LINK_SUCCESS, false)) {
    Log::Info("DestroyLoad ReturnLobby");
    ReturnLobby();
  } else {
    // Set only when the player stays: from here on the payment manager's login action leads back
    // to the login.
    ZQ_InfullManager::GetInstance().loginAction = &ZQ_AlertPanel::BackToLogin;
  }
  // Reached on both paths, so the -1 from Init is lifted even when the player is sent back.
  Global::canChangeScence = 1;
  // A scene without a UICamera is accepted and left as it is. The event router is not on a fixed
  // path but is searched for from the camera upwards.
  if (const Ref<GameObject> uiCamera = Scene::Find("UICamera")) uiCamera->GetAbove<UIEventRouter>()->SetEnabled(true);
}
