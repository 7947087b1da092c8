#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Camera;

// Keeps a flat figure upright before the camera that sees its layer, however its parent is turned. Its x is then the
// screen's right, and its y the screen's top.
class FaceCamera : public Component {
 public:
  Vec3 worldOffset{0};           // from its parent; it doesn't turn with that
  Vec3 worldScale{1};            // its parent may stand on a wider stage than the camera shows
  bool turnsAround = false;      // drawn looking right, and mirrored while it travels to the left
  bool turnsWithParent = false;  // or while its parent is turned around

  void OnEnable() override;

 private:
  void LateUpdate() override;
  void LayoutUpdate() override;
  void Turn(const Camera& camera, Vec3 place);
  void ForgetDirection();
  void Look(float direction);
  void GoOnTurning();
  void SetWidth(float width);

  Ref<Camera> camera_;
  int cameraLayer_ = -1;
  Vec3 lastPlace_{0};
  bool placed_ = false;
  float direction_ = 0;  // in which it looks: 1, -1, or 0 in its first frame at a place
  float width_ = 0;      // its scale, while it turns around
};
