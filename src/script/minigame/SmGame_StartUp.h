#pragma once

#include "engine/scene/Component.h"

namespace SMGame::Game {

// Stands in the first scene of a scripted mini game: starts its scripts, and releases its assets with the scene.
class SmGame_StartUp : public Component {
 public:
  void Start() override;
  void OnDestroy() override;
};

}  // namespace SMGame::Game
