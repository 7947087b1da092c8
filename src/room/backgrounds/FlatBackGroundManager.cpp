/*
 * Fits flat pictures to the main camera's view and runs the clock of a change: each step raises
 * the count, lets the room handle its wave, and then checks for the end.
 */
#include "room/backgrounds/FlatBackGroundManager.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameMain.h"

namespace {

constexpr float kDistanceFromCamera = 10;
constexpr float kOverscan = 0.1f;
constexpr Vec3 kWaveDriftAStep{0.44f, 0, 0};

}  // namespace

// Takes the larger of the two ratios, so no edge stays bare. For a view of 16 by 10 and a picture
// of 12 by 8, that is max(1.33, 1.25) + 0.1 = 1.43.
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
  fishGunCamera->SetEuler({90, room::Me().IsNeedAdjustPos() ? 180 : 0, 0});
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
  // The change ends at step 151, after `HandleWave` has seen 150 and could put its wave away.
  if (m_iUpdateCount > CHANGE_TOLLGATE_END_TIME) m_bStart = false;
}

void FlatBackGroundManager::RollWave(GameObject& wave) const {
  if (m_iUpdateCount < DELAY_CHANGE_TOLLGATE_WAVE_TIME) return;
  // The count passes 4 once in a change, so the sound plays once.
  if (m_iUpdateCount == DELAY_CHANGE_TOLLGATE_WAVE_TIME) PlaySound("zq_rest");
  wave.SetLocalPosition(wave.LocalPosition() + kWaveDriftAStep);
}
