#pragma once

#include "engine/widgets/UIEventReceiver.h"
#include "engine/widgets/controls/UIProgressBar.h"

// A progress bar that follows the pointer, pressed on its own collider or on that of its background or thumb.
class UISlider : public UIProgressBar, public UIEventReceiver {
 public:
  Event<> onDragFinished;

  void Awake() override;

 private:
  void OnPress(bool down) override;
  void OnDrag(Vec2 pixels) override;
  bool KeepsDrag() const override { return true; }
  void FollowPointer();
};
