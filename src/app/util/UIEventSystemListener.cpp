/*
 * Turns the callbacks of the input system into events that carry pointer data. A press records
 * where it began and clears the drag mark; the callbacks after it build on both.
 */
#include "app/util/UIEventSystemListener.h"

#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/widgets/controls/UISlider.h"

UIEventSystemListener& UIEventSystemListener::Get(GameObject& go) { return *go.GetOrAdd<UIEventSystemListener>(); }

void UIEventSystemListener::TOUCH_ENABLE(bool enable) { gameObject->GetOrAdd<BoxCollider>()->SetEnabled(enable); }

// Looked up when enabled, so a slider that becomes a parent later isn't seen until the next
// enabling.
void UIEventSystemListener::OnEnable() { m_slider = gameObject->GetAbove<UISlider>(); }

PointerEventData UIEventSystemListener::Pointer() const {
  return {Input::PointerPosition(), Input::PointerDelta(), pressedAt_};
}

void UIEventSystemListener::OnPress(bool down) {
  if (down) {
    pressedAt_ = Input::PointerPosition();
    dragged_ = false;
  }
  OnPressGo(down, Pointer());
}

void UIEventSystemListener::OnClick() {
  // A press that turned into a drag doesn't count as a click when it ends.
  if (!dragged_) OnClickGo(Pointer());
}

void UIEventSystemListener::OnDragStart() {
  dragged_ = true;
  OnBeginDragGo(Pointer());
}

// A scroll view takes its drags by itself.
void UIEventSystemListener::OnDrag(Vec2 pixels) {
  // This listener receives the drag in the slider's place, so it passes it on.
  if (m_slider) static_cast<UIEventReceiver&>(*m_slider).OnDrag(pixels);
  PointerEventData data = Pointer();
  data.delta = pixels;
  OnDragGo(data);
}

void UIEventSystemListener::OnScroll(float notches) {
  PointerEventData data = Pointer();
  data.scrollDelta = {0, notches};
  OnScrollGo(data);
}
