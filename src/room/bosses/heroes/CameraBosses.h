#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// A boss whose model carries a camera. At its death the body moves far aside, and the camera shows its performance.
class CameraBoss : public ZQ_DeathEffectFish {
 public:
  int m_iHideDieEventId = 0;
  bool m_bHideDie = false;  // the body has been hidden in this death

  void PlayDead() override;
  void ToCenter() override;
  virtual void HideDie();

 protected:
  // Unless that is done already.
  void HideNow();
};

// The peacock lord.
class ZQ_KongShaoYe : public CameraBoss {
 public:
  Ref<GameObject> m_objFishCamera;
  Ref<ClipPlayer> m_aniSwimAni;  // of the light around him

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void PauseAnim() override;
  void ContinueAni() override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;
  void ToCenter() override;
  void PlayDead() override;
  bool CheckPosCanExplosion(Vec3 pos) override;
};

// The snow leopard.
class ZQ_XueBaoDaLang : public CameraBoss {
 public:
  Ref<ClipPlayer> m_aniEffAni;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;
  void HideDie() override;
};
