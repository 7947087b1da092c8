#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/Component.h"

// Brings the lobby up anew when the server's day ends, since the gifts, limits and marks of the next come with an
// authentication. It waits until the player is idle before the bare home screen: the classic rooms, or the tiles.
class NewDay : public Component {
 public:
  // At midnight itself. A page that is open until then shows a state of yesterday.
  static inline constinit Event<> Begins;

 private:
  void Update() override;

  int day_ = 0;  // a `ServerDay::End`
  double idleSeconds_ = 0;
};
