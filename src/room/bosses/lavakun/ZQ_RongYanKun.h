#pragma once

#include "room/fish/ZQ_FishBase.h"

// The whale of molten rock. It flies through the distance first, and then comes up close before the player.
class ZQ_RongYanKun : public ZQ_FishBase {
 public:
  Vec3 m_v3Pos{-2.7f, -88.5f, -5};
  Vec3 m_v3Rotation{0, 270, 344};
  float m_iAniFrame = 0;  // steps of its stay
  int m_iMoveFrame = 1000;
  bool m_bMove = false;
  Ref<GameObject> mFarFishBody;
  Ref<GameObject> mNearFishBody;
  Ref<GameObject> mEffSwim;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void PlayDeadAni() override;
  void HandleHit() override;
  void FastAni(int speedRate) override;
  void NormalUpdate() override;
  void SetFishTransform() override;
  bool GetIfNeedDeadScaleEff() override;
  Vec3 GetDropPosition() override;
  const CollisionOutline& GetCollision() override;
  void InitAutoFire() override;
  bool SetAutoPosAsParent() override;
  // Not while it is far away.
  bool CanBeLocked() override;
  bool CanBeExplosion() override;

  // From -90 to 90 degrees of its arc.
  float GetNowAngel() const;
  void PlayAni();
};
