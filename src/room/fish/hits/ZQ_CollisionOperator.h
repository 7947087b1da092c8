#pragma once

#include <vector>

#include "engine/core/Object.h"
#include "room/fish/hits/ZQ_IBump.h"

class ZQ_FishContain;
class ZQ_NetContain;
class ZQ_ShotContain;
class ZQ_SupportContain;

// The last pass of a logic step: it shows the live fish to every weapon, which tests and reports its own hits.
class ZQ_CollisionOperator : public Object {
 public:
  static constexpr int LIST_FISH_BASES_COUNT = 30;

  Ref<ZQ_ShotContain> m_shotContains;
  Ref<ZQ_FishContain> m_fishContains;
  Ref<ZQ_NetContain> m_netContains;
  Ref<ZQ_SupportContain> m_supportContains;

  ZQ_CollisionOperator(Ref<ZQ_ShotContain> shots, Ref<ZQ_FishContain> fish, Ref<ZQ_NetContain> nets,
                       Ref<ZQ_SupportContain> supports);
  void UpdateCollisionOperate();

 private:
  std::vector<ZQ_IBumped*> listFishBases;
};
