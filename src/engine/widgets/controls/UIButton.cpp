/*
 * Derives a button's state from its own switch and the event router's hovered and pressed objects,
 * then lets the shown tint and scale drift towards that state's look in every late update. Clicks
 * reach the listeners while the button is interactable.
 */
#include "engine/widgets/controls/UIButton.h"

#include "engine/core/Clock.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIWidget.h"

namespace {

constexpr float kLookSpeed = 25;  // a change of look takes about a tenth of a second
constexpr float kCloseEnough = 0.002f;

}  // namespace

void UIButton::SetInteractable(bool interactable) {
  interactable_ = interactable;
  if (const Ref<BoxCollider> collider = gameObject->Get<BoxCollider>()) collider->SetEnabled(interactable);
}

UIButton::State UIButton::GetState() const {
  if (!IsInteractable()) return State::Disabled;
  if (UIEventRouter::Hovered() != gameObject) return State::Normal;
  return UIEventRouter::Pressed() == gameObject ? State::Pressed : State::Hover;
}

Color UIButton::DefaultColor() const {
  const Ref<UIWidget> widget = gameObject->GetBelow<UIWidget>(Search::All);
  return widget ? widget->GetColor() : Color();
}

void UIButton::SetDefaultColor(Color color) {
  if (const Ref<UIWidget> widget = gameObject->GetBelow<UIWidget>(Search::All)) widget->SetColor(color);
}

// A full share skips the transition, so a button that appears has its look at once.
void UIButton::OnEnable() { ApproachLook(1); }

void UIButton::OnDisable() {
  shownTint_ = {};
  shownScale_ = 1;
}

void UIButton::OnClick() {
  if (interactable_) onClick();
}

// At 0.02 seconds a frame covers half of the remaining way, from 0.04 seconds on all of it.
void UIButton::LateUpdate() { ApproachLook(Clamp01(kLookSpeed * Clock::UnscaledDelta())); }

void UIButton::ApproachLook(float share) {
  const int state = static_cast<int>(GetState());
  // Both tables follow the order of State.
  const Color tint = std::array{Color(), hoverColor, pressedColor, disabledColor}[state];
  const float scale = std::array{1.f, hoverScale, pressedScale, 1.f}[state];
  shownTint_ = Lerp(shownTint_, tint, share);
  // Lerp alone would come ever closer without quite arriving.
  shownScale_ = std::abs(scale - shownScale_) < kCloseEnough ? scale : Lerp(shownScale_, scale, share);
}
