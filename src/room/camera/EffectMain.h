#pragma once

#include <vector>

#include "engine/scene/Component.h"

// Starts a scene in which effects are previewed: it sets up the services and cameras that a room would have.
class EffectMain : public Component {
 public:
  std::vector<Ref<GameObject>> StackArr;  // the objects whose cameras put themselves into a stack

  void Start() override;
};
