#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The machines of the factory. At the end of its death the body vanishes, and only the effects stay.
class ZQ_MachineSpeFish : public ZQ_StandbyEffFish {
 public:
  int m_iDeadAnimeTimeOffset = 0;  // steps before the end of its death
  int m_iHitCounter = 0;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void animationUpdate() override;
  void HandleHit() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  bool GetIfNeedDeadScaleEff() override;

  Ref<GameObject> GetAppearEff() override;
  Ref<GameObject> GetStandbyEff() override;
  Ref<GameObject> GetDeadEff() override;
  Ref<GameObject> GetSwimEff() override;
  void SetStandbyEffShow(bool bShow) override;
  void SetDeadEffShow(bool bShow) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;

 protected:
  // For those that come up at the first point of their track, by "appear0".
  void PrepareArrival();
  void Arrive(int stepOfAppearing);

 private:
  Ref<GameObject> EffectOf(std::string_view phase) const;
};

class ZQ_MachineCrocodile : public ZQ_MachineSpeFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void EnterScreenUpdate() override;
};

// It stands still while it shows off.
class ZQ_MachineThreeHeadedDragon : public ZQ_MachineSpeFish {
 public:
  int m_iStandbyCount = 0;  // steps that it has yet to make up

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void EnterScreenUpdate() override;
  void NormalUpdate() override;
  void animationUpdate() override;
};
