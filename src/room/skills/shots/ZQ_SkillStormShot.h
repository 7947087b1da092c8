#pragma once

#include "room/shots/ZQ_ShotBase.h"

// One whirlwind of a storm. It gathers before its gun, sweeps across the screen without touching anything, and as it
// leaves offers the server the fish that it might have killed.
class ZQ_SkillStormShot : public ZQ_ShotBase {
 public:
  static constexpr float START_WAIT_TIME = 2;  // seconds

  bool m_bStartCollision = false;  // it has begun its sweep
  float m_iTime = 0;

  void SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType) override;
  std::string GetAssetKey() const override;
  void Move(float deltaTime) override;
  void ComputeCollisionPoint() override;
  bool CollisionObject(const std::vector<ZQ_IBumped*>&) override { return false; }
  void Antimissile() override {}
  // Only reports; it flies on while it has time left.
  void Explosion(Ref<IFishEntity> fishBase, int cutTime) override;
  void Destroy() override;

 private:
  bool HasLeftScreen() const;
};
