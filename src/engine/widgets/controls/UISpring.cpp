/*
 * Moves its object a share of the remaining way toward `target` each frame, through the panel if
 * there is one, then switches itself off and tells its listeners.
 */
#include "engine/widgets/controls/UISpring.h"

#include "engine/core/Clock.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

constexpr float kArrivalDistance = 0.1f;

}  // namespace

Ref<UISpring> UISpring::Begin(GameObject& panel, Vec3 target, float strength) {
  const Ref<UISpring> spring = panel.GetOrAdd<UISpring>();
  spring->target = target;
  spring->strength = strength;
  spring->onFinished.Clear();
  spring->SetEnabled(true);
  return spring;
}

void UISpring::TweenUpdate() {
  // Or what is pressed would slide away.
  if (const Ref<UIScrollView> view = gameObject->Get<UIScrollView>(); view && view->IsHeld()) return;
  // The exponential makes the pace independent of the frame rate: at strength 10, a frame of 0.1 s
  // leaves exp(-1), about 0.37, of the distance.
  Vec3 position = Lerp(target, gameObject->LocalPosition(), std::exp(-strength * Clock::UnscaledDelta()));
  const bool arrived = glm::distance(position, target) < kArrivalDistance;
  if (arrived) position = target;
  if (const Ref<UIPanel> panel = gameObject->Get<UIPanel>()) {
    panel->ScrollTo(position);
  } else {
    gameObject->SetLocalPosition(position);
  }
  if (!arrived) return;
  // Disabled before the listeners run, so that a glide begun by one of them stays enabled.
  SetEnabled(false);
  onFinished();
}
