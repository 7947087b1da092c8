#pragma once

#include "room/guns/ZQ_GunBase.h"

// A silo with one piece of ordnance on it, which stands in for a seat's gun until that is launched. It neither aims
// nor fires.
class LauncherGun : public ZQ_GunBase {
 public:
  void UpdateGun() override;
  // At the launch.
  void DestroyGunBody();
  // Lowers the silo, and gives it back a little later, even when this component is gone by then.
  void Destroy() override;
  void DestroyFinally();

 protected:
  explicit LauncherGun(std::string ordnanceKey) : ordnanceKey_(std::move(ordnanceKey)) {}
  // The place that lies so far from the seat's gun, toward the sea and up.
  Vec3 FromSeat(Vec3 way) const;
  void TakeSeat(bool isOwn, int seat, int displayPos, GameObject& parent);
  void SetUpOrdnance(Vec3 place, int layer, Keep keep);
  void SetUpSilo(Vec3 place, Keep keep);

 private:
  void Update() override {}
  void FaceTheSea(GameObject& part) const;

  std::string ordnanceKey_;
};

// The nuke's: the warhead rises out of the own seat's silo.
class ZQ_Nuclear : public LauncherGun {
 public:
  static inline Vec3 m_nuclearOffset{0, 0.3f, 0.3f};

  ZQ_Nuclear() : LauncherGun("prop3D_368_prefab") {}
  void Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) override;
  virtual void TweenCallBack();
};

class ZQ_Mine : public LauncherGun {
 public:
  static inline Vec3 m_mineOffset{0, 0.3f, 0.3f};

  ZQ_Mine() : LauncherGun("prop3D_365_prefab") {}
  void Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) override;
  // Opens the silo.
  void PlayAni();
};
