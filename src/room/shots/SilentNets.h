/*
 * Variants of the base net that replace its collision step, so that the hit report is never
 * reached.
 */
#pragma once

#include "room/shots/ZQ_NetBase.h"

// The nets that report nothing.

// Where a penetrating bullet passed a fish.
class ZQ_VirtualNet : public ZQ_NetBase {
 public:
  void SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) override;
  bool CollisionObject(const std::vector<ZQ_IBumped*>&) override { return false; }
};

class ZQ_GainSkillNet : public ZQ_NetBase {
 public:
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
};

class ZQ_HurtSkillNet : public ZQ_GainSkillNet {
 public:
  // Taken from the record at every `SetNetInfo`, so a net used again doesn't keep the former
  // target.
  int m_iTargetPos = -1;

  void SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) override;
  std::string GetAssetKey() const override;
};
