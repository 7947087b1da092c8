#pragma once

#include "engine/scene/Component.h"

// On what unfolds by itself over the sea, and can be pressed. Whoever shoots may press anywhere, and means the sea. So
// his presses pass through it until he has rested, also those on a show that covers the sea.
class PassesShots : public Component {
 public:
  void Awake() override;
  // At once, for whoever has unfolded it himself or is being led to it.
  void TakePresses();

 private:
  void HearPress(GameObject* pressed, bool down);
};
