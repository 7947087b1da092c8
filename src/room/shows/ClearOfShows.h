#pragma once

#include "engine/scene/Component.h"

// Keeps the widget or panel that it stands on, with all below it, out of sight while a show runs. Whatever may open
// over the middle of a room has one in its template.
class ClearOfShows : public Component {
 public:
  // One of the player's own, or a neighbour's that fills the screen.
  static bool IsShowRunning();
  // Whether what plays by itself rests, such as automatic cards: an own show lies over the sea and its buttons, or runs
  // behind a window, so that nobody could stop it. Behind a window alone it goes on.
  static bool AutoPlayRests();
  // Whether automatic fire does. It also rests behind a window that nobody can close, since that waits for an answer.
  static bool AutoFireRests();

  void OnEnable() override;
  void Update() override;
};
