#include "room/backgrounds/FlatBackGroundManager.h"

#include "app/sound/PlaySound.h"
#include "assets/PrefabAssetRef.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameMain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/model/ZQ_GamePlayerNode.h"

namespace {

constexpr float kDistanceFromCamera = 10;
constexpr float kOverscan = 0.1f;
constexpr Vec3 kWaveStart{0, 0, -430};
constexpr Vec3 kWaveDriftAStep{0.44f, 0, 0};

}  // namespace

void FlatBackGroundManager::AutoScale(GameObject& go) {
  REPLACEABLE(this, go);
  const Camera& camera = *ZQ_GameMain::GetInstance()->m_mainCamera;
  go.SetPosition(camera.gameObject->Position() + camera.gameObject->Forward() * kDistanceFromCamera);
  const float height = 2 * camera.orthographicSize;
  const Vec2 size = go.Get<SpriteRenderer>()->ShownSize();
  go.SetLocalScale(Vec3(std::max(height * camera.Aspect() / size.x, height / size.y) + kOverscan));
}

void FlatBackGroundManager::AdjustCameraBg() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::IsSuperRoom() || ZQ_GlobalData::IsEnergyRoomNewUI()) return;
  m_bgContain->SetLocalScale(Vec3(1));
  fishGunCamera->SetEuler({90, GDUtil::GamePlayerNode()->IsNeedAdjustPos() ? 180 : 0, 0});
  m_bg3dContain->SetLocalEuler(Vec3(0));
}

void FlatBackGroundManager::LogicUpdate() {
  REPLACEABLE(this);
  if (!m_bStart) return;
  ++m_iUpdateCount;
  HandleWave();
  HandleBg();
}

void FlatBackGroundManager::HandleBg() {
  REPLACEABLE(this);
  if (m_iUpdateCount > CHANGE_TOLLGATE_END_TIME) m_bStart = false;
}

Ref<GameObject> FlatBackGroundManager::Load(const std::string& key, GameObject* parent) {
  const std::shared_ptr<AssetHandle> handle = AssetHandle::Load(key, AssetKind::Of<Template>());
  const Ref<GameObject> object = Instantiate(std::static_pointer_cast<Template>(handle->GetAsset()), parent);
  object->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
  return object;
}

Ref<GameObject> FlatBackGroundManager::MakeWave() {
  return Load("xiuyuqi_prefab", ZQ_UIMediator::Instance()->m_centerAnchor);
}

void FlatBackGroundManager::StartWave(GameObject& wave) {
  wave.ResetLocal();
  wave.SetLocalPosition(kWaveStart);
  wave.Restart();
}

void FlatBackGroundManager::RollWave(GameObject& wave) const {
  if (m_iUpdateCount < DELAY_CHANGE_TOLLGATE_WAVE_TIME) return;
  if (m_iUpdateCount == DELAY_CHANGE_TOLLGATE_WAVE_TIME) PlaySound("zq_rest");
  wave.SetLocalPosition(wave.LocalPosition() + kWaveDriftAStep);
}
