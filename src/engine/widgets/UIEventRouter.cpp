/*
 * Follows the one pointer through hover, press, drag, click and scroll, and sends each step to the
 * receivers on the object concerned. Every frame `RouteEvents` calls `Pointer::Run`, which
 * searches for what lies under the pointer, moves or ends a running press, begins a new one, and
 * delivers the keys last. All routers share that single `Pointer`; a router only decides whether
 * its camera takes part in the search, and the count of enabled ones whether events are routed at
 * all. The static functions of `UIEventRouter` read or drive the same state.
 */
#include "engine/widgets/UIEventRouter.h"

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxCollider.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UICanvas.h"
#include "engine/widgets/UIEventReceiver.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

constexpr float kDragPixels = 5;
constexpr float kMovingPixels = 10;  // a press that moves a list or a knob farther is no click
constexpr float kCatchSpeed = 200;   // units a second: a press on a list that runs faster only stops it
constexpr double kDoubleClickSeconds = 0.35;
constexpr float kDoubleClickPixels = 10;  // that far apart, two presses in a row are meant for two things
constexpr double kTooltipSeconds = 0.8;
constexpr double kRestingSearchSeconds = 0.25;  // things may move under a pointer that rests

int enabledRouters = 0;

// Whether a component is enabled is asked just before its own call, so one that an earlier
// receiver has switched off is passed over. A null object is allowed, and callers rely on that.
template <class... Params, class... Args>
void Notify(const Ref<GameObject>& object, void (UIEventReceiver::*event)(Params...), Args&&... args) {
  if (!object) return;
  for (const Ref<Component>& component : object->GetAll<Component>()) {
    auto* receiver = dynamic_cast<UIEventReceiver*>(component.Get());
    if (receiver && component->IsActiveAndEnabled()) Guarded(component->Name(), [&] { (receiver->*event)(args...); });
  }
}

UIHit FindHit(Vec2 pixel) {
  if (!Screen::Contains(pixel)) return {};  // what lies there has slid out of sight
  const std::vector<Ref<Camera>> cameras = Camera::All();
  UIHit hit;
  // Goes from the last camera to the first and stops at one that meets an object or a scroll view.
  // A camera without an enabled router is passed over and doesn't block those behind it.
  for (auto camera = cameras.rbegin(); camera != cameras.rend() && !hit.object && !hit.scrollView; ++camera) {
    const Ref<UIEventRouter> router = (*camera)->gameObject->Get<UIEventRouter>();
    if (router && router->IsActiveAndEnabled()) hit = UIHit::At(pixel, **camera);
  }
  return hit;
}

bool Closes(const GameObject& object) {
  const Ref<UICloseButton> mark = object.Get<UICloseButton>();
  return mark && mark->Enabled();
}

// The frontmost of all backdrops and buttons that close a window.
Ref<GameObject> FrontOfWindows() {
  const UISurvey survey = UISurvey::Take();
  const UISurvey::Placed<BoxCollider>* front = nullptr;
  for (const auto& placed : survey.colliders) {
    const GameObject& object = *placed.component->gameObject;
    const bool inFront = !front || front->state.key < placed.state.key;
    if (inFront && (Closes(object) || object.Get<UIBackdrop>())) front = &placed;
  }
  return front ? front->component->gameObject : nullptr;
}

// What a press on its middle would meet.
Ref<GameObject> FrontOver(const GameObject& object) {
  const Ref<Camera> camera = Camera::ForLayer(object.layer);
  const Ref<BoxCollider> collider = object.Get<BoxCollider>();
  if (!camera || !collider) return nullptr;
  const Vec3 middle(rects::At(UIHit::AreaOf(*collider), Vec2(0.5f)), 0);
  return FindHit(camera->WorldToScreenPoint(object.PointToWorld(middle))).object;
}

// The field takes keys if it is itself in front at its middle, or if only a backdrop that lets
// type lies there. If the middle is off the screen nothing is found, and the answer is no.
bool TakesKeys(const GameObject& field) {
  const Ref<GameObject> front = FrontOver(field);
  const Ref<UIBackdrop> backdrop = front ? front->Get<UIBackdrop>() : nullptr;
  return front == &field || (backdrop && backdrop->letsType);
}

