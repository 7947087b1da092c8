#pragma once

#include <string>
#include <string_view>

#include "engine/input/Input.h"
#include "engine/scene/GameObject.h"
#include "testing/EngineTest.h"

// A fixture with an empty interface, played as a player would. Templates come from the built content. A name is an
// object's name or the end of its path.
class UiTest : public EngineTest {
 protected:
  UiTest();

  // Both throw, which fails the test, when the widget is missing, hidden or covered: ask `CanPress` where that is
  // meant.
  static void Press(std::string_view name);
  static void Type(std::string_view name, const std::string& text);
  static bool CanPress(std::string_view name);
  // A click where the widget is, on whatever lies on top there.
  static void PressOver(std::string_view name);
  // From the widget's middle, in pixels to the right and up, over several frames.
  static void Drag(std::string_view name, Vec2 distance, int frames = 6);
  static void Strike(Key key);
  static void Strike(Key modifier, Key key);
  // Runs frames until all that was fed to `Input` has arrived.
  static void DeliverInput();

  static bool Shows(std::string_view name);
  static std::string TextOf(std::string_view name);
  // Throws when there is none.
  static Ref<GameObject> Find(std::string_view name);
  template <class T>
  static Ref<T> Find(std::string_view name) {
    return Find(name)->Get<T>();
  }

  // Writes "name.png" into the folder that the variable PICTURES names. Without it, nothing is drawn.
  static void SavePicture(const std::string& name);

  Ref<GameObject> uiRoot;
  Ref<GameObject> anchor;
  Ref<GameObject> centerAnchor;
};
