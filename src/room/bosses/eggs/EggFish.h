#pragma once

#include "room/fish/kinds/ZQ_Egg.h"

// The fish that show effects with the standby clips and the death of an egg fish.

class ZQ_ButterFly : public ZQ_Egg {
 public:
  Ref<GameObject> eff_obj;
  Ref<GameObject> eff_dead_high;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
};

// The daughter of the dragon king. On six tracks she takes a pose, which depends on the side that she is seen from.
class ZQ_DragonGirl : public ZQ_Egg {
 public:
  static inline const Quat q1 = FromEuler({10, 274, 324});
  static inline const Quat q2 = FromEuler({5.9f, 274, 35.8f});
  static inline const Quat q3 = FromEuler({0, 270, 0});
  static inline const Quat q4 = FromEuler({0, 270, 32});
  static inline const Quat q5 = FromEuler({350, 94, 43});
  static inline const Quat q6 = FromEuler({325, 274, 20});
  static inline const Quat q7 = FromEuler({351, 71, 34});
  static inline const Quat q8 = FromEuler({3, 96, 349});
  static inline const Vec3 v1{0.69f, 0.5f, -0.89f};

  Ref<GameObject> standbyEff;
  Ref<GameObject> deadEff;
  Ref<GameObject> fishEff;
  Ref<GameObject> trailEff;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void AdjustRotation() override;
};

class ZQ_FireKirin : public ZQ_Egg {
 public:
  Ref<GameObject> standbyEff;
  Ref<GameObject> standbyEff1;
  Ref<GameObject> dead1;
  Ref<GameObject> dead2;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
};

class ZQ_RedChild : public ZQ_Egg {
 public:
  Ref<GameObject> standbyEff;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
};

// After its death clip it vanishes, and its effect plays.
class ZQ_SmallGreenDragon : public ZQ_Egg {
 public:
  Ref<GameObject> deadEff;
  float insideDeadTime = 0;  // steps

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void DeadUpdate() override;

 private:
  Ref<GameObject> model_;
};

// He dies in a whirlwind, and fades at its end.
class ZQ_WindGod : public ZQ_Egg {
 public:
  Ref<GameObject> deadEff1, deadEff2;
  Ref<GameObject> standbyEff, standbyEff1, standbyEff2, standbyEff3, standbyEff4;
  int m_deadMaxTime = 0;  // steps

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void AdjustRotation() override;

 private:
  void ShowStandbyEffects(bool shown) const;
  void SetOpacity(float opacity) const;
};
