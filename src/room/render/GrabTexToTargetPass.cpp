/*
 * Records and runs three command lists in each `Execute`: make the textures, copy, release. The
 * lists refer to their textures by name among the `ShaderGlobals`, so `Configure` has to run
 * before `Copy`, and `FrameCleanup` after it.
 */
#include "room/render/GrabTexToTargetPass.h"

#include <algorithm>

#include "engine/draw/Camera.h"

// The flag is declared before `_destinationId` and so is set first, which the choice of that name
// relies on.
GrabTexToTargetPass::GrabTexToTargetPass(const std::string& passName, RenderPassEvent passEvent,
                                         const std::string& sourceTextureName,
                                         const std::string& destinationTextureName, std::shared_ptr<Material> blitMat,
                                         int passIndex, GrabTexDownSampleScale downSampleScale)
    : RenderPass(passEvent),
      _isSourceAndDestinationSameTarget(sourceTextureName == destinationTextureName),
      _sourceId(sourceTextureName),
      _destinationId(_isSourceAndDestinationSameTarget ? kTemporary : destinationTextureName),
      _passName(passName),
      _blitMat(std::move(blitMat)),
      _passIndex(passIndex),
      _downSampleScale(downSampleScale) {}

void GrabTexToTargetPass::Execute(const Camera& camera, QuadBatch&) {
  Configure({camera.PixelWidth(), camera.PixelHeight()}).Run();
  Copy().Run();
  FrameCleanup().Run();
}

RenderCommands GrabTexToTargetPass::Configure(const RenderTextureDescriptor& cameraTexture) const {
  // `X4` turns 1560x720 into 390x180; neither side falls below one pixel.
  const int scale = std::max(static_cast<int>(_downSampleScale), 1);
  RenderTextureDescriptor smaller = cameraTexture;
  smaller.width = std::max(smaller.width / scale, 1);
  smaller.height = std::max(smaller.height / scale, 1);
  RenderCommands list;
  list.GetTemporary(_sourceId, cameraTexture);
  list.GetTemporary(_destinationId, smaller);
  return list;
}

RenderCommands GrabTexToTargetPass::Copy() const {
  RenderCommands list{.name = _passName};
  list.Blit(_sourceId, _destinationId, _blitMat, _passIndex);
  // The way back has no material, so the material's effect is applied once and not twice.
  if (_isSourceAndDestinationSameTarget) list.Blit(_destinationId, _sourceId);
  return list;
}

// The source is the camera's own picture, which later passes still need.
RenderCommands GrabTexToTargetPass::FrameCleanup() const {
  RenderCommands list;
  list.ReleaseTemporary(_destinationId);
  return list;
}
