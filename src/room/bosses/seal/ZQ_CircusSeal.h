#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// The circus seal. It performs in one place, loop after loop of the clip "move", and leaves when no whole loop fits
// into its stay any more. Its killer sees its ball game (`ZQ_CircusSealPanel`), which also pays.
class ZQ_CircusSeal : public ZQ_SpecialAnimatedFish {
 public:
  bool m_isHasInitPos = false;  // the act has begun on this body
  float loopFrame = 0;          // the steps of a loop
  int loopCount = 0;            // that are over
  int m_iHitCounter = 0;        // since the last chance to cry out

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void FadingIn() override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleDrop(int64_t iExtraMoney) override;
  void PauseAnim() override;
  void HandleRemoveFreezeStatus() override;
  void NormalUpdate() override;
  void HitUpdate() override;
  void Destory() override;

  void PlayShakeGoldBurstEff();
  void SetFishObjectPosition();
  void Reset();

 private:
  bool IsInLastLoop() const;
  void BeginAct();
  void SetActSpeed(float speed) const;
  void WithdrawCamera();
};
