#pragma once

#include "room/fish/kinds/ZQ_Egg.h"

// The war machine of the plane room. It lands before it swims off; whoever kills it opens its holds (`ZQ_GunDamPanel`).
class ZQ_MechWarrior : public ZQ_Egg {
 public:
  Ref<GameObject> appear_eff;
  Ref<GameObject> left_foot;
  Ref<GameObject> right_foot;
  int enterTime = 0;  // steps until it swims

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void EnterScreenUpdate() override;
  // The panel pays the rest.
  void HandleDrop(int64_t iExtraMoney) override;
  void HandleRealDead() override;
  void showAppear();

 private:
  void Land();
};
