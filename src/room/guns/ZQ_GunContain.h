#pragma once

#include <array>

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"

class ZQ_GunBase;
class ZQ_SplitControl;

// The guns of the four seats. An operation on a seat without a gun, or on a number that is no seat, does nothing.
class ZQ_GunContain : public Object {
 public:
  template <class T>
  using Four = std::array<T, 4>;

  static constexpr float kGunHeight = -97.5f;
  static constexpr float distanceRatio = 0.016f;

  static inline Ref<ZQ_GunContain> m_Instance;
  // By display position: 0 and 1 are the bottom row, 2 and 3 the top one.
  static constexpr Four<Vec3> kCorners{
      {{-4.8f, kGunHeight, -5}, {4.8f, kGunHeight, -5}, {4.8f, kGunHeight, 5}, {-4.8f, kGunHeight, 5}}};
  static inline Four<Vec3> m_arrGunPos = kCorners;
  static inline Four<Vec3> m_arrGunPosParty = kCorners;
  static inline Four<Vec3> m_arrSiloPos{{{-4.8f, kGunHeight, -3.25f},
                                         {4.8f, kGunHeight, -3.25f},
                                         {4.8f, kGunHeight, -3.25f},
                                         {-4.8f, kGunHeight, -3.25f}}};
  static inline Four<Vec3> m_arrGunAttackedPosDown{
      {{-3.2f, -97.4f, -4.5f}, {3.2f, -97.4f, -4.5f}, {3.8f, -97.4f, 3.8f}, {-3.8f, -97.4f, 3.8f}}};
  static inline Four<Vec3> m_arrGunAttackedPosUp{
      {{-3.9f, -97.4f, -3.8f}, {3.9f, -97.4f, -3.8f}, {3.2f, -97.4f, 4.6f}, {-3.2f, -97.4f, 4.6f}}};

  Ref<GameObject> m_gunContain;
  Ref<GameObject> m_gunPool;
  Ref<GameObject> m_gunShotClickArea;  // what aim rays hit

  // By seat
  Four<Ref<GameObject>> m_playerGunBase;
  Four<Ref<ZQ_GunBase>> m_arrGun;            // the active one
  Four<Ref<ZQ_GunBase>> m_arrOldBackGun;     // the seat's own, while a split gun stands in for it
  Four<Ref<ZQ_SplitControl>> m_arrSplitGun;  // kept, disabled, after its first use
  Four<Ref<ZQ_GunBase>> m_arrSpeGun;         // a mine or a nuclear launcher, which hides the others
  Four<bool> m_arrBSpeGun{};
  Four<int64_t> m_speGunTime{};  // of the last throw, on the scale of `RoomNowMs`
  Four<Ref<GameObject>> m_HBRArroundEff;

  float m_fPauseShotTime = 0;       // seconds
  Event<int, bool, int> OnGunShot;  // seat, special, virtual position

  ZQ_GunContain();

  Ref<GameObject> gunContain() const { return m_gunContain; }
  static void AdjustGunPos();
  static Vec3 GetAttackedPos(int iDisplayPos);
  Ref<GameObject> GetPlayerGunBaseByPos(int iPos);
  Ref<ZQ_GunBase> GunAt(int seat) const;
  // One logic step.
  void Update();

  void AddGun(int iBetValue, bool bSelf, int iPos, int iDisplayPos);
  void RemoveGun(int iPos);
  void ChangeGun(int iPos, bool bRocketShot);
  void ChangeGunBase(int iPos);
  void ChangeBet(int iPos);
  void ReRotation(int iPos);
  void ChangeSeat(int iPos, int iDisplayPos);
  void AddGunStatus(int iPos, int iStatus);
  void RemoveGunStatus(int iPos, int iStatus, int isTimeOut);
  void ChangeNormalToSplitGun(int iBetValue, bool bSelf, int iPos, int iDisplayPos, int iGunNum);
  void ChangeSplitGunToNormalGun(int iPos);
  void ChangeToNormalGun(int iPos);
  void ThrowMine(int iPos);
  void ThrowNuclear(int iPos);
  // The nuke's silo, which stays until the throw or `ChangeToNormalGun`.
  void RaiseSilo(int seat);

  // Fires the table's last shot.
  void GunShot(int iPos, bool bSpe, int iVirtualPos);
  void SetPauseFire(bool bPause);
  // It holds back the shots of every seat, but for the own freeze card.
  void PauseSelfShot(float seconds);
  bool IsPauseShot() const;
  void StopAutoFire(int iPos);
  void GetGunFirePointInfo(int iPos, float& fAngle, Vec3& position) const;

  // For the local seat
  void AttackDirectly(Vec3 target);
  void NewerGuiderFire(Vec3 target);
  void GunRotation(bool bLeft, int iDegrees);
  void SelfMoneyBroken();
  void Cancel3DAutoFire();
  void CancelAutoFire();

  void OnHBRStart(int iPos);
  void OnHBREnd(int iPos);
  void SetHBRGunEffShowState(int iPos, bool bShow);

 private:
  Ref<ZQ_GunBase> OwnGun() const;
  Ref<ZQ_GunBase> OwnSplitOrActiveGun() const;
  void LeanToMiddle();
  std::vector<Ref<ZQ_GunBase>> AllGunsAt(int seat) const;
  bool IsSplit(int seat) const;
  void Split(int seat, int guns);
  // The seat's own, also while a split gun stands in for it.
  Ref<ZQ_GunBase> SeatGun(int seat) const;
  void ShowGunsAt(int seat, bool shown);
  Ref<ZQ_GunBase> NoteThrow(int seat);
  void ChangeHBR(int seat, bool running);
};