// The frontmost that can be pressed; for a text field, the one of its own form.
Ref<UISubmitButton> MainButton(const GameObject* field) {
  const UISurvey survey = UISurvey::Take();
  const UISurvey::Placed<BoxCollider>* front = nullptr;
  for (const auto& placed : survey.colliders) {
    const GameObject& object = *placed.component->gameObject;
    const Ref<UISubmitButton> mark = object.Get<UISubmitButton>();
    if (!mark || !mark->Enabled() || (front && placed.state.key < front->state.key)) continue;
    if (!field || field->GetAbove<UIPanel>() == object.GetAbove<UIPanel>()) front = &placed;
  }
  const Ref<GameObject> button = front ? front->component->gameObject : nullptr;
  // The button counts only if a press on its middle would meet it. When something covers the
  // frontmost one, no other is tried in its place.
  return button && FrontOver(*button) == button ? button->Get<UISubmitButton>() : nullptr;
}

Vec2 PixelIn(const GameObject& object, Vec2 pixel) {
  const Ref<Camera> camera = Camera::ForLayer(object.layer);
  return camera ? UIHit::PointIn(object, pixel, *camera).value_or(Vec2(0)) : Vec2(0);
}

// Parents are asked too, since the pressed object may be just a part of the knob that keeps the
// drag.
bool KeepsDrag(GameObject* pressed) {
  for (GameObject* object = pressed; object; object = object->Parent()) {
    for (const Ref<UIEventReceiver>& receiver : object->GetAll<UIEventReceiver>()) {
      if (receiver->KeepsDrag()) return true;
    }
  }
  return false;
}

// The one pointer, and what it is busy with.
class Pointer {
 public:
  Ref<GameObject> hovered;
  Ref<GameObject> pressed;
  Ref<GameObject> selected;

  void Run() {
    // Settled before this frame's press can move the focus, so `DeliverKeys` and `GoBack` judge by
    // the field that had it when the frame began.
    writing_ = Input::textArea && selected && TakesKeys(*selected);
    // Of three quick presses at one place only the second is a repeat, as the flag must be off to
    // be set again. It comes before the check for routers, so `IsHasty` is also right while input
    // is off.
    if (Input::PointerDown()) repeatsClick_ = !repeatsClick_ && RepeatsClick(Input::PointerPosition());
    if (enabledRouters == 0) return Abandon();
    const Vec2 position = Input::PointerPosition();
    const bool busy = position != position_ || Input::PointerDown() || Input::PointerUp() || Input::Wheel() != 0;
    const bool heldOnTheWorld = held_ && !pressed && !hovered;
    // A resting pointer searches four times a second, but not before its first use, nor during a
    // press that began on no widget and is still over none.
    const bool due = used_ && !heldOnTheWorld && Clock::UnscaledNow() >= searchedAt_ + kRestingSearchSeconds;
    if (busy || due) Search(position);
    // `Move` needs the old `position_` to find the step, so that is updated only afterwards. A
    // press that has ended is released before a new one begins, since `Press` overwrites its
    // state.
    if (held_) Move(position);
    position_ = position;
    // When the button is no longer held but no release was seen in this frame, the press ends
    // without a click or a drop.
    if (held_ && !Input::PointerHeld()) Release(Input::PointerUp());
    if (Input::PointerDown() && IsMeantFor(hovered.Get(), position_)) Press();
    if (Input::Wheel() != 0) Scroll(Input::Wheel());
    if (!held_ && Clock::UnscaledNow() >= hoveredSince_ + kTooltipSeconds) ShowTooltip(true);
    DeliverKeys();
  }

  // A hasty second press is meant for what the first one clicked, not for what came to light when that vanished.
  bool IsMeantFor(const GameObject* object, Vec2 pixel) const {
    // Say a click closes a window and 0.2 seconds later a press falls 4 pixels away on a button
    // that lay beneath. It is neither the clicked object nor far or late enough, so that press is
    // ignored.
    return !object || object == clicked_ || !RepeatsClick(pixel);
  }

  bool IsHasty() const { return repeatsClick_ && HasJustClicked(); }
  double SecondsSinceClick() const { return Clock::UnscaledNow() - heardAt_; }

