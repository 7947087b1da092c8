#pragma once

#include "engine/scene/Component.h"

// Brings the lobby up anew when the server's day ends, since the gifts, limits and marks of the next come with an
// authentication. It waits until the player is idle before the bare home screen: the classic rooms, or the tiles.
class NewDay : public Component {
 private:
  void Update() override;

  double idleSeconds_ = 0;
};
