#pragma once

#include <string_view>

#include "engine/scene/GameObject.h"

class UILabel;

// The interface of the developer tools: in front of the game's, with a layer and a camera of its own, and the same in
// every scene. It is made when the first tool asks for it.
class DebugCanvas {
 public:
  static void Adopt(GameObject& tool);
  // Instantiates the resource "debug/NAME" on it.
  static Ref<GameObject> Open(std::string_view name);
  // Whether a press at this screen point goes to a tool.
  static bool Covers(Vec2 pixel);

  // Shows a text with "<size=20>" and "<color=red>" tags, which hold for all of it.
  static void ShowRichText(UILabel& label, std::string_view text);
  static constexpr Color kRed = Color::Rgb(0xFF5A4F);
  static constexpr Color kBlue = Color::Rgb(0x5AA9FF);
  static constexpr Color kYellow = Color::Rgb(0xFFE14A);

 private:
  static GameObject& Root();

  static inline Ref<GameObject> root_;
};
