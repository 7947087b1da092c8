#pragma once

#include "engine/scene/Component.h"

class Camera;
class RenderPasses;
class UITexture;

// Shows what its object's camera is about to draw over, blurred, in a widget that covers the screen. The picture is
// taken whenever the widget appears, and then stands still.
class BlurEffect : public Component {
 public:
  static inline Ref<UITexture> blurTexture;

  void OnEnable() override;
  void OnDisable() override;
  void LateUpdate() override;

 private:
  void OnBeginCameraRendering(RenderPasses& passes, const Camera& camera);

  bool shown_ = false;
};
