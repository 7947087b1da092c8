#include "engine/draw/FaceCamera.h"

#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"

namespace {

// Sideways in one frame. Less is rounding, and more is a leap to a new place.
constexpr float kLeastStride = 0.002f;
constexpr float kLongestStride = 2;

}  // namespace

void FaceCamera::OnEnable() { placed_ = false; }

void FaceCamera::LateUpdate() {
  const bool sameLayer = std::exchange(cameraLayer_, gameObject->layer) == gameObject->layer;
  if (!sameLayer || !camera_ || !camera_->IsActiveAndEnabled()) camera_ = Camera::ForLayer(gameObject->layer);
  const Ref<GameObject> parent = gameObject->Parent();
  if (!camera_ || !parent) return;
  const Vec3 place = parent->Position() * worldScale + worldOffset;
  gameObject->SetPosition(place);
  gameObject->SetRotation(camera_->gameObject->Rotation());
  if (turnsAround) Turn(*camera_, place);
  if (turnsWithParent) Look(glm::dot(parent->Right(), camera_->gameObject->Right()));
}

void FaceCamera::Turn(const Camera& camera, Vec3 place) {
  const float stride = glm::dot(place - std::exchange(lastPlace_, place), camera.gameObject->Right());
  if (!std::exchange(placed_, true) || std::abs(stride) < kLeastStride || std::abs(stride) > kLongestStride) return;
  Look(stride);
}

void FaceCamera::Look(float direction) {
  Vec3 scale = gameObject->LocalScale();
  scale.x = std::copysign(scale.x, direction);
  gameObject->SetLocalScale(scale);
}
