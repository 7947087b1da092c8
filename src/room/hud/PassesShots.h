#pragma once

#include "engine/scene/Component.h"

// On what unfolds by itself over the sea, and can be pressed. Whoever shoots may press anywhere, and means the sea, so
// his presses pass through it for a moment. They do so for longer if his pointer was there when it unfolded.
class PassesShots : public Component {
 public:
  void Awake() override;
  void Update() override;
  // At once, for whoever has unfolded it himself or is being led to it.
  void TakePresses();

 private:
  void HearPress(GameObject* pressed, bool down);

  double pressedUntil_ = 0;     // the last press on anything else
  bool hasBeenBeside_ = false;  // the pointer, since this unfolded
};
