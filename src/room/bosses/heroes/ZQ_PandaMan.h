#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// The panda with two swords. It has a second set of pictures for its death.
class ZQ_PandaMan : public ZQ_DeathEffectFish {
 public:
  std::vector<Ref<GameObject>> m_fishNormalBodyRender;
  std::vector<Ref<GameObject>> m_fishDeadBodyRender;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  void ToCenter() override;
  void PlayDead() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;

  void ShowNormalBody(bool show);
  void ShowDeadBody(bool show);
  void ShowEff();
};
