#pragma once

#include <cmath>

#include "engine/motion/WidgetTween.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIWidget.h"

// Changes the height of the widget on its object.
class HeightTween : public WidgetTween {
 public:
  int from = 100;
  int to = 100;

 protected:
  void Apply(float progress) override {
    if (const Ref<UIWidget> widget = gameObject->Get<UIWidget>())
      widget->SetHeight(std::lround(from + (to - from) * progress));
  }
};
