/*
 * Fades a page of rules in and out by playing its tweens forwards and backwards.
 */
#include "lobby/welfare/RulePage.h"

#include "engine/motion/WidgetTween.h"
#include "engine/scene/GameObject.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr double kFadeSeconds = 0.3;

}  // namespace

Ref<RulePage> RulePage::On(GameObject& page) {
  for (const auto& tween : page.GetAll<WidgetTween>()) {
    // The page starts hidden, with its tweens at rest until Open plays them.
    tween->ResetToBeginning();
    tween->SetEnabled(false);
  }
  page.SetActive(false);
  return page.GetOrAdd<RulePage>();
}

void RulePage::Open() {
  PlayPanelOpenSound();
  // Otherwise a Hide still due from a recent Close would hide the reopened page.
  CancelLater(&RulePage::Hide);
  SetVisible(true);
  for (const auto& tween : gameObject->GetAll<WidgetTween>()) tween->Play(true);
}

void RulePage::Close() {
  PlayPanelCloseSound();
  for (const auto& tween : gameObject->GetAll<WidgetTween>()) tween->Play(false);
  // Hiding waits until the fade has played.
  Reschedule(&RulePage::Hide, kFadeSeconds);
}

void RulePage::Hide() { SetVisible(false); }
