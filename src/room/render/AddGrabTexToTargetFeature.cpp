/*
 * Copies one named texture into another, sized to the camera's full, half or quarter width and
 * height. While enabled, the component listens for cameras about to render; for one it serves, it
 * refreshes the settings of its CopyColorPass and enqueues it, and Execute then does the copy.
 */
#include "room/render/AddGrabTexToTargetFeature.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/scene/GameObject.h"
#include "room/render/RenderCommands.h"

CopyColorPass::CopyColorPass(RenderPassEvent passEvent)
    : RenderPass(passEvent), samplingMaterial(std::make_shared<Material>()) {
  samplingMaterial->shader = "Sampling";
}

void CopyColorPass::Execute(const Camera& camera, QuadBatch&) {
  const int divisor = downsampling == Downsampling::None ? 1 : downsampling == Downsampling::Bilinear2x ? 2 : 4;
  RenderCommands list;
  // A divisor of 4 turns 1920 pixels into 480; integer division would turn 3 into 0, so each side
  // is kept at 1 or more.
  list.GetTemporary(destination,
                    {std::max(camera.PixelWidth() / divisor, 1), std::max(camera.PixelHeight() / divisor, 1)});
  list.Blit(source, destination, samplingMaterial);
  list.Run();
}

void AddGrabTexToTargetFeature::Awake() {
  GrabCamera = gameObject->Get<Camera>();
  CameraData = gameObject->Get<AdditionalCameraData>();
}

void AddGrabTexToTargetFeature::OnEnable() {
  // Read at enabling, so a new destination name waits for the next one, while the source and the
  // scale are taken afresh for each render.
  DesRenderTargetHandle = DestinationTextureName;
  ResetPass();
  RenderPasses::BeginCameraRendering().AddOnce({this, &AddGrabTexToTargetFeature::OnBeginCameraRendering});
}

void AddGrabTexToTargetFeature::OnDisable() { Unhook(); }

void AddGrabTexToTargetFeature::OnDestroy() { Unhook(); }

void AddGrabTexToTargetFeature::Unhook() {
  RenderPasses::BeginCameraRendering().Remove({this, &AddGrabTexToTargetFeature::OnBeginCameraRendering});
}

void AddGrabTexToTargetFeature::ResetPass() { BlitPass = std::make_shared<CopyColorPass>(RenderPassEvent); }

void AddGrabTexToTargetFeature::OnBeginCameraRendering(RenderPasses& context, const Camera& camera) {
  if (!Serves(camera) || !BlitPass) return;
  BlitPass->source = SourceTextureName;
  BlitPass->destination = DesRenderTargetHandle;
  BlitPass->downsampling = DownSampleScale;
  context.EnqueuePass(BlitPass);
}
