#pragma once

#include <memory>

#include "engine/draw/RenderPass.h"
#include "engine/scene/Component.h"

class Material;
class Projector;
class ShadowMap;

// Lets the projector of its object cast the shadows of all that is on the layer "Fish3".
class PJShadow : public Component {
 public:
  static inline bool isRendering = false;  // one set-up at a time

  float shadowSize = 1;  // of its texture, in screens
  Ref<Camera> curCam;
  std::shared_ptr<ShadowMap> shadowTex;
  bool camHaveInit = false;
  Ref<Projector> pj;

  void Start() override { RenderObjects(); }
  void OnDestroy() override { Clear(); }

  void RenderObjects();
  Ref<Camera> CreateLightSpaceCam(Material* material);
  void InitCamera(Camera& camera, const Projector& projector);
  void Clear();

 private:
  void CreateShadowTexture(Material* material);
  void NoteSilhouettes(RenderPasses& passes, const Camera& camera);
};
