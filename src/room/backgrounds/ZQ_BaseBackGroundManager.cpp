/*
 * Gives every room its cameras, global volume, background measures and projected shadows, and the
 * clock of a change between tollgates. `Init` must run first, as it finds the cameras and makes
 * the shadow that the other methods use; `Dispose` gives the shadow up. Quality changes arrive as
 * a listener and switch the shadow on or off. A themed room goes through `ZQ_SarvoBaseBGManager`,
 * which turns these calls into hooks and lets `HandleWave` decide when a change is over.
 */
#include "room/backgrounds/ZQ_BaseBackGroundManager.h"

#include "app/sound/MusicManage.h"
#include "assets/AssetsUtil.h"
#include "assets/PrefabAssetRef.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Volume.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/effects/ProjectorShadow.h"
#include "ui/kit/QualityListener.h"

namespace {

void AddGlobalVolume() {
  const Ref<GameObject> object = GameObject::Create("GlobalVolume");
  object->Add<Volume>()->profile = AssetsUtil::GetAsset<TextAsset>("Global_VolumeProfile_asset");
  object->Add<QualityListener>();
}

// Null stands for no shadow, which lets the three methods for shadow renderers do nothing before
// `Init` and after `Dispose`.
ShadowCasters* CastersOf(const std::shared_ptr<ProjectorShadow>& shadow) {
  return shadow ? shadow->ShadowRenderer.get() : nullptr;
}

}  // namespace

// Harmless after `Dispose`, since releasing sets the pointer to null.
ZQ_BaseBackGroundManager::~ZQ_BaseBackGroundManager() { ReleaseShadow(); }

void ZQ_BaseBackGroundManager::Init() {
  REPLACEABLE(this);
  fishMainCamera = Scene::Find("FishMainCamera");
  threeCamera = Scene::Find("FishThreeCamera");
  fishGunCamera = Scene::Find("FishGunCamera");
  // The effect camera is looked for among the children of the three-camera, which must therefore
  // be in the scene.
  effectCamera = threeCamera->Find("FishEffectCamera");
  AddGlobalVolume();
  PlaceBackground();
  constexpr ShadowView kFromAbove{20, {0, -80, 20}, 90, {0, -80, 20}, 90};
  constexpr ShadowView kSlanting{6, {0, -75.7f, -12.7f}, 60, {0, -75.7f, -12.7f}, 60};
  m_ProjectorShadow = std::make_shared<ProjectorShadow>();
  // Rooms in 3D are lit straight from above over a wide area, the others at 60 degrees over a
  // small one.
  AimShadow(ZQ_GlobalData::Is3DRoom() ? kFromAbove : kSlanting);
  // Comes last, so that the shadow is there when `OnQualityChange` wants to switch it.
  QualityManager::AddListener(this, true);
}

void ZQ_BaseBackGroundManager::PlaceBackground() {
  const int roomType = GDUtil::GameGlobalParam()->m_iRoomType;
  m_bgPosition = roomType == ROOM_CHIBI ? Vec3(0, -102.6f, 2.76f) : Vec3(0, -107.16f, 4.92f);
  const bool unscaled = roomType == ROOM_XINSHOU || roomType == ROOM_CHUJI || roomType == ROOM_WATER_MARGIN;
  // Only the shape of the screen matters: 1280 by 720 and 1920 by 1080 both give 1280 / 1200 + 0.6
  // = 1.67. The factor 720.f must stay a float and come first, or whole numbers might be divided.
  m_bgScale = Vec3(unscaled ? 1 : 720.f / Screen::Height() * Screen::Width() / 1200 + 0.6f);
}

void ZQ_BaseBackGroundManager::AimShadow(const ShadowView& view, float intensity, Vec2 textureSize) {
  if (textureSize == Vec2(0)) textureSize = Screen::Size();
  m_ProjectorShadow->Init({.ShadowTexHeight = ToInt(textureSize.y),
                           .ShadowTexWidth = ToInt(textureSize.x),
                           .CameraNearClipPlane = 0.3f,
                           .CameraFarClipPlane = 10000,
                           .Orthographic = true,
                           .CameraSize = view.size,
                           .ProjectorIgnoreLayers = ~(1 << LayerNamed("GameScene")),
                           .ProjectorPos = view.projectorPlace,
                           .ProjectorRotate = FromEuler({view.projectorPitch, 0, 0}),
                           .ShadowCameraPos = view.cameraPlace,
                           .ShadowCameraRotate = FromEuler({view.cameraPitch, 0, 0}),
                           .ShadowIntensity = intensity});
}

void ZQ_BaseBackGroundManager::Dispose() {
  REPLACEABLE(this);
  // Taken off the listeners before the shadow goes, so no quality change reaches a manager that
  // has been disposed of.
  QualityManager::RemoveListener(this);
  ReleaseShadow();
}

void ZQ_BaseBackGroundManager::ReleaseShadow() {
  if (m_ProjectorShadow) m_ProjectorShadow->Dispose();
  m_ProjectorShadow = nullptr;
}

QualityLevel ZQ_BaseBackGroundManager::CheckQualityLevel() {
  REPLACEABLE(this);
  return m_QualityLevel;
}

void ZQ_BaseBackGroundManager::OnQualityChange(QualityLevel targetLevel) {
  REPLACEABLE(this, targetLevel);
  // Stored before the check for a shadow, so `CheckQualityLevel` gives the new level even when
  // there is nothing to switch.
  m_QualityLevel = targetLevel;
  if (!m_ProjectorShadow) return;
  targetLevel == QualityLevel::Low ? m_ProjectorShadow->DisableShadow() : m_ProjectorShadow->EnableShadow();
}

