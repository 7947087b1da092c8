#pragma once

#include <memory>
#include <string>

#include "engine/draw/RenderPass.h"
#include "engine/scene/Component.h"

class AdditionalCameraData;
class Material;

enum class Downsampling { None, Bilinear2x, Box4x, Bilinear4x };

// Publishes a copy of a camera's picture among the `ShaderGlobals`.
class CopyColorPass : public RenderPass {
 public:
  std::shared_ptr<Material> samplingMaterial;
  std::string source;
  std::string destination;
  Downsampling downsampling = Downsampling::None;

  explicit CopyColorPass(RenderPassEvent passEvent);

  void Execute(const Camera& camera, QuadBatch& batch) override;
};

// While it is enabled, the picture of its object's camera is copied into a named texture in every frame.
class AddGrabTexToTargetFeature : public Component {
 public:
  ::RenderPassEvent RenderPassEvent = ::RenderPassEvent::AfterRenderingTransparents;
  Downsampling DownSampleScale = Downsampling::Bilinear2x;
  std::string SourceTextureName = "_CameraColorTexture";
  std::string DestinationTextureName = "_GrabScreenTexture";
  Ref<AdditionalCameraData> CameraData;
  std::shared_ptr<CopyColorPass> BlitPass;
  Ref<Camera> GrabCamera;
  std::string DesRenderTargetHandle;

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;
  virtual void OnBeginCameraRendering(RenderPasses& context, const Camera& camera);
  virtual void ResetPass();

 protected:
  bool Serves(const Camera& camera) const { return GrabCamera == &camera && CameraData; }

 private:
  void Unhook();
};
