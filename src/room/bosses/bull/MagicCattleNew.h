#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

class ZQ_FishEffFollowManager;

// The bull demon. In flat rooms he walks to and fro on legs of his own. At his death he stands at one side of the
// table, or in rooms with depth in the middle, and attacks once for each blast.
class MagicCattleNew : public ZQ_DeathEffectFish {
 public:
  Ref<GameObject> m_fishRender_1;  // his body
  Ref<GameObject> m_fishRender_2;  // his weapon
  Ref<ZQ_FishEffFollowManager> eff_swim;
  Ref<ZQ_FishEffFollowManager> eff_swim_end;
  Ref<GameObject> eff_standby;
  int showPos = 0;  // 0 left, 1 right, 2 middle

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void RegisterUpdateEvent() override;
  void PlayDeadAni() override;
  void HandleAddFreezeStatus() override;
  void NormalUpdate() override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  void ToCenter() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;
  bool ShowSpecialUI() override;
  bool CheckPosCanExplosion(Vec3 pos) override;

  void SetPos();
  void SetLeft();
  void SetRight();
  void SetCenter();
  void HideFishBody();

 protected:
  int LeastBombs() const override { return 2; }

 private:
  void FindEffects();
  void ScaleEffects();
  void StandAside(float x, float heading);
};
