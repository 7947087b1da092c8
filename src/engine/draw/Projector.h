#pragma once

#include <memory>
#include <vector>

#include "engine/draw/RenderPass.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Component.h"

class Material;
class Renderer;

// The target of a shadow camera. In place of pixels, it holds the renderers whose silhouettes it would show.
class ShadowMap : public RenderTexture {
 public:
  int antiAliasing = 1;
  std::vector<Ref<Renderer>> silhouettes;

  ShadowMap(int width, int height, RenderTextureDescriptor::Format format = RenderTextureDescriptor::Format::Red8)
      : RenderTexture({width, height, format}) {}
};

// Casts the `ShadowMap` of its material, as dark as `kIntensity` says. Its lens is kept for those who read it; what is
// drawn is a drop shadow behind each silhouette, by the camera that sees that renderer.
class Projector : public Component {
 public:
  static constexpr const char* kShadowTexture = "_ShadowTex";
  static constexpr const char* kIntensity = "_Intensity";

  std::shared_ptr<Material> material;
  bool orthographic = false;
  float orthographicSize = 10;
  float fieldOfView = 60;
  float aspectRatio = 1;
  float nearClipPlane = 0.1f;
  float farClipPlane = 100;
  int ignoreLayers = 0;
  int renderQueueUpperBound = 2500;
  RenderPassEvent renderPassEvent = RenderPassEvent::BeforeRenderingTransparents;

  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnBeginCameraRendering(RenderPasses& passes, const Camera& camera);
};
