/*
 * Turns the ruin between day and night and moves the cameras with it. When the boss comes,
 * ChangeCameraView swaps the scenery at once and LogicUpdate starts the flight 65 steps later.
 * When it leaves, the cameras fly back first, and the day returns when that countdown ends.
 * SetCameraView takes the night view without flight or fade. All of them go by m_iCurViewState,
 * which must be set before the scenery or the cameras are touched.
 */
#include "room/backgrounds/ruin/ZQ_RuinRoomBGManager.h"

#include "engine/draw/Volume.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/render/PrefabLightmapData.h"
#include "room/render/StaticBatch.h"

namespace {

constexpr int kDay = 0;
constexpr int kNight = 1;
constexpr int kStepsUntilFlight = 65;
constexpr const char* kFlight = "FishThreeCamera_yj";

// Both cameras learn the holder's default clip under one name, so FlyCameras can steer them alike.
// It is also made the default because Play is called without a name.
Ref<ClipPlayer> TeachFlight(GameObject& camera, ClipPlayer& holder) {
  const Ref<ClipPlayer> player = camera.GetOrAdd<ClipPlayer>();
  player->AddClip(holder.State(holder.DefaultClipName())->GetClip(), kFlight);
  player->defaultClip = kFlight;
  return player;
}

}  // namespace

void ZQ_RuinRoomBGManager::OnInit() {
  REPLACEABLE(this);
  m_bgDay = Load("bg_14_0_prefab", m_bgContain);
  m_bgDay->SetActive(true);
  m_lightMapScript[kDay] = m_bgDay->Get<PrefabLightmapData>();
  StaticBatch::Combine(*m_bgDay);

  m_Volumes[kDay] = MakeVolume("Bg_0_Volume", "YJ_0_VolumeProfile_asset")->gameObject;
  m_Volumes[kNight] = MakeVolume("Bg_1_Volume", "YJ_1_VolumeProfile_asset")->gameObject;
  m_Volumes[kNight]->SetActive(false);
  HeedSceneVolumes();
  SetPostProcessing(m_QualityLevel != QualityLevel::Low);
  PlaceClickArea();
}

void ZQ_RuinRoomBGManager::OnAdjustCamera() {
  REPLACEABLE(this);
  TakeView();
  if (m_cameraAni) return;  // a change of seat must not cut a flight short
  const Ref<ClipPlayer> holder = Load("cameraAni_14_prefab")->Get<ClipPlayer>();
  m_cameraAni = TeachFlight(*threeCamera, *holder);
  fishMainCameraAni = TeachFlight(*fishMainCamera, *holder);
}

void ZQ_RuinRoomBGManager::TakeView() {
  // Any state but 0 counts as night, which keeps the index within the two views.
  const int view = m_iCurViewState == kDay ? kDay : kNight;
  AimCameras(m_vCameraPos[view], {m_fCameraAngle[view], 0, 0}, m_fCameraView[view]);
}

void ZQ_RuinRoomBGManager::ChangeCameraView(int iType) {
  REPLACEABLE(this, iType);
  // A repeated type changes nothing, so it can't restart a countdown or a flight.
  if (std::exchange(m_iCurViewState, iType) == iType) return;
  if (iType != kDay) {
    TurnToTheOtherTime();
    m_iDelayCameraTime = kStepsUntilFlight;
    return;
  }
  m_iDelayCameraTime = 0;  // or the cameras would fly up to a boss that has gone
  FlyCameras(false);
  // The state already says day, but the night scenery stays until this countdown ends in
  // LogicUpdate.
  BeginReturn(m_iDelayFuncTime);
}

void ZQ_RuinRoomBGManager::SetCameraView() {
  REPLACEABLE(this);
  m_iCurViewState = kNight;
  TakeView();
  ChangeBg();
}

void ZQ_RuinRoomBGManager::ChangeBg() {
  REPLACEABLE(this);
  if (m_iCurViewState != kDay && m_iCurViewState != kNight) return;
  const bool night = m_iCurViewState == kNight;
  // The night is loaded once, and its lightmap script with it, which has to be in place before
  // ResetShow below.
  if (night && !m_bgNight) {
    m_bgNight = Load("bg_14_1_prefab", m_bgContain);
    m_lightMapScript[kNight] = m_bgNight->Get<PrefabLightmapData>();
  }
  m_bgDay->SetActive(!night);
  // Until the first boss comes there is no night to hide.
  if (m_bgNight) m_bgNight->SetActive(night);
  if (night) StaticBatch::Combine(*m_bgNight);
  m_Volumes[kDay]->SetActive(!night);
  m_Volumes[kNight]->SetActive(night);
  m_lightMapScript[m_iCurViewState]->ResetShow();
}

void ZQ_RuinRoomBGManager::TurnToTheOtherTime() {
  ChangeBg();
  (m_bgDay->ActiveSelf() ? m_bgDay : m_bgNight)->Find("before")->Restart();
}

void ZQ_RuinRoomBGManager::LogicUpdate() {
  REPLACEABLE(this);
  if (ReturnEnds(m_iDelayFuncTime)) TurnToTheOtherTime();
  if (Expires(m_iDelayCameraTime)) FlyCameras(true);
}

void ZQ_RuinRoomBGManager::FlyCameras(bool forward) {
  if (!m_cameraAni) return;  // the own seat isn't known yet; `OnAdjustCamera` will take the view
  for (const Ref<ClipPlayer>& player : {m_cameraAni, fishMainCameraAni}) {
    ClipState& flight = *player->State(kFlight);
    flight.speed = forward ? 1 : -1;
    // Played backwards, the clip has to start at its end; from time 0 there would be nothing left
    // to play.
    if (!forward) flight.time = flight.Length();
    player->Play();
  }
  // Both cameras play the same clip, so the length of one serves for both.
  HoldShakes(m_cameraAni->Length(kFlight));
}
