#pragma once

#include <memory>
#include <string>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Camera;
class RenderTexture;

// Fits an orthographic camera round what another camera sees, and publishes its texture, size and place among the
// `ShaderGlobals` in every frame, for materials that take their colour from the ground.
class TerrainMapRenderer : public Component {
 public:
  Ref<Camera> camToDrawWith;  // else the first one below the object
  Ref<Camera> followCam;
  bool isFollowCam = true;
  int layer = 0;  // a mask
  float drawDistance = 100;
  int resolution = 512;
  std::shared_ptr<RenderTexture> tempTex;
  Vec3 centerPos{0};
  float size = 0;

  void OnEnable() override;
  void OnDisable() override;

  void SetUpCam();
  void DrawDiffuseMap() { DrawToMap("_TerrainDiffuse"); }
  void DrawToMap(const std::string& target);

 private:
  void Update() override;
  void CoverView();
};
