#pragma once

#include "engine/draw/RenderPass.h"
#include "room/render/RenderCommands.h"

enum class GrabTexDownSampleScale { X1 = 1, X2 = 2, X4 = 4, X8 = 8 };

// Copies one named texture into another, through a material and perhaps at a smaller size. Where both have one name, it
// goes by way of a temporary.
class GrabTexToTargetPass : public RenderPass {
 public:
  static constexpr const char* kTemporary = "_TempRT";

  GrabTexToTargetPass(const std::string& passName, RenderPassEvent passEvent, const std::string& sourceTextureName,
                      const std::string& destinationTextureName, std::shared_ptr<Material> blitMat, int passIndex,
                      GrabTexDownSampleScale downSampleScale);

  // Runs the three stages of a frame, in their order.
  void Execute(const Camera& camera, QuadBatch& batch) override;
  RenderCommands Configure(const RenderTextureDescriptor& cameraTexture) const;
  RenderCommands Copy() const;
  RenderCommands FrameCleanup() const;

 private:
  bool _isSourceAndDestinationSameTarget;
  std::string _sourceId;
  std::string _destinationId;
  std::string _passName;
  std::shared_ptr<Material> _blitMat;
  int _passIndex;
  GrabTexDownSampleScale _downSampleScale;
};
