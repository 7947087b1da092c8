#pragma once

#include <string>
#include <string_view>

#include "engine/scene/GameObject.h"

// Plays the interface from outside, through the real input and hit search: for tests and drive scripts. A name is an
// object's name or the end of its path. What can't be done throws, and says why.
class UIDriver {
 public:
  // Of several that match: one that shows, else the first. Empty when there is none.
  static Ref<GameObject> Find(std::string_view name);
  // Active and not faded out.
  static bool Shows(std::string_view name);
  // The value of a text field, or the text of the first label on or below the object.
  static std::string TextOf(std::string_view name);
  static bool CanPress(std::string_view name);
  // A screen point at which a press reaches the object.
  static Vec2 PointOn(std::string_view name);

  // These feed input: run frames until `Input::HasPending` is false.
  static void Press(std::string_view name);
  // Presses a text field and types over what it holds.
  static void Type(std::string_view name, const std::string& text);
};
