#pragma once

#include "engine/scene/Component.h"

// Pins the render queue of its object's shared material.
class ZQ_LbPanelRenderQueue : public Component {
 public:
  int renderQueue = 3000;
  bool runOnlyOnce = false;

  void Start() override { Update(); }

 private:
  void Update() override;
};
