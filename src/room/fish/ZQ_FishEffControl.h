#pragma once

#include <vector>

#include "engine/scene/Component.h"

// Lists a model's effect objects by the phase in which they show. The special fish switch them.
class ZQ_FishEffControl : public Component {
 public:
  std::vector<Ref<GameObject>> lisAppearEff;
  std::vector<Ref<GameObject>> lisSwimEff;
  std::vector<Ref<GameObject>> lisStandbyEff;
  std::vector<Ref<GameObject>> lisStandby1Eff;
  std::vector<Ref<GameObject>> lisStandby2Eff;
  std::vector<Ref<GameObject>> lisLeaveEff;
  std::vector<Ref<GameObject>> lisDeadEff;
  std::vector<Ref<GameObject>> lisOtherEff;
};
