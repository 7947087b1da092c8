/*
 * Tips a flat picture toward the perspective camera of its layer after the frame's other updates,
 * and swings its local position round the parent by the same turn.
 */
#include "room/fish/render/LeanToCamera.h"

#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"

void LeanToCamera::LateUpdate() {
  const bool sameLayer = std::exchange(cameraLayer_, gameObject->layer) == gameObject->layer;
  // Looked up again only when the layer has changed or the camera is gone.
  if (!sameLayer || !camera_) camera_ = Camera::ForLayer(gameObject->layer);
  const Ref<GameObject> parent = gameObject->Parent();
  if (!camera_ || camera_->orthographic || !parent || parent->GetAbove<LeanToCamera>()) return;

  // A position other than the one written last time was set by somebody else and is the new
  // resting place. Without this test the turn would be applied to its own result, frame after
  // frame.
  if (gameObject->LocalPosition() != leaningPlace_) restingPlace_ = gameObject->LocalPosition();
  // With a slant of 25 the pitch is -65 degrees.
  gameObject->SetRotation(camera_->gameObject->Rotation() * FromEuler({slant - 90, 0, 0}) * parent->Rotation());
  leaningPlace_ = gameObject->LocalRotation() * restingPlace_;
  gameObject->SetLocalPosition(leaningPlace_);
}