  bool GoBack() {
    if (writing_ && inUse_) return true;  // the field has had the key
    const Ref<GameObject> front = FrontOfWindows();
    if (!front) return false;
    // A backdrop without a close button in front still answers true: nothing closes, but the
    // caller learns that a window is open.
    if (Closes(*front) && enabledRouters > 0) Notify(front, &UIEventReceiver::OnClick);
    return true;
  }

  // Whoever strikes the key twice, or just when a window comes up, doesn't mean the button that is there now.
  void Submit(const GameObject* field) {
    const Ref<UISubmitButton> button = MainButton(field);
    const double now = Clock::UnscaledNow();
    // With a button shown at 10.0 seconds, Enter at 10.2 does nothing and Enter at 10.4 presses
    // it. The same wait follows each submit.
    if (!button || now < std::max(submittedAt_, button->ShownAt()) + kDoubleClickSeconds) return;
    if (!UICanvasGroup::IsInteractable(*button->gameObject)) return;
    submittedAt_ = heardAt_ = now;
    Notify(button->gameObject, &UIEventReceiver::OnClick);
  }

  void Select(GameObject* object, bool inUse = false) {
    if (selected == object) return;
    if (object) inUse_ = inUse;
    // `selected` is exchanged before anyone is told, so a receiver that loses the focus already
    // finds the new object in `Selected`.
    Notify(std::exchange(selected, object), &UIEventReceiver::OnSelect, false);
    Notify(selected, &UIEventReceiver::OnSelect, true);
  }

 private:
  bool HasJustClicked() const { return Clock::UnscaledNow() < clickedAt_ + kDoubleClickSeconds; }
  bool RepeatsClick(Vec2 pixel) const {
    return HasJustClicked() && glm::distance(pixel, pressedAt_) <= kDoubleClickPixels;
  }

  void Abandon() {
    if (held_) Release(false);
    Hover(nullptr);
  }

  void Search(Vec2 position) {
    used_ = true;
    searchedAt_ = Clock::UnscaledNow();
    const UIHit hit = FindHit(position);
    viewBelow_ = hit.scrollView;
    Hover(hit.object);
  }

  void Hover(const Ref<GameObject>& object) {
    if (hovered == object) return;
    // The tooltip goes first, while `hovered` is still the object that shows it. During a drag the
    // old object then hears the drag leave before the hover ends, and the new one hears the hover
    // before the drag arrives.
    ShowTooltip(false);
    hoveredSince_ = Clock::UnscaledNow();
    const Ref<GameObject> left = std::exchange(hovered, object);
    if (dragging_ && pressed) Notify(left, &UIEventReceiver::OnDragOut, *pressed);
    Notify(left, &UIEventReceiver::OnHover, false);
    Notify(object, &UIEventReceiver::OnHover, true);
    if (dragging_ && pressed) Notify(object, &UIEventReceiver::OnDragOver, *pressed);
  }

  void ShowTooltip(bool show) {
    if (std::exchange(tooltipShown_, show) != show) Notify(hovered, &UIEventReceiver::OnTooltip, show);
  }

  void Press() {
    ShowTooltip(false);
    held_ = true;
    pressedAt_ = position_;
    // A widget that isn't interactable takes no press, but the scroll view below it can still be
    // dragged. With null, the `Select` further down also takes the focus from whatever had it.
    pressed = hovered && UICanvasGroup::IsInteractable(*hovered) ? hovered : nullptr;
    keepsDrag_ = KeepsDrag(pressed.Get());
    draggedView_ = keepsDrag_ ? nullptr : viewBelow_;
    // The momentum is read before the view hears of the press, because the press may change it.
    mayClick_ = !draggedView_ || glm::length(draggedView_->Momentum()) < kCatchSpeed;
    if (draggedView_) draggedView_->Press(true);
    Select(pressed);
    Announce(pressed, true);
  }

