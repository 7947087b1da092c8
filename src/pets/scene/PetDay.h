#pragma once

#include "data/ServerDay.h"
#include "engine/scene/Component.h"

// The day's award, energy and draw come with an entry. So when a new day begins in the aquarium, this has it entered
// anew, once the player is idle before the bare water.
class PetDay : public Component {
 private:
  void Update() override;

  int day_ = ServerDay::End();
  double idleSeconds_ = 0;
};
