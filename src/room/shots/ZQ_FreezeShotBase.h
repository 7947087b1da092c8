#pragma once

#include "room/shots/ZQ_ShotBase.h"

// The shot that doesn't fly: patches of ice break out one after another, and it reports the fish in them.
class ZQ_FreezeShotBase : public ZQ_ShotBase {
 public:
  static inline const std::string m_assetPath = "skill_eff_dingping_prefab";
  static constexpr int m_iInteralExplosionTime = 150;
  static const std::array<Vec3, 14> s_freezePos;

  std::vector<int> m_explosioinPos;  // numbers of those places, from 1
  std::vector<Ref<GameObject>> m_explosion;
  int m_iCurTime = 0;
  int m_iExplosionIndex = 0;  // how many show
  bool m_bCollision = false;

  void SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType) override;
  void Move(float deltaTime) override;
  void ComputeCollisionPoint() override {}
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  void DetectCollision(const std::vector<ZQ_IBumped*>& bumpedObjs);
  void Explosion(Ref<IFishEntity>, int) override {}
  void Destroy() override;

 private:
  void PlaceIce(int number, GameObject& parent);
  std::vector<FishEntityData> ChooseFish(const std::vector<ZQ_IBumped*>& bumpedObjs) const;
};
