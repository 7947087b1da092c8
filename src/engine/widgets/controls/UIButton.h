#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/Component.h"
#include "engine/widgets/UIEventReceiver.h"

// Something to press. Its looks apply to all below it and to the drawing only, so they never disturb the colours and
// scales that code and tweens set.
class UIButton : public Component, public UIEventReceiver {
 public:
  enum class State { Normal, Hover, Pressed, Disabled };

  Event<> onClick;
  Color hoverColor;
  Color pressedColor{0.82f, 0.82f, 0.82f, 1};
  Color disabledColor{0.5f, 0.5f, 0.5f, 1};
  float hoverScale = 1.04f;
  float pressedScale = 0.95f;

  // Off, it is greyed and its collider is disabled.
  bool IsInteractable() const { return interactable_ && Enabled(); }
  void SetInteractable(bool interactable);
  State GetState() const;

  // The colour of the widget on its object, or of the first one below.
  Color DefaultColor() const;
  void SetDefaultColor(Color color);

  Color ShownTint() const { return shownTint_; }
  float ShownScale() const { return shownScale_; }

  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnClick() override;
  void LateUpdate() override;
  void ApproachLook(float share);

  bool interactable_ = true;
  Color shownTint_;
  float shownScale_ = 1;
};
