#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// The god of wealth. All of them share one effect, out of which gold rains at each blast.
class ZQ_WeathGodNew : public ZQ_DeathEffectFish {
 public:
  Ref<GameObject> dropEffect;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  void PlayDead() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;
  bool ShowSpecialUI() override;

 protected:
  int LeastBombs() const override { return 2; }

 private:
  void FindDropEffect();
};
