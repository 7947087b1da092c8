#pragma once

#include "engine/scene/Component.h"

// Combines the still pictures below its object when it starts. The `QuadBatch` joins what it can in every frame anyway,
// so all that is left to do is to note each picture's batch in its `BakedSurface`.
class StaticBatch : public Component {
 public:
  // A picture that is in a batch already stays there.
  static void Combine(GameObject& root);

  void Start() override { Combine(*gameObject); }
};
