/*
 * Tells the room by events which show cameras to stack and at what depth, and sets each show's
 * stage on a place in a distant row. Enabling stacks the camera, and destroying the component
 * takes it out again; disabling alone doesn't.
 */
#include "room/shows/ShowCamera.h"

#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/camera/CameraService.h"

namespace {

// The stages lie in a row, well aside from the room. Further out, places would lose their precision.
constexpr int kStages = 100;
constexpr float kFirstStage = 1000;
constexpr float kStageWidth = 40;

void Announce(Camera& camera, int depth, bool add) {
  EventTypes::FishCameraChangeEvent event;
  event.obj = &camera;
  event.depth = depth;
  event.add = add;
  EventUtils::Dispatch(event);
}

}  // namespace

void ShowCamera::Stack(Camera& camera, int depth) { Announce(camera, depth, true); }

void ShowCamera::Unstack(Camera& camera) {
  // A show can outlive the room's camera service, or its camera may have been taken out before;
  // then there is nothing to announce.
  const ServiceLocator& services = *ServiceLocator::Current;
  if (services.ContainsService("ICameraService") && services.Get<ICameraService>()->IsContainsCamera(&camera)) {
    Announce(camera, 0, false);
  }
}

void ShowCamera::Awake() {
  static int stagesTaken = 0;
  const Ref<GameObject> stage = gameObject->Parent();
  // The places repeat after 100 stages: the first stands at 1000, the second at 1040, the
  // hundredth at 4960 and the next at 1000 again.
  if (stage) stage->SetLocalPosition({kFirstStage + stagesTaken++ % kStages * kStageWidth, 0, 0});
}

void ShowCamera::OnEnable() {
  if (const Ref<Camera> camera = gameObject->Get<Camera>()) Stack(*camera, depth);
}

void ShowCamera::OnDestroy() {
  if (const Ref<Camera> camera = gameObject->Get<Camera>()) Unstack(*camera);
}
