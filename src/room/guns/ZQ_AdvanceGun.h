#pragma once

#include "room/guns/ZQ_GunBase.h"

class IFishEntity;
struct UdpNewShotReqDef;

// The gun at every seat. The local player's one aims, locks on to fish and asks the server for its shots.
class ZQ_AdvanceGun : public ZQ_GunBase {
 public:
  Ref<IFishEntity> m_fishBase;  // the fish that it is locked on
  Ref<GameObject> m_gunInfo1;   // its normal look,
  Ref<GameObject> m_gunInfo2;   // its phantom,
  Ref<GameObject> m_gunInfo3;   // and its extended phantom
  Ref<ClipPlayer> m_pSpecialAniInfo;
  Ref<GameObject> m_specialEff;
  Ref<GameObject> m_specialEff2;
  double m_aimAngleValue = 0;
  int64_t m_LastCannotLock = 0;  // seconds; for scripts
  bool m_bRight = false;
  // Of the fish of the seat's saved locks, when they were last looked for
  std::array<int, 3> iLastMaxGold{-1, -1, -1};
  std::array<int, 3> iLastNum{-1, -1, -1};

  void Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) override;
  void DestroyGunRes() override;
  void ReInitGunBody(bool bRocketShot) override;
  void AddStatus(int iStatus) override;

  // Looks
  void InitGunInfo();
  void InitAniComponent() override;
  bool IsSpecialFireAni() const;
  void PlayStandbyAni();
  void ShowSpecialEff();
  void PlayGunActionTake() override;
  virtual void SetUnreal(bool bUnreal, bool bExtended);
  virtual void SetRight();
  virtual void SetCent();

  // Aiming and firing
  void GunRotation(bool bLeft, int iDegrees) override;
  void RotateToAimAngle();  // a burning laser turns by single degrees
  void SetPauseFire(bool bPause) override;
  bool IsCanShot();
  void FireSendMsg(Vec3 point, bool bAuto, bool bDirectly) override;

  // Locking on
  bool JudgeAutoAttack() override;
  void OnAimFishNull();
  void OnFishCanNotBeLock();
  void ResetAim();
  Ref<IFishEntity> FindNewLockFish();
  void JudgeAutoFireAim(Vec3 point, ZQ_GamePlayerNode& playerNode);
  bool IsMultipleLockFish(int iMainId) const;

 protected:
  // The seat remembers this gun's lock, to take it up again later, and lets it go.
  void SaveLock();

 private:
  void BindSkeleton();
  bool IsLaserBurning();
  bool Aim(Vec3 point, bool automatic);
  bool HasPendingRequest();
  void FillRequest(UdpNewShotReqDef& request);
  void SendShot();
  void LockOn(IFishEntity& fish, ZQ_GamePlayerNode& seat);
  bool IsTargetLockable();
  void FireAtTarget();
  int FindSavedLocks();

  std::shared_ptr<UdpNewShotReqDef> request_;  // reused, so that announcing a shot allocates nothing
};