  void Move(Vec2 position) {
    const float distance = glm::distance(position, pressedAt_);
    if (position == position_ || (!dragging_ && distance < kDragPixels)) return;
    // The first step counts from where the press began, so the pixels spent on the threshold
    // aren't lost: pressed at x = 100, a move to 103 does nothing, and one to 106 drags by 6.
    const Vec2 from = dragging_ ? position_ : pressedAt_;
    if (!std::exchange(dragging_, true)) Notify(pressed, &UIEventReceiver::OnDragStart);
    Notify(pressed, &UIEventReceiver::OnDrag, position - from);
    if (draggedView_ && draggedView_->IsActiveAndEnabled()) {
      draggedView_->Drag(PixelIn(*draggedView_->gameObject, position) - PixelIn(*draggedView_->gameObject, from));
    }
    // Going back doesn't restore the click; only the next press sets this again.
    if (MovedSince(pressedAt_, position) > kMovingPixels) mayClick_ = false;
  }

  // How far the list or the knob that is dragged follows the pointer on that way.
  float MovedSince(Vec2 from, Vec2 to) const {
    if (keepsDrag_) return glm::distance(from, to);
    // Only the way along the view's axes counts. With axes (0, 1), a move of (30, 4) pixels counts
    // as 4 and may still be a click. Without a dragged view the result is 0, so a plain button can
    // be clicked after a long drag that ends on it.
    return draggedView_ && draggedView_->IsDragging() ? glm::length((to - from) * draggedView_->Axes()) : 0;
  }

  void Release(bool byPlayer) {
    held_ = false;
    hoveredSince_ = Clock::UnscaledNow();
    // The press is cleared before the receivers are called, so they find no pressed object, and
    // what they start isn't taken for part of this drag.
    const Ref<GameObject> object = std::exchange(pressed, nullptr);
    const bool dragged = std::exchange(dragging_, false);
    if (const Ref<UIScrollView> view = std::exchange(draggedView_, nullptr)) view->Press(false);
    if (dragged) Notify(object, &UIEventReceiver::OnDragEnd);
    Announce(object, false);
    if (!byPlayer || !object) return;
    if (hovered == object) {
      if (mayClick_) Click(object);
    } else if (dragged) {
      Notify(hovered, &UIEventReceiver::OnDrop, *object);
    }
  }

  // Takes the object by value, since a listener may change `pressed`, and the receivers must hear
  // of the same object as the listeners did.
  static void Announce(Ref<GameObject> object, bool down) {
    Guarded("a listener to every press", [&] { UIEventRouter::AnyPress()(object.Get(), down); });
    Notify(object, &UIEventReceiver::OnPress, down);
  }

  void Click(const Ref<GameObject>& object) {
    // Has to be worked out before the two lines below overwrite the last click. Three quick clicks
    // on one object give false, true, false, so the third begins a new pair.
    doubled_ = clicked_ == object && HasJustClicked() && !doubled_;
    clicked_ = object;
    clickedAt_ = Clock::UnscaledNow();
    if (object->Get<UIEventReceiver>() && !object->Get<UIBackdrop>()) heardAt_ = clickedAt_;
    // A `UISingleClick` button ignores the second click of a pair, but `OnDoubleClick` is still
    // sent.
    if (!repeatsClick_ || !object->Get<UISingleClick>()) Notify(object, &UIEventReceiver::OnClick);
    if (doubled_) Notify(object, &UIEventReceiver::OnDoubleClick);
  }

  void Scroll(float notches) {
    Notify(hovered, &UIEventReceiver::OnScroll, notches);
    if (viewBelow_) viewBelow_->Scroll(notches);
  }

  void DeliverKeys() {
    const bool covered = Input::textArea && !writing_;
    // Runs after `Press`, so a field that was pressed in this frame is in use at once, although
    // `Select` has just marked it as merely offered.
    inUse_ |= Input::PointerDown() && !repeatsClick_;  // a double click may have opened the form
    if (selected && !covered) DeliverKeysToSelected();
    // While a field is written in, Enter is left to that field. Enter also doesn't press the
    // button while a composition is open, as it then belongs to the input method.
    if (!writing_ && Input::KeyDown(Key::Enter) && Input::Composition().empty()) Submit(nullptr);
  }

