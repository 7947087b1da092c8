#pragma once

#include "engine/scene/Component.h"

// In the factory a barrel hangs below a tilted part, where a flat picture would show at half its length, and point
// beside its bullets. On a child of the barrel, this lays that child level again, with the barrel's heading.
class LevelBarrel : public Component {
 public:
  void Level();

 private:
  void LateUpdate() override { Level(); }
};
