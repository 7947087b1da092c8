/*
 * Sets up the lava cave and plays its camera moves and effects for the fire lord. OnInit loads the
 * cave, the post-processing volume and the camera rig; OnAdjustCamera then hangs the cameras under
 * that rig, so that a clip on the rig carries them along. PlayBossComeCameraAni prepares the clips
 * through Erupt or Subside and then starts them, using the same clips for both directions. The
 * volume's enabled state also serves as the memory of whether post-processing is wanted when the
 * quality changes.
 */
#include "room/backgrounds/lava/ZQ_RongYanRoomBGManager.h"

#include "engine/draw/Volume.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/BossBanners.h"
#include "room/hud/banners/ZQ_SpecialBossComePanel.h"
#include "room/render/PrefabLightmapData.h"
#include "room/render/StaticBatch.h"

namespace {

constexpr float kFieldOfView = 25;
constexpr const char* kArrival = "eff_ryf_cam";
constexpr const char* kClawSwing = "eff_ryf_cam_zhuaji";
constexpr const char* kEruption = "eff_ryf_cj_qh_1";

// One that has never run, or has run out, starts from its end.
void Reverse(ClipState& state) {
  // A clip that stands at 0 has nothing to play backward, hence the jump to its end. One caught
  // part way, say at 1.5 seconds, keeps its time and runs back from there.
  state.speed = -1;
  if (state.time == 0) state.time = state.Length();
}

}  // namespace

void ZQ_RongYanRoomBGManager::OnInit() {
  REPLACEABLE(this);
  m_objGrabContain = Load("GrabContain_prefab");
  m_objGrabContain->name = "GrabContain";
  mBg = Load("RY_02_prefab", m_bgContain);
  mBg->Get<PrefabLightmapData>()->ResetShow();
  mBg->SetActive(true);

  m_postVolume = MakeVolume("RY_GlobalVolume", "RY_VolumeProfile_asset");
  HeedSceneVolumes();
  // The cave starts without post-processing; Erupt switches it on.
  SwitchVolume(false);

  StaticBatch::Combine(*mBg);
  eff_ry_dpm = mBg->Find("static/eff_ry_dpm");
  m_aniDpm = eff_ry_dpm->Get<ClipPlayer>();
  m_objTieLian = mBg->Find("static/wujian/RY_tielian_03");
  m_aniEff = mBg->Get<ClipPlayer>();

  m_objCameraParent = Load("cameraAni_19_prefab");
  m_aniCameraAni = m_objCameraParent->Get<ClipPlayer>();
  m_objShakeObj = m_objCameraParent->Find("eff_qh");
  m_objYCObj = m_objCameraParent->Find("yc");
  PlaceClickArea();
  ZQ_UIMediator::Instance()->FireLordZhuaZhuaLePanel()->Start();
  ZQ_UIMediator::Instance()->FireLordBossComingPanel()->Start();
  ZQ_UIMediator::Instance()->SpecialBossComePanel()->SetVisible(false);
}

void ZQ_RongYanRoomBGManager::OnAdjustCamera() {
  REPLACEABLE(this);
  // The rig is placed before the cameras join it, because moving it afterwards would drag them
  // along.
  m_objCameraParent->SetPosition({0, -72.9f, -17.9f});
  m_objCameraParent->SetEuler({32, 0, 0});
  fishMainCamera->SetParent(m_objCameraParent, Keep::World);
  threeCamera->SetParent(m_objCameraParent, Keep::World);
  AimCameras({0, 0, 0.01f}, {0, 0, 0.01f}, kFieldOfView);
  fishGunCamera->SetEuler({90, 0, 0});
  if (!effectCamera) return;
  SetFieldOfView(*effectCamera, kFieldOfView);
  effectCamera->SetActive(true);
}

void ZQ_RongYanRoomBGManager::PlayBossComeCameraAni(bool forward) {
  REPLACEABLE(this, forward);
  // Speed and starting time have to be set before the clips are played below. The speed stays in
  // the clip's state, so each direction sets it anew.
  forward ? Erupt() : Subside();
  HoldShakes(m_aniCameraAni->Length(kArrival));
  m_aniCameraAni->Play(kArrival);
  m_aniEff->Play();
  // Puts both cameras exactly on the rig, so that no offset left over from before is added to the
  // clip's path.
  for (const Ref<GameObject>& camera : {fishMainCamera, threeCamera}) {
    camera->SetLocalPosition(Vec3(0));
    camera->SetLocalEuler(Vec3(0));
  }
}

void ZQ_RongYanRoomBGManager::Erupt() {
  m_aniCameraAni->State(kArrival)->speed = m_aniEff->State(kEruption)->speed = 1;
  m_objShakeObj->Restart();
  m_aniDpm->Play("eff_dpm_boss_appear");
  // On low quality the boss still gets the camera move, the shake object and the crater clip, but
  // neither the yc object nor the volume.
  if (m_QualityLevel == QualityLevel::Low) return;
  m_objYCObj->Restart();
  SwitchVolume(true);
}

void ZQ_RongYanRoomBGManager::Subside() {
  Reverse(*m_aniCameraAni->State(kArrival));
  Reverse(*m_aniEff->State(kEruption));
  // Brings back the chains that HideTieLian took away.
  m_objTieLian->SetActive(true);
  m_aniDpm->Play("eff_dpm_boss_leave");
  SwitchVolume(false);
}

void ZQ_RongYanRoomBGManager::SwitchVolume(bool on) {
  // Without a volume the post-processing setting is left as it is, too.
  if (!m_postVolume) return;
  m_postVolume->SetEnabled(on);
  SetPostProcessing(on);
}

void ZQ_RongYanRoomBGManager::PlayStandbyCameraAni() {
  REPLACEABLE(this);
  // Shakes are held for the length of the claw swing, the clip started last, and not for that of
  // the arrival.
  HoldShakes(m_aniCameraAni->Length(kClawSwing));
  m_aniCameraAni->Play(kArrival);
  m_aniCameraAni->Play(kClawSwing);
}

void ZQ_RongYanRoomBGManager::HideTieLian() {
  REPLACEABLE(this);
  m_objTieLian->SetActive(false);
}

void ZQ_RongYanRoomBGManager::OnQualityChange(QualityLevel targetLevel) {
  REPLACEABLE(this, targetLevel);
  ZQ_BaseBackGroundManager::OnQualityChange(targetLevel);
  if (targetLevel == QualityLevel::Low) {
    // The volume itself stays enabled. If the quality drops to low during the fight and rises
    // again, the branch below finds it enabled and restores post-processing. If the boss arrived
    // on low quality, Erupt never enabled it, and a later rise changes nothing.
    SetPostProcessing(false);
  } else if (m_postVolume && m_postVolume->IsActiveAndEnabled()) {
    SetPostProcessing(true);
  }
}
