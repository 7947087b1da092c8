#pragma once

#include "room/fish/StandbyCycle.h"
#include "room/fish/ZQ_FishBase.h"

// A fish that now and then breaks its swimming with a standby clip. Its lengths are reckoned at 50 counts a second and
// counted once a step, so a clip that doesn't loop ends before its count does.
class ZQ_StandbyFish : public ZQ_FishBase, public StandbyCycle {
 public:
  static constexpr int kCountsPerSecond = 50;

  int m_iCurAnimTime = 0;
  bool m_bSwim = true;    // not the base's
  int m_iCurAnimNum = 0;  // the next standby clip

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void HandleHit() override;
  virtual void animationUpdate();
  virtual void OnPlaySwimAnim();
  virtual void OnPlayStandbyAnim();
  void PlayAttackMusic();

 protected:
  // The steps of `animationUpdate`, for the variants that subclasses have of it.
  Turn CountStandby(Odds odds);
  void StartSwimming();
  void StartStandingBy();
};
