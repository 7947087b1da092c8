#pragma once

#include <vector>

#include "engine/scene/Component.h"

class AddCameraToStack;

// Starts a scene in which effects are previewed: it sets up the services and cameras that a room would have.
class EffectMain : public Component {
 public:
  std::vector<Ref<AddCameraToStack>> StackArr;  // of the scene

  void Start() override;
};
