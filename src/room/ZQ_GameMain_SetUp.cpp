/*
 * Builds the room once its assets are loaded. OnResReady registers the scene's services, creates
 * the interface, stacks the cameras and ends in InitFinal, which adds backgrounds, schedule and
 * the managers of coming fish. After that either the tutorial or the ordinary game attaches its
 * connections. The order matters, as later steps use the main camera, the mediator and the
 * services that earlier ones provide.
 */
#include "app/sound/MusicManage.h"
#include "app/sound/SceneSound.h"
#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/http/WebChannel.h"
#include "net/session/GDUtil.h"
#include "net/session/GameRecord.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/ZQ_CommonBackGroundManager.h"
#include "room/backgrounds/ZQ_OldBackGroundManager.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"
#include "room/backgrounds/lava/ZQ_RongYanRoomBGManager.h"
#include "room/backgrounds/machine/ZQ_MachineRoomBGManager.h"
#include "room/backgrounds/plane/ZQ_PlaneBGManager.h"
#include "room/backgrounds/ruin/ZQ_RuinRoomBGManager.h"
#include "room/camera/CameraService.h"
#include "room/camera/CameraShakeService.h"
#include "room/fish/coming/FishComingManager.h"
#include "room/fish/coming/ShowFishComeManager.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/net/ZQ_GameMainCommand.h"
#include "room/schedule/ScheduleTables.h"
#include "room/tutorial/GuidanceSystem.h"
#include "room/tutorial/Tutorial.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/QualityListener.h"

namespace {

using Global = ZQ_GlobalData;

// Greater than the three overlay depths in the header (10, 15 and 30), which puts the base camera
// behind them.
constexpr int kBaseCameraDepth = 50;
constexpr int kAssetsReadyRecord = 720;
// InitFinal adds the source under this name and Silence turns it down by the same name.
constexpr const char* kSecondsSource = "secondsEff";

void HandOverAnchors(ZQ_UIMediator& mediator, const GameObject& root) {
  mediator.m_anchor = root.FindDeep("Anchor");
  mediator.m_centerAnchor = root.FindDeep("CenterAnchor");
  mediator.m_bottomAnchor = root.FindDeep("BottomAnchor");
  mediator.m_topRightAnchor = root.FindDeep("TopRightAnchor");
  mediator.m_topLeftAnchor = root.FindDeep("TopLeftAnchor");
}

void Silence() {
  SoundManager::GetInstance().StopMusic();
  MusicManage::Change2DEffMusicVolum(0);
  MusicManage::ChangeOtherMusicVolum(kSecondsSource, 0);
  SoundManager::GetInstance().EFFECT_VOLUME(0);
}

// Rooms named in the switch get their own manager, even if they would also count as 3D. The party
// room is recognised by the type in GameGlobalParam, not by the server's type used above it. A
// type that nothing here names gets the common manager.
std::shared_ptr<ZQ_BaseBackGroundManager> MakeBackGroundManager() {
  switch (Global::m_serverRoomType) {
    case ROOM_PLANE:
      return std::make_shared<ZQ_PlaneBGManager>();
    case ROOM_FOREST:
      return std::make_shared<ZQ_ForestRoomBGManager>();
    case ROOM_RUIN_PALACE:
      return std::make_shared<ZQ_RuinRoomBGManager>();
    case ROOM_MACHINE:
      return std::make_shared<ZQ_MachineRoomBGManager>();
    case ROOM_RONGYAN:
      return std::make_shared<ZQ_RongYanRoomBGManager>();
  }
  if (Global::Is3DRoom() || GDUtil::GameGlobalParam()->m_iRoomType == ROOM_PARTY) {
    return std::make_shared<ZQ_OldBackGroundManager>();
  }
  return std::make_shared<ZQ_CommonBackGroundManager>();
}

}  // namespace

void ZQ_GameMain::OnResReady() {
  REPLACEABLE(this);
  // Must precede the camera set-up, which takes its two services from this locator.
  ServiceLocator::Current->RegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
  const Ref<GameObject> root = Instantiate("JolviUI_li_prefab");
  root->SetActive(true);
  root->GetBelow<UIEventRouter>()->SetEnabled(false);  // until the loading screen ends
  // Needed by the next line, where it is the base camera of a flat room or an overlay in a 3D one.
  // AddWebChannel later hangs its centre on the same object.
  m_mainCamera = FindCamera("FishMainCamera");
  CameraServiceAddCamera(*root->Find<Camera>("UICamera"));
  SetUpSceneSound();

  // The mediator has to exist before the tutorial starts, since StartTutorial uses it without
  // asking.
  HandOverAnchors(*ZQ_UIMediator::CreateInstance(this), *root);
  // These callbacks are static, so they are set again for each room. The back key in bonus time
  // and a pause during fast matching both leave through exitGameFun.
  ZQ_AlertPanel::exitGameFun = {this, &ZQ_GameMain::ReturnLobby};
  ZQ_AlertPanel::closeSocketFun = {this, &ZQ_GameMain::CloseSocket};
  ZQ_AlertPanel::exceptionExitFun = &ZQ_AlertPanel::BackToLogin;  // the lobby's own ended with the lobby
  Instantiate(Content::LoadResource<Template>("prefab/FPSChecker"), root->FindDeep("TopLeftAnchor"));
  if (!Scene::Find("TextureStreamingController")) {
    GameObject::Create("TextureStreamingController")->Add<TextureStreamingController>();
  }
  InitFinal();
}

