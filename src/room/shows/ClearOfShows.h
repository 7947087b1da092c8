#pragma once

#include "engine/scene/Component.h"

// Keeps the widget or panel that it stands on, with all below it, out of sight while a show of the player's runs.
// Whatever may open over the middle of a room has one in its template.
class ClearOfShows : public Component {
 public:
  // The player has killed a boss: it dies, its show or its game runs or waits for its turn, or its gold flies to the
  // seat. Or he aims and throws a warhead or a nuke.
  static bool IsShowRunning();
  // Whether what fires or uses cards by itself rests: such a show lies over the sea and its buttons, or runs behind a
  // window, so that nobody could stop it. Behind a window alone it goes on.
  static bool AutoPlayRests();

  void OnEnable() override;
  void Update() override;
};
