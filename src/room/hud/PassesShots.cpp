#include "room/hud/PassesShots.h"

#include "engine/input/BoxCollider.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIWindow.h"

namespace {

constexpr double kSecondsOfRest = 3;

}  // namespace

void PassesShots::Awake() { UIEventRouter::AnyPress().Add({this, &PassesShots::HearPress}); }

void PassesShots::HearPress(GameObject* pressed, bool) {
  if (pressed && !pressed->Get<UIBackdrop>()) return;
  gameObject->Get<BoxCollider>()->SetEnabled(false);
  Reschedule(&PassesShots::TakePresses, kSecondsOfRest);
}

void PassesShots::TakePresses() { gameObject->Get<BoxCollider>()->SetEnabled(true); }
