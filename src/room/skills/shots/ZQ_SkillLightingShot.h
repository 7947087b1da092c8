#pragma once

#include <optional>

#include "net/records/room/HitRecords.h"
#include "room/shots/ZQ_ShotBase.h"

// A bullet whose lightning jumps from the fish that it hits to some of those around it. The shooter's client draws the
// chain, and the server passes it on to the other seats' copies of the bullet.
class ZQ_SkillLightingShot : public ZQ_ShotBase {
 public:
  static constexpr int MAX_EXTRA_NET_FISH_NUM = 4;
  static constexpr int MAX_LIGHTING_DISTANCE = 300;  // pixels from the first fish

  std::vector<Ref<IFishEntity>> m_lisNetFish;  // the chain
  std::optional<SpecialShotHitFishDef> m_hitFishInfo;

  void SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType) override;
  std::string GetAssetKey() const override;
  void SetHitFishInfo(const SpecialShotHitFishDef& hitInfo);

  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  void BeginExplosion(Ref<IFishEntity> beginFish, const std::vector<ZQ_IBumped*>& bumpedObjs);
  void EndExplosion();
  // Ends it without a chain of its own making.
  void Explosion(Ref<IFishEntity> fishBase, int cutTime) override;

 private:
  bool CollideWithLockedFish(const std::vector<ZQ_IBumped*>& bumpedObjs);
  std::optional<Vec3> LockedAimOnScreen() const;
  std::vector<Ref<IFishEntity>> FishInReach(IFishEntity& head, const std::vector<ZQ_IBumped*>& bumpedObjs) const;
  std::shared_ptr<NetGeneralInfo> NewLightningNet(Vec3 bulletPlace, Ref<IFishEntity> head) const;
  void ShareChain() const;
};
