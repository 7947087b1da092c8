/*
 * Keeps two copies of the plane room's sky, one shown and one hidden at its parking place, and
 * exchanges their roles during a wave. OnInit makes both, and OnAdjustCamera and the change rely
 * on them. OnChangeBg starts the wave and arms the swap; HandleWave then gets the time of the
 * change, sounds the wave, swaps once and reports the end. ShowCurrent brings effects, materials
 * and visibility into line with the roles.
 */
#include "room/backgrounds/plane/ZQ_PlaneBGManager.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "app/sound/Volumes.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"

namespace {

constexpr Vec3 kCameraPlace{0, -75.7f, -12.7f};
constexpr Vec3 kCameraSlant{60, 0, 0};
constexpr Vec3 kStraightDown{90, 0, 0};
constexpr float kWaveSoundSeconds = 6;

// The copies differ in picture and cross-over values, so what is written for one must not reach
// the other.
Material& MaterialOf(GameObject& background) { return *background.Get<Renderer>()->OwnMaterial(); }

void SetCrossOver(GameObject& background, float left, float hideProgress) {
  Material& material = MaterialOf(background);
  material.SetFloat("_left", left);
  material.SetFloat("_HideProgress", hideProgress);
  material.SetFloat("_mode", 1);
}

void HideEffects(GameObject& background) {
  for (const char* path : {"eff", "eff/bg_11_bw_1", "eff/bg_11_bw_2"}) background.Find(path)->SetActive(false);
}

}  // namespace

Ref<GameObject> ZQ_PlaneBGManager::GetBg(int iTollGateId) {
  REPLACEABLE(this, iTollGateId);
  // Other rooms get null, and OnInit uses the result at once, so this manager can only be set up
  // in the plane room.
  if (GDUtil::GameGlobalParam()->m_iRoomType != ROOM_PLANE) return nullptr;
  const bool isSecond = iTollGateId == 1;
  const Ref<GameObject> background = AssetsUtil::Instantiate("bg_11_prefab", m_bgContain);
  background->SetActive(true);
  background->SetLocalPosition(isSecond ? m_bgLeftPosition : m_bgPosition);
  background->SetLocalScale(m_bgScale);
  if (isSecond) MaterialOf(*background).SetTexture("_MainTex", AssetsUtil::GetAsset<Texture>("tex_bg_11_1_jpg"));
  return background;
}

void ZQ_PlaneBGManager::OnInit() {
  REPLACEABLE(this);
  m_curBg = GetBg(0);
  // The names stay with the copies while the roles move: after one change m_curBg is "bg_1".
  m_curBg->name = "bg_0";
  m_nextBg = GetBg(1);
  m_nextBg->name = "bg_1";
  ShowCurrent();
}

void ZQ_PlaneBGManager::ShowCurrent() {
  HideEffects(*m_curBg);
  HideEffects(*m_nextBg);
  SetCrossOver(*m_curBg, -leftStart, 0);
  SetCrossOver(*m_nextBg, leftStart, 0);
  m_curBg->SetActive(true);
  m_nextBg->SetActive(false);
}

void ZQ_PlaneBGManager::OnAdjustCamera() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& camera : {fishMainCamera, threeCamera}) {
    camera->SetPosition(kCameraPlace);
    camera->SetEuler(kCameraSlant);
  }
  fishGunCamera->SetEuler(kStraightDown);
  m_bgContain->SetLocalScale(Vec3(1));
  SetCrossOver(*m_curBg, -leftStart, 1);
  SetCrossOver(*m_nextBg, leftStart, 0);
  PlaceSpeakers();
}

void ZQ_PlaneBGManager::OnChangeBg() {
  REPLACEABLE(this);
  // Arms setPos for this change; if it stayed set, the wave would pass and the old sky would
  // remain.
  hadSet = false;
  // A change may begin while the last wave still runs, and only one wave is kept.
  if (m_changeEffect) m_changeEffect->Destroy();
  StartWave(m_changeEffect);
}

bool ZQ_PlaneBGManager::HandleWave(int curTime) {
  REPLACEABLE(this, curTime);
  // The sound needs the exact time, so it starts once; the swap below takes any later time, and
  // hadSet keeps it from repeating.
  if (curTime == DELAY_CHANGE_TOLLGATE_WAVE_TIME) SoundTheWave();
  if (curTime > DELAY_CHANGE_BG && !hadSet) setPos();
  if (curTime < CHANGE_TOLLGATE_END_TIME) return false;
  if (m_changeEffect) m_changeEffect->Destroy();
  return true;
}

void ZQ_PlaneBGManager::SoundTheWave() {
  PlaySound("zq_rest");
  // The timer runs apart from the wave, so the volume comes back even if another change starts
  // meanwhile.
  TimerManager::GetInstance().AddEvent({this, &ZQ_PlaneBGManager::backSound}, kWaveSoundSeconds);
  m_curBg->Find("eff")->SetActive(false);
}

void ZQ_PlaneBGManager::setPos() {
  REPLACEABLE(this);
  // A second swap in the same change would bring the old sky back.
  if (std::exchange(hadSet, true)) return;
  // The roles must change first, since the places and ShowCurrent go by role and not by copy.
  std::swap(m_curBg, m_nextBg);
  m_curBg->SetLocalPosition(m_bgPosition);
  m_nextBg->SetLocalPosition(m_bgLeftPosition);
  ShowCurrent();
  for (const Vec3& place : {m_bgPosition, m_bgLeftPosition}) Log::Info("({}, {}, {})", place.x, place.y, place.z);
  Log::Info("reset pos --->");
}

void ZQ_PlaneBGManager::backSound() {
  REPLACEABLE(this);
  RestoreMusicVolume();
}
