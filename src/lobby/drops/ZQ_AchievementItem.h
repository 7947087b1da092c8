#pragma once

#include "lobby/drops/ZQ_Item.h"

namespace Drops {

// Achievement points: a trail of light to the end that its caller names.
class ZQ_AchievementItem : public ZQ_Item {
 public:
  Vec3 effectEndGlPos{0};  // in the world
  // Steps
  int m_achieve_iItemJumpMaxTime = 0;
  int m_achieve_iItemMaxFrame = 20;
  int m_achieve_iReadyAppearTime = 0;
  int m_achieve_iCurReadyAppearTime = 0;
  int m_achieve_iCurJumpTime = 0;
  int m_achieve_m_iCurFrame = 0;

  using ZQ_Item::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent, Vec3 aimPos) override;
  bool NeedSetProp() const override { return false; }
  void Update() override;
  std::string GetAssetPath() const override;
  void Destroy() override;
  void PlayAchievementPointFlyEffect(Ref<GameObject> go);

 private:
  void FadeOut();
};

}  // namespace Drops