  void DeliverKeysToSelected() {
    for (int code = 0; code <= static_cast<int>(Key::F12); ++code) {
      const Key key = static_cast<Key>(code);
      if (!Input::KeyTyped(key)) continue;
      // `selected` is read anew for each key, so if a key moves the focus, the keys and the text
      // after it go to the new object.
      Notify(selected, &UIEventReceiver::OnKey, key);
      // Escape and Enter don't count as use. So Escape on a field that was only offered goes on to
      // close the window in `GoBack`.
      inUse_ |= key != Key::Back && key != Key::Enter;
    }
    if (Input::Text().empty()) return;
    Notify(selected, &UIEventReceiver::OnText, Input::Text());
    inUse_ = true;
  }

  Ref<UIScrollView> viewBelow_;
  Ref<UIScrollView> draggedView_;
  Ref<GameObject> clicked_;
  Vec2 position_{0};
  Vec2 pressedAt_{0};
  double searchedAt_ = 0;
  double hoveredSince_ = 0;
  double clickedAt_ = 0;
  double heardAt_ = 0;  // the last click on what hears of it
  double submittedAt_ = 0;
  bool used_ = false;
  bool writing_ = false;  // a text field had the focus when the frame began, and no window lay over it
  bool inUse_ = false;    // the selected field was pressed or typed in, and not only offered by its form
  bool held_ = false;
  bool dragging_ = false;
  bool keepsDrag_ = false;
  bool mayClick_ = false;
  bool doubled_ = false;  // the last click was the second of two
  bool tooltipShown_ = false;
  bool repeatsClick_ = false;  // the last press came right after a click, where that was, and is the second of two
};

Pointer pointer;

void RouteEvents() {
  Guarded("widget events", [] { pointer.Run(); });
}

}  // namespace

Event<GameObject*, bool>& UIEventRouter::AnyPress() {
  static Event<GameObject*, bool> anyPress;
  return anyPress;
}

void UIEventRouter::SetInputEnabled(bool enabled) {
  for (const Ref<UIEventRouter>& router : Scene::FindAll<UIEventRouter>()) router->SetEnabled(enabled);
}

Ref<GameObject> UIEventRouter::HitAt(Vec2 pixel) { return FindHit(pixel).object; }

Ref<GameObject> UIEventRouter::TargetAt(Vec2 pixel) {
  const Ref<GameObject> hit = HitAt(pixel);
  return pointer.IsMeantFor(hit.Get(), pixel) ? hit : nullptr;
}

bool UIEventRouter::IsHasty() { return pointer.IsHasty(); }

double UIEventRouter::SecondsSinceClick() { return pointer.SecondsSinceClick(); }

// Searches afresh, whereas `Hovered` tells what the last search found. An empty spot of a scroll
// view counts as interface too.
bool UIEventRouter::IsPointerOverUI() {
  const UIHit hit = FindHit(Input::PointerPosition());
  return hit.object || hit.scrollView;
}

Ref<GameObject> UIEventRouter::Hovered() { return pointer.hovered; }

Ref<GameObject> UIEventRouter::Pressed() { return pointer.pressed; }

Ref<GameObject> UIEventRouter::Selected() { return pointer.selected; }

void UIEventRouter::Select(GameObject* object, bool inUse) { pointer.Select(object, inUse); }

bool UIEventRouter::GoBack() { return pointer.GoBack(); }

// Goes straight to the receivers: the pointer's click times stay as they are, and nobody asks
// whether the button is interactable.
void UIEventRouter::Click(GameObject* button) { Notify(button, &UIEventReceiver::OnClick); }

void UIEventRouter::Submit(GameObject* field) {
  const Ref<GameObject> sender = field;
  // The receivers run first and may do away with the field, so `sender` is tested only after them.
  Notify(sender, &UIEventReceiver::OnSubmit);
  if (sender) pointer.Submit(sender.Get());
}

Vec2 UIEventRouter::PointerIn(const GameObject& object) { return PixelIn(object, Input::PointerPosition()); }

void UIEventRouter::OnEnable() {
  ++enabledRouters;
  // `OnDisable` doesn't take the handler off. With no router enabled, `Run` sees the count at zero
  // and drops the press and the hover.
  Frame::On(Frame::Phase::Input).AddOnce(&RouteEvents);
}

void UIEventRouter::OnDisable() { --enabledRouters; }
