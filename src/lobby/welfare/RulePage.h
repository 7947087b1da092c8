#pragma once

#include "engine/scene/Component.h"

// The rules of a page, which grow out over it and shrink away again by the tweens of their template, with
// the sounds of a panel.
class RulePage : public Component {
 public:
  // The page starts hidden.
  static Ref<RulePage> On(GameObject& page);
  void Open();
  void Close();
  void Hide();
};
