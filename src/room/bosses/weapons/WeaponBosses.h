#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// A weapon that swims by itself. Its death is played by effects at a fixed place of the table, in a script of fixed
// length.
class WeaponBoss : public ZQ_DeathEffectFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  virtual void Init();

 protected:
  // An effect of its death, hidden, and above the other fish.
  Ref<GameObject> Park(const std::string& key);
};

class ZQ_SliverDragonSpear : public WeaponBoss {
 public:
  Ref<GameObject> m_deadEff_1;
  Ref<GameObject> m_deadEff_2;
  Ref<GameObject> m_deadEff_3;

  Ref<GameObject> GetStandbyEff() override;
  Ref<GameObject> GetDeadEff() override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;
  void PlayDead() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;
  void GenerateDeadEff();
  void SetEffPosAndRot(Ref<GameObject> effect);
};

class ZQ_JiuHuanDao : public WeaponBoss {
 public:
  Ref<GameObject> m_deadEff;
  Ref<GameObject> eff_swim0;

  void Init() override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;
  void PlayDead() override;
  void PlayLoopEff(int i) override;
  void GenerateDeadEff();
  void SetFirstPos();
  void SetSecondPos();
};
