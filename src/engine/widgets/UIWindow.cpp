/*
 * Holds the behaviour of windows towards presses: backdrops that cover the scene, a delay for
 * windows that open unasked, and closing by a simulated click on the window's close button.
 * Backdrops enter a shared list while they are enabled, and CoversScene searches it.
 */
#include "engine/widgets/UIWindow.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIWidget.h"

namespace {

std::vector<UIBackdrop*> enabled;

// A window that is still opening takes no presses, so this looks again later.
void Close(UIGivesWay& window) {
  constexpr double kSecondsToOpenOrClose = 0.5;
  // Ends the repetition: Close schedules itself every half second until the window is inactive.
  if (!window.gameObject->ActiveInHierarchy()) return;
  if (const auto button = window.gameObject->GetBelow<UICloseButton>()) UIEventRouter::Click(button->gameObject);
  window.Later({&window, [&window] { Close(window); }}, kSecondsToOpenOrClose);
}

}  // namespace

bool UIBackdrop::CoversScene() {
  return std::ranges::any_of(enabled, [](const UIBackdrop* backdrop) {
    const Ref<UIWidget> widget = backdrop->gameObject->Get<UIWidget>();
    return widget && widget->IsVisible();
  });
}

void UIBackdrop::OnEnable() { enabled.push_back(this); }

void UIBackdrop::OnDisable() { std::erase(enabled, this); }

void UIUnasked::OnEnable() {
  constexpr double kSeconds = 1;
  UICanvasGroup::OnEnable();
  // After a click 0.3 seconds ago the window takes presses at once; after one 5 seconds ago it
  // waits out its first second.
  interactable = UIEventRouter::SecondsSinceClick() < kSeconds;
  Reschedule(&UIUnasked::TakePresses, kSeconds);
}

void UIGivesWay::CloseAll() {
  for (const Ref<UIGivesWay>& window : Scene::FindAll<UIGivesWay>()) Close(*window);
}

void LetEscapePress(GameObject& button, bool let) { button.GetOrAdd<UICloseButton>()->SetEnabled(let); }

void UISubmitButton::OnEnable() { shownAt_ = Clock::UnscaledNow(); }
