#pragma once

#include "room/guns/ZQ_SplitGun.h"

class MultiTouch;

// Stands in a seat's gun slot while the clone skill lasts. It has no barrel itself: it passes everything on to the
// seat's own gun and the phantoms beside it, which aim and fire each for itself.
class ZQ_SplitControl : public ZQ_AdvanceGun {
 public:
  Ref<ZQ_AdvanceGun> m_normalGun;
  Ref<ZQ_SplitGun> m_leftGun;  // both are kept for the next time
  Ref<ZQ_SplitGun> m_rightGun;
  std::shared_ptr<MultiTouch> m_multiTouch;
  int m_iShowGunNum = 3;      // with 2, the right one is left out
  float m_fDelayTime = 1.5f;  // seconds of the change effect

  // These two come before `Init`.
  void SetNormalGun(Ref<ZQ_AdvanceGun> gun);
  void SetGunNum(int iGunNum);
  void Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) override;
  void ResetFishLockHandler();
  bool IsMainSplitUnReal();
  void Show() override;
  void ShowChildGun();
  void Hide() override;
  void Destroy() override;
  void ChangeSeat(int iDisplayPos) override;
  void PlaySpareEff(int iSpareNum) override;
  void PlayChangeEffOver();

  void Fire(bool bSpe, int iVirtualPos) override;

  // To all three guns
  void SetAssetGunPool(Ref<GameObject> pool) override;
  void UpdateGun() override;
  void AddStatus(int iStatus) override;
  void RemoveStatus(int iStatus, int isTimeOut) override;
  void SelfMoneyBroken() override;
  void Auto3DGunFire(bool bOn) override;
  void ChangeBet() override;
  void SetPauseFire(bool bPause) override;

  // To those that show
  void AttackWitoutClick(Vec3 target) override;
  void GunRotation(bool bLeft, int iDegrees) override;

 private:
  void Update() override;  // nothing, since each gun sees to its own presses

  bool ShowsTwo() const { return m_iShowGunNum == 2; }
  // Main, left, right; those that exist.
  template <class Visit>
  void ForEachGun(Visit visit);
  void SetUpSideGun(Ref<ZQ_SplitGun>& gun, bool left, int bet, GameObject& parent);
  void SharePress();  // that one of them holds
  void ShiftBack();
  void SetChanging(bool changing);
};
