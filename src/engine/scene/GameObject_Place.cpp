/*
 * Stores the place of an object relative to its parent and derives world values on request. The
 * world setters convert to local values and go through the local setters, which mark the matrices
 * as out of date. `LocalToWorld` rebuilds a marked matrix when it is next read.
 */
#include "engine/scene/GameObject.h"

void GameObject::SetLocalPosition(Vec3 position) {
  position_ = position;
  Moved();
}

void GameObject::SetLocalRotation(Quat rotation) {
  rotation_ = glm::normalize(rotation);
  Moved();
}

void GameObject::SetLocalScale(Vec3 scale) {
  scale_ = scale;
  Moved();
}

void GameObject::ResetLocal() {
  position_ = Vec3(0);
  rotation_ = Quat(1, 0, 0, 0);
  SetLocalScale(Vec3(1));
}

Quat GameObject::Rotation() const { return parent_ ? parent_->Rotation() * rotation_ : rotation_; }

Vec3 GameObject::WorldScale() const { return parent_ ? parent_->WorldScale() * scale_ : scale_; }

void GameObject::SetPosition(Vec3 position) { SetLocalPosition(parent_ ? parent_->PointToLocal(position) : position); }

void GameObject::SetRotation(Quat rotation) {
  // Undoes the parent's turn; for unit quaternions the conjugate is the inverse, which is why
  // `SetLocalRotation` normalizes.
  SetLocalRotation(parent_ ? glm::conjugate(parent_->Rotation()) * rotation : rotation);
}

void GameObject::LookAt(Vec3 target, Vec3 up) {
  const Vec3 direction = Normalized(target - Position());
  if (direction != Vec3(0)) SetRotation(LookRotation(direction, up));
}

const Mat4& GameObject::LocalToWorld() const {
  // Rebuilding asks the parent too and so clears the marks above, which keeps the rule that
  // `Moved` relies on.
  if (!std::exchange(moved_, false)) return localToWorld_;
  Mat4 local = glm::mat4_cast(rotation_);
  for (int axis = 0; axis < 3; ++axis) local[axis] *= scale_[axis];
  local[3] = Vec4(position_, 1);
  return localToWorld_ = parent_ ? parent_->LocalToWorld() * local : local;
}

// Level by level rather than by an inverse matrix, since panels are often scaled to 0 along one axis.
Vec3 GameObject::PointToLocal(Vec3 world) const {
  Vec3 point = glm::conjugate(rotation_) * ((parent_ ? parent_->PointToLocal(world) : world) - position_);
  // For a root at (10, 0, 0), unturned, with scale (2, 1, 0), the world point (14, 3, 5) becomes
  // (2, 3, 0): the flat axis gives 0 instead of a division by zero.
  for (int axis = 0; axis < 3; ++axis) point[axis] = scale_[axis] != 0 ? point[axis] / scale_[axis] : 0;
  return point;
}

// Below an object that is marked, everything is.
void GameObject::Moved() {
  if (std::exchange(moved_, true)) return;
  for (const auto& child : children_) child->Moved();
}
