/*
 * Declares the fish whose effects are fetched at set-up and kept until death; a subclass of the
 * green bird changes only which effect is fetched, through NameOfEffect.
 */
#pragma once

#include "room/fish/ZQ_FishBase.h"

// The fish that only show effects when they die.

class ZQ_GreenBird : public ZQ_FishBase {
 public:
  Ref<GameObject> eff_obj;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;

 protected:
  virtual std::string NameOfEffect() const { return "eff_fire_42_12"; }
};

class ZQ_RedBird : public ZQ_GreenBird {
 protected:
  // Built from the type at the time of set-up, so type 663 asks for "eff_fire_663".
  std::string NameOfEffect() const override { return "eff_fire_" + std::to_string(m_iFishType); }
};

class ZQ_FlyTiger : public ZQ_FishBase {
 public:
  Ref<GameObject> dead1;
  Ref<GameObject> dead2;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
};
