#pragma once

#include "room/shots/ZQ_ShotBase.h"

class ZQ_SkillLaserBaseShot;

// One paid pulse of a laser. It has no picture and doesn't fly: it takes the outline of its seat's beam, and nets up to
// five of the fish that this crosses.
class ZQ_SkillLaserShot : public ZQ_ShotBase {
 public:
  Ref<ZQ_SkillLaserBaseShot> m_BaseShot;
  std::vector<Ref<IFishEntity>> m_lisNetFish;

  void SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType) override;
  void SetLaserBaseShot(Ref<ZQ_SkillLaserBaseShot> baseShot);
  void Move(float deltaTime) override {}
  void ComputeCollisionPoint() override;
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  void Explosion(Ref<IFishEntity> fishBase, int cutTime) override;
  void Destroy() override;

 private:
  void ThinOutCatch();
};
