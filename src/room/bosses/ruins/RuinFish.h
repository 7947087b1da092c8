#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The spirits of the temple. Each stands still while it shows off, and dies in a second body that fades or dissolves.
class ZQ_RuinSpecialEffFish : public ZQ_StandbyEffFish {
 public:
  Ref<Renderer> m_deadrender;
  int m_iStandbyCount = 0;  // steps that it has yet to make up

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void NormalUpdate() override;
  void DeadUpdate() override;
  bool GetIfNeedDeadScaleEff() override;
  // Steps of the death
  void CheckMatAlphaDisappear(int iChangeStep, int iStartStep, int iEndStep, float fChangeSpeed);

 private:
  void ShowSecondBody();
};
