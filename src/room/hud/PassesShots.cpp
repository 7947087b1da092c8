/*
 * Switches the object's collider off while anything else is pressed and for a rest afterwards, so
 * that presses reach what lies behind it.
 */
#include "room/hud/PassesShots.h"

#include "engine/core/Clock.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIRect.h"

namespace {

constexpr double kSecondsOfRest = 0.5;
constexpr double kSecondsOfRestUnderThePointer = 3;

}  // namespace

void PassesShots::Awake() { UIEventRouter::AnyPress().Add({this, &PassesShots::HearPress}); }

void PassesShots::Update() {
  const bool isUnfolded = gameObject->LocalScale() == Vec3(1);
  const bool isBeside = !gameObject->Get<UIRect>()->ScreenRect().Contains(Input::PointerPosition());
  // Folding clears this, so each unfolding starts with the longer rest until the pointer is seen
  // elsewhere.
  hasBeenBeside_ = isUnfolded && (hasBeenBeside_ || isBeside);
  const double rest = hasBeenBeside_ ? kSecondsOfRest : kSecondsOfRestUnderThePointer;
  gameObject->Get<BoxCollider>()->SetEnabled(Clock::UnscaledNow() >= pressedUntil_ + rest);
}

void PassesShots::HearPress(GameObject* pressed, bool down) {
  if (pressed == gameObject) return;
  // Infinity keeps the collider off however long the press lasts. After a release at 10 it returns
  // at 10.5, or at 13 if the pointer has been over it throughout.
  pressedUntil_ = down ? std::numeric_limits<double>::infinity() : Clock::UnscaledNow();
}

void PassesShots::TakePresses() { pressedUntil_ = 0; }
