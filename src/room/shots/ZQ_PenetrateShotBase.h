#pragma once

#include "room/fish/IFishEntity.h"
#include "room/shots/ZQ_ShotBase.h"

// A bullet that passes through fish, showing a net at each, and reports them all with the last.
class ZQ_PenetrateShotBase : public ZQ_ShotBase {
 public:
  int hitCount = 3;
  std::vector<Ref<IFishEntity>> m_lisHitFish;

  void SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType) override;
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  void VirtualExplosion(Ref<IFishEntity> fishBase);
  void Explosion(Ref<IFishEntity> fishBase, int cutTime) override;

 private:
  bool FollowLock();
  bool IsNearItsMarker();
  IFishEntity* FirstNewFish(const std::vector<ZQ_IBumped*>& bumpedObjs) const;
  Vec3 FlightOfFrame() const;

  Lock firedAt_;
  std::vector<FishEntityData> passed_;  // who they were when they were hit, since a fish's object is used again
};
