#include "engine/draw/FaceCamera.h"

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"

namespace {

// Sideways in one frame. Less is rounding, and more is a leap to a new place.
constexpr float kLeastStride = 0.002f;
constexpr float kLongestStride = 2;

constexpr float kTurnSeconds = 0.25f;
constexpr float kThinnest = 0.02f;  // of its width: nothing can be placed under a node without any

}  // namespace

void FaceCamera::OnEnable() {
  placed_ = false;
  ForgetDirection();
}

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
  placed_ = true;
}

// One that appears after the late steps must not be drawn where its template has it.
void FaceCamera::LayoutUpdate() {
  if (!placed_) LateUpdate();
}

// One that moves as soon as it is at a place looks there at once. Any other turns around before the player's eyes.
void FaceCamera::Turn(const Camera& camera, Vec3 place) {
  const float stride = glm::dot(place - std::exchange(lastPlace_, place), camera.gameObject->Right());
  if (!placed_ || std::abs(stride) > kLongestStride) return ForgetDirection();
  const bool moves = std::abs(stride) >= kLeastStride;
  if (direction_ == 0) {
    Look(direction_ = std::copysign(1.f, moves ? stride : gameObject->LocalScale().x));
  } else if (moves && stride * direction_ < 0) {
    direction_ = -direction_;
    if (width_ == 0) width_ = std::abs(gameObject->LocalScale().x);
  }
  if (width_ > 0) GoOnTurning();
}

void FaceCamera::ForgetDirection() {
  direction_ = 0;
  if (width_ > 0) SetWidth(std::exchange(width_, 0));  // it was in the middle of a turn
}

// It shows its edge on the way, so that no part of it leaps.
void FaceCamera::GoOnTurning() {
  const float aim = direction_ * width_, now = gameObject->LocalScale().x;
  const float step = 2 * width_ * Clock::Delta() / kTurnSeconds;
  const float next = std::abs(aim - now) <= step ? aim : now + direction_ * step;
  SetWidth(std::abs(next) < kThinnest * width_ ? kThinnest * aim : next);
  if (next == aim) width_ = 0;
}

void FaceCamera::Look(float direction) { SetWidth(std::copysign(gameObject->LocalScale().x, direction)); }

void FaceCamera::SetWidth(float width) {
  const Vec3 scale = gameObject->LocalScale();
  gameObject->SetLocalScale({width, scale.y, scale.z});
}
