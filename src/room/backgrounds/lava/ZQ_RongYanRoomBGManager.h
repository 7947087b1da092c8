#pragma once

#include "room/backgrounds/DeepBackGroundManager.h"

class ClipPlayer;

// The lava cave. Both cameras hang under a rig, whose clips are the moves for the fire lord.
class ZQ_RongYanRoomBGManager : public DeepBackGroundManager {
 public:
  Ref<ClipPlayer> m_aniEff;  // the background's
  Ref<GameObject> mBg;
  Ref<GameObject> m_objCameraParent;  // the rig
  Ref<ClipPlayer> m_aniCameraAni;
  Ref<GameObject> m_objShakeObj;
  Ref<GameObject> m_objYCObj;
  Ref<GameObject> m_objTieLian;  // the chains that hold the boss down
  Ref<GameObject> m_objGrabContain;
  Ref<GameObject> eff_ry_dpm;  // the crater
  Ref<ClipPlayer> m_aniDpm;
  Ref<Volume> m_postVolume;

  void OnInit() override;
  void OnAdjustCamera() override;
  void OnQualityChange(QualityLevel targetLevel) override;

  // Forward as the boss comes, backward as it leaves.
  void PlayBossComeCameraAni(bool forward);
  void PlayStandbyCameraAni();
  void HideTieLian();

 private:
  void Erupt();
  void Subside();
  void SwitchVolume(bool on);
};
