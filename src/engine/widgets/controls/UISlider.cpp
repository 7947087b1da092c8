/*
 * Sets the value from where the pointer stands within the foreground, whether the press or drag
 * lands on the slider, its thumb or its background.
 */
#include "engine/widgets/controls/UISlider.h"

#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIEventRouter.h"

void UISlider::Awake() {
  for (GameObject* part : {thumb.Get(), background ? background->gameObject : nullptr}) {
    // The slider's own object already gets these events as a receiver, so it must not listen
    // twice.
    if (!part || part == gameObject) continue;
    UIEventListener& listener = UIEventListener::Get(*part);
    listener.onPress.Add({this, [this](GameObject&, bool down) { OnPress(down); }});
    listener.onDrag.Add({this, [this](GameObject&, Vec2) { FollowPointer(); }});
  }
}

void UISlider::OnPress(bool down) {
  if (down) {
    FollowPointer();
  } else if (Enabled()) {
    onDragFinished();
  }
}

// The distance is ignored: the value follows the pointer's place.
void UISlider::OnDrag(Vec2 pixels) { FollowPointer(); }

void UISlider::FollowPointer() {
  if (Enabled() && foreground) SetValue(ValueAt(UIEventRouter::PointerIn(*foreground->gameObject)));
}
