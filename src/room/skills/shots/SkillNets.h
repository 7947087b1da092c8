#pragma once

#include "room/shots/ZQ_NetBase.h"

class IFishEntity;
class LineRenderer;

// A net that looks like its gun's skill.
class SkillNet : public ZQ_NetBase {
 public:
  std::string GetAssetKey() const override;
};

class ZQ_SkillLaserNet : public SkillNet {};
class ZQ_SkillStormNet : public SkillNet {};

// Draws the lightning from each fish of a chain to the next.
class ZQ_SkillLightingNet : public SkillNet {
 public:
  static constexpr int MAX_WAIT_DESTORY_TIME = 10;  // logic steps

  std::vector<Ref<GameObject>> m_lisNetPoint;
  std::vector<Ref<LineRenderer>> m_lisNetLine;  // each leads to the point of the next index

  void SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) override;
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  bool JudgeDestroy() override;
  void ShowLighting();
  // Empty when that fish of the chain is gone.
  Ref<IFishEntity> GetNetFish(int iIndex) const;
};
