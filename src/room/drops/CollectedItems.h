#pragma once

#include "room/drops/ZQ_Item.h"

// A card for the fish album.
class ZQ_IllstratedItem : public ZQ_Item {
 public:
  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  std::string GetKey() const override;
  void SetProp() override;
};

// Achievement points: a trail of light to the record's end point. It hands nothing over, and its objects aren't pooled.
class ZQ_AchievementItem : public ZQ_Item {
 public:
  Vec3 effectEndGlPos{};
  int m_achieve_iReadyAppearTime = 0;
  int m_achieve_iItemJumpMaxTime = 0;
  int m_achieve_iItemMaxFrame = 40;
  int m_achieve_iCurReadyAppearTime = 0;
  int m_achieve_iCurJumpTime = 0;
  int m_achieve_m_iCurFrame = 0;
  int m_flyEventId = -1;

  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  void Update() override;
  void Destroy() override;
  std::string GetAssetPath() const;
  void PlayAchievementPointFlyEffect(Ref<GameObject> go);

 private:
  void EndFlight();
  void CancelFlight();
};
