#pragma once

#include "engine/core/ListenerList.h"
#include "engine/widgets/UIPicture.h"

// Shows a value from 0 to 1: a filled foreground by its fill amount, any other by its length.
class UIProgressBar : public Component {
 public:
  enum class Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom };

  Ref<UIPicture> foreground;  // authored at its full length
  Ref<UIWidget> background;
  Ref<GameObject> thumb;
  Direction direction = Direction::LeftToRight;
  int numberOfSteps = 0;  // how many values it can take, both ends included; below 2, any
  Event<> onChange;

  float GetValue() const;
  void SetValue(float value);

  void Start() override;

 protected:
  // The value that a point of the foreground's space stands for.
  float ValueAt(Vec2 point) const;

 private:
  void ShowValue();
  bool IsHorizontal() const;
  bool IsInverted() const;

  float value_ = 1;
};
