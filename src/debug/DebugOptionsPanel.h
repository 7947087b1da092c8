#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class UIButton;

// Shows the `DebugOptions`, a row for each category, behind a small handle at the top of the screen.
class DebugOptionsPanel : public Component {
 public:
  Ref<UIButton> handle;
  Ref<UIButton> close;
  Ref<GameObject> window;
  Ref<GameObject> rows;
  // The patterns of a category, and of its two kinds of entry.
  Ref<GameObject> row;
  Ref<GameObject> action;
  Ref<GameObject> reading;

  // Once is enough.
  static void Init();
  void Awake() override;

 private:
  void Toggle();
  void BuildRows();
  void ShowReading(const std::string& member);

  static inline Ref<GameObject> instance_;
};