// This and the next four are empty hooks, so a room overrides only those it needs.
void ZQ_BaseBackGroundManager::AdjustCameraBg() { REPLACEABLE(this); }

void ZQ_BaseBackGroundManager::FirstBG() { REPLACEABLE(this); }

void ZQ_BaseBackGroundManager::ReadyChangeTollGate() { REPLACEABLE(this); }

void ZQ_BaseBackGroundManager::LogicUpdate() { REPLACEABLE(this); }

void ZQ_BaseBackGroundManager::currentStep(int bossStep, bool isBoss) { REPLACEABLE(this, bossStep, isBoss); }

Ref<GameObject> ZQ_BaseBackGroundManager::Load(const std::string& key, GameObject* parent) {
  const std::shared_ptr<AssetHandle> handle = AssetHandle::Load(key, AssetKind::Of<Template>());
  const Ref<GameObject> object = Instantiate(std::static_pointer_cast<Template>(handle->GetAsset()), parent);
  // The local handle holds the template until the object has its own reference to it.
  object->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
  return object;
}

void ZQ_BaseBackGroundManager::StartWave(Ref<GameObject>& wave) {
  if (!wave) wave = Load("xiuyuqi_prefab", ZQ_UIMediator::Instance()->m_centerAnchor);
  // A wave that is used again has drifted away in the last change, so it goes back to its start
  // before it plays.
  wave->ResetLocal();
  wave->SetLocalPosition({0, 0, -430});
  wave->Restart();
}

void ZQ_BaseBackGroundManager::PlaceSpeakers() const {
  for (const std::string& name : {MusicManage::EFF_2D_MUSIC_KEY, MusicManage::BG_MUSIC_KEY}) {
    // A speaker that is not in the scene is left out. The main camera must have been found by
    // `Init`.
    if (const Ref<GameObject> speaker = Scene::Find(name)) speaker->SetPosition(fishMainCamera->Position());
  }
}

bool ZQ_BaseBackGroundManager::BeginChange() {
  // On false, count and flag stay untouched, so callers must return before they prepare anything.
  // A call during a change starts the count over.
  if (GDUtil::GameTableItem()->m_bNewerGuiding) return false;
  m_iUpdateCount = 0;
  m_bStart = true;
  return true;
}

void ZQ_BaseBackGroundManager::AddShadowRenderer(Ref<Renderer> renderer) {
  REPLACEABLE(this, renderer);
  ShadowCasters* casters = CastersOf(m_ProjectorShadow);
  // A renderer is entered once, however often it is added, so a single removal is enough.
  if (casters && !casters->Contains(renderer)) casters->AddFirst(renderer);
}

bool ZQ_BaseBackGroundManager::ContainsShadowRenderer(Ref<Renderer> renderer) {
  REPLACEABLE(this, renderer);
  const ShadowCasters* casters = CastersOf(m_ProjectorShadow);
  return casters && casters->Contains(renderer);
}

void ZQ_BaseBackGroundManager::RemoveShadowRenderer(Ref<Renderer> renderer) {
  REPLACEABLE(this, renderer);
  if (ShadowCasters* casters = CastersOf(m_ProjectorShadow)) casters->Remove(renderer);
}

Vec3 ZQ_BaseBackGroundManager::GetMainCameraPosition() {
  REPLACEABLE(this);
  return fishMainCamera->LocalPosition();
}

Vec3 ZQ_BaseBackGroundManager::GetMainCameraRotation() {
  REPLACEABLE(this);
  return fishMainCamera->LocalEuler();
}

Vec3 ZQ_BaseBackGroundManager::GetFishThreeCameraPosition() {
  REPLACEABLE(this);
  return threeCamera->LocalPosition();
}

Vec3 ZQ_BaseBackGroundManager::GetFishThreeCameraRotation() {
  REPLACEABLE(this);
  return threeCamera->LocalEuler();
}

void ZQ_SarvoBaseBGManager::Init() {
  REPLACEABLE(this);
  // The base comes first, because the room's `OnInit` may use the cameras and the shadow.
  ZQ_BaseBackGroundManager::Init();
  OnInit();
}

void ZQ_SarvoBaseBGManager::AdjustCameraBg() {
  REPLACEABLE(this);
  OnAdjustCamera();
}

void ZQ_SarvoBaseBGManager::ReadyChangeTollGate() {
  REPLACEABLE(this);
  if (BeginChange()) OnChangeBg();
}

void ZQ_SarvoBaseBGManager::LogicUpdate() {
  REPLACEABLE(this);
  // Runs in every step, with or without a change, and before the wave is handled.
  UpdateFiftyMs();
  // The count is raised first, so `HandleWave` sees 1 in the first step. It is not called again
  // after it has returned true.
  if (m_bStart && HandleWave(++m_iUpdateCount)) m_bStart = false;
}

void ZQ_SarvoBaseBGManager::OnInit() { REPLACEABLE(this); }

void ZQ_SarvoBaseBGManager::OnAdjustCamera() { REPLACEABLE(this); }

void ZQ_SarvoBaseBGManager::UpdateFiftyMs() { REPLACEABLE(this); }

void ZQ_SarvoBaseBGManager::OnChangeBg() { REPLACEABLE(this); }

bool ZQ_SarvoBaseBGManager::HandleWave(int curTime) {
  REPLACEABLE(this, curTime);
  // A room that keeps this default never ends its change by itself.
  return false;
}

void ZQ_SarvoBaseBGManager::SetCurrentBossStep(int bossStep, bool isBoss) { REPLACEABLE(this, bossStep, isBoss); }