void ZQ_GameMain::CameraServiceAddCamera(Camera& uiCamera) {
  REPLACEABLE(this, uiCamera);
  ICameraService& cameras = *ServiceLocator::Current->Get<ICameraService>();
  // A 3D room draws the three camera at the bottom and lays m_mainCamera over it at depth 30. In a
  // flat room m_mainCamera is the base and the middle camera takes depth 30.
  const Ref<Camera> base = Global::Is3DRoom() ? m_mainThreeCamera : m_mainCamera;
  const auto describe = [&](Ref<Camera> camera, int depth) {
    return WYV_CameraData{.Depth = depth, .BaseCamera = base, .EnablePP = true, .EnableMSAA = true, .Camera = camera};
  };
  const auto stack = [&](Ref<Camera> overlay, int depth) {
    // A room may lack some of these cameras, and an empty reference is passed over.
    if (overlay) cameras.AddOverlayCamera(describe(overlay, depth));
  };
  // Goes before the overlays, because each of them names it as its BaseCamera. A flat room then
  // has, from back to front, the base at 50, the middle camera at 30, the gun at 15 and the
  // interface at 10.
  cameras.AddBaseCamera(base, describe(base, kBaseCameraDepth));
  stack(&uiCamera, UI_CAMERA_DEPTH);
  stack(m_fishGunCamera, UI_GUN_CAMERA_DEPTH);
  if (Global::Is3DRoom()) {
    stack(m_mainCamera, FISH_CAMERA_DEPTH);
    stack(base->gameObject->Find<Camera>("FishEffectCamera"), FISH_CAMERA_DEPTH);
  } else {
    stack(m_middleCamera, FISH_CAMERA_DEPTH);
  }
  ICameraShakeService& shaker = *ServiceLocator::Current->Get<ICameraShakeService>();
  shaker.AddCamera(base);
  // The middle camera has to shake along with the base, or the layers of a flat room would drift
  // apart.
  if (!Global::Is3DRoom()) shaker.AddCamera(m_middleCamera);
}

void ZQ_GameMain::InitFinal() {
  REPLACEABLE(this);
  ZQ_GameLogicCommand::GetInstance()->InitOtherCommand();
  InitBackGroundManager();
  // Added before Silence may run, which sets the volume of this very source.
  MusicManage::AddMusicSource(kSecondsSource, true);
  if (!Global::g_bPlayMusic) Silence();
  Global::g_bPlayerDead = false;
  // Static, so a value set in an earlier room would still hold and let the window close unasked.
  m_bQuitAllGame = false;
  LoadScheduleOfRoom(Global::m_serverRoomType);
  ZQ_InfullManager::GetInstance().ReportGameStateEvent(1);
  // The tutorial does not send this record.
  if (!Global::s_bNeedNewerGuide) GameRecord::getInstance()->SendRecord(Global::m_iUserId, kAssetsReadyRecord, 0);
  fishComingManager_ = GameObject::Create("FishComingManager")->Add<::FishComingManager>();
  GameObject::Create("ShowFishComeManager")->Add<ShowFishComeManager>();
}

void ZQ_GameMain::InitBackGroundManager() {
  REPLACEABLE(this);
  // Set before Init, so that whatever Init calls can already reach the new manager.
  backGroundManager_ = MakeBackGroundManager();
  backGroundManager_->Init();
}

// The tutorial plays offline: its main centre never links.
void ZQ_GameMain::StartTutorial() {
  const Ref<SimpleMsgDispatchCenter> center = gameObject->Add<SimpleMsgDispatchCenter>();
  center->Init(*m_mainInitInfo);
  center->AddCommand(m_mainCommandList);
  center->AddMediator(m_mainMediatorList);
  // The second argument keeps this centre from linking; AddWebChannel passes true there.
  center->StartAction(true, false);
  Global::bShowNewerGuide = false;
  ZQ_UIMediator::Instance()->AddNewer();
  ZQ_GameLogicCommand::GetInstance()->AddNewer();
  AddNewerGuideMsgDispatch();
  using Guidance = Kelvaro::Common::GuidanceSystem::GuidanceSystem;
  // Takes the line up at the stored step, so an interrupted tutorial need not begin again.
  Guidance::StartGuidance(Guidance::kNewcomersLine, tutorial::StoredStep());
}

void ZQ_GameMain::AddNewerGuideMsgDispatch() {
  REPLACEABLE(this);
  // The web channel is the default centre here, where the main one has no link. In the ordinary
  // game AddLobbyMsgDispatch adds it as a further one.
  AddWebChannel(true);
}

void ZQ_GameMain::AddLobbyMsgDispatch() {
  REPLACEABLE(this);
  AddWebChannel(false);
  ZQ_LbLuaMainMediator::GetInstance()->InitLuaMainMediator();
}

void ZQ_GameMain::AddWebChannel(bool isDefault) {
  // Sits on the camera's object, apart from the centre that StartTutorial adds to the room's own.
  // It needs m_mainCamera, so OnResReady must have run.
  const Ref<SimpleMsgDispatchCenter> center = m_mainCamera->gameObject->Add<SimpleMsgDispatchCenter>();
  center->Init(DescribeWebChannel(*GDUtil::globalParams()));
  center->AddCommand(std::make_shared<ZQ_GameMainCommand>());
  center->StartAction(isDefault, true);
}
