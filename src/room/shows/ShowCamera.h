#pragma once

#include "engine/scene/Component.h"

class Camera;

// Puts the camera beside it into the room's stack whenever it is enabled, so that a show is seen over the guns and
// under the interface, whether or not its fish announces the camera. It also moves its parent, the stage, to a place
// of its own, so that two shows never film each other.
class ShowCamera : public Component {
 public:
  int depth = 12;

  // Both go by way of the room's camera mediator, and do nothing that has been done already.
  static void Stack(Camera& camera, int depth);
  static void Unstack(Camera& camera);

  void Awake() override;
  void OnEnable() override;
  void OnDestroy() override;
};
