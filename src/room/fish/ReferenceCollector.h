#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

// Objects that a template lists for a boss's performance to switch on and off.
class ReferenceCollector : public Component {
 public:
  std::vector<Ref<GameObject>> gameObjectsCollect;
};
