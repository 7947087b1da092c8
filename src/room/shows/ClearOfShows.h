#pragma once

#include "engine/scene/Component.h"

// Keeps the widget or panel that it stands on, with all below it, out of sight while a show runs. Whatever may open
// over the middle of a room has one in its template.
class ClearOfShows : public Component {
 public:
  // One of the player's own, or a neighbour's that fills the screen.
  static bool IsShowRunning();
  // Whether what fires or uses cards by itself rests: an own show lies over the sea and its buttons, or runs behind a
  // window, so that nobody could stop it. Behind a window alone it goes on.
  static bool AutoPlayRests();
  // Whether the gun does. It also rests behind a window that nobody can close, since it waits for an answer.
  static bool AutoFireRests();

  void OnEnable() override;
  void Update() override;
};
