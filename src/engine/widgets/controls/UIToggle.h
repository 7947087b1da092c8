#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIEventReceiver.h"

// A tick box; or, with a group other than 0, one of the choices under the same draw panel.
class UIToggle : public Component, public UIEventReceiver {
 public:
  int group = 0;
  Ref<GameObject> checkmark;  // active while it is on
  Event<> onChange;

  bool GetValue() const { return value_; }
  void SetValue(bool value);

  void Awake() override;

 private:
  void OnClick() override;
  void SwitchOthersOff();

  bool value_ = false;
};
