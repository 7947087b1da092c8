#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// The fire giant. He stands at one side of the table, and his three attacks catch the fish of the other.
class ZQ_FireGiant : public ZQ_DeathEffectFish {
 public:
  static inline const std::string FISH_DEAD_EFFECT_KEY0 = "eff_1516_dead0_prefab";
  static inline const std::string FISH_DEAD_EFFECT_KEY1 = "eff_1516_dead1_prefab";
  static inline const std::string FISH_DEAD_EFFECT_KEY2 = "eff_1516_dead2_prefab";
  static inline const std::string FISH_DEAD_EFFECT_KEY3 = "eff_1516_dead3_prefab";

  int m_showPos = 0;  // 0 left, 1 right
  Ref<GameObject> m_fishDeadRender;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  void ToCenter() override;
  void PlayDead() override;
  void PlayLoopEff(int index) override;
  void PlayFinalEff() override;
  bool ShowSpecialUI() override;
  bool CheckPosCanExplosion(Vec3 pos) override;

  void SetEffInfo(Ref<GameObject> effect);
  void HideDie();

 private:
  // Either his usual picture or the fallen one.
  void ShowStanding(bool shown);
};

// The hammer. One pooled effect plays its whole death.
class ZQ_Mjollnir : public ZQ_DeathEffectFish {
 public:
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  bool ShowSpecialUI() override;
};
