#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Camera;

// A fish is a picture seen from above, which a camera that looks along the ground would see as a sliver. This tips its
// object, about the parent, toward a perspective camera; the parent's heading then turns it as on the screen. It does
// nothing under a flat room's camera, or below another of its kind.
class LeanToCamera : public Component {
 public:
  float slant = 25;  // degrees by which it stays short of facing the camera

 private:
  void LateUpdate() override;

  Ref<Camera> camera_;
  int cameraLayer_ = -1;
  Vec3 restingPlace_{0};  // the local position that others gave it
  Vec3 leaningPlace_{0};  // and what this made of that
};
