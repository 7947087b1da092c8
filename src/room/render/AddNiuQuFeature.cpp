/*
 * Gives one camera a screen distortion: each time that camera starts rendering, the base class's
 * work is followed by a pass that draws the `GrabScreenSprite`s. The camera's place in its stack
 * decides which source texture is named, while the quality level and the device's memory decide
 * whether anything is queued. `ResetPass` must have run with a camera before there is a second
 * pass to queue.
 */
#include "room/render/AddNiuQuFeature.h"

#include "engine/draw/Camera.h"
#include "engine/host/SystemInfo.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr int kLeastMegabytes = 2001;

bool ShowsInterface(const Ref<Camera>& camera) { return camera && camera->gameObject->tag == "UICamera"; }

}  // namespace

void GrabScreenPass::Execute(const Camera& camera, QuadBatch& batch) {
  if (camera.targetTexture) return;
  for (Drawable* drawable : Drawable::All()) {
    if (drawable->IsGone() || !MaskHasLayer(layerMask, drawable->gameObject->layer)) continue;
    if (!dynamic_cast<GrabScreenSprite*>(drawable)) continue;
    batch.SetTransform(drawable->gameObject->LocalToWorld());
    drawable->Draw(batch);
  }
}

void AddNiuQuFeature::Awake() {
  AddGrabTexToTargetFeature::Awake();
  Listen();
}

void AddNiuQuFeature::OnEnable() {
  if (ComesAfterInterface()) SourceTextureName = "_UICameraColorTexture";
  AddGrabTexToTargetFeature::OnEnable();
  Listen();
}

void AddNiuQuFeature::OnDisable() {
  AddGrabTexToTargetFeature::OnDisable();
  StopListening();
}

void AddNiuQuFeature::OnDestroy() {
  AddGrabTexToTargetFeature::OnDestroy();
  StopListening();
}

bool AddNiuQuFeature::ComesAfterInterface() const {
  if (ShowsInterface(GrabCamera)) return true;
  if (!CameraData) return false;
  const auto& stack = CameraData->cameraStack;
  const auto own = std::find(stack.begin(), stack.end(), GrabCamera);
  // Only cameras before its own in the stack count: [UICamera, own] gives true, [own, UICamera]
  // false, and so does a stack without its own camera.
  return own != stack.end() && std::any_of(stack.begin(), own, ShowsInterface);
}

void AddNiuQuFeature::Listen() {
  // `Awake` and `OnEnable` both come here, so the check keeps the object from being registered
  // twice.
  if (AddQualityListener && !QualityManager::ContainsListener(this)) QualityManager::AddListener(this, true);
}

void AddNiuQuFeature::StopListening() {
  if (QualityManager::ContainsListener(this)) QualityManager::RemoveListener(this);
}

void AddNiuQuFeature::ResetPass() {
  AddGrabTexToTargetFeature::ResetPass();
  if (!GrabCamera) return;
  // The mask is copied now, so a later change of the camera's `cullingMask` needs another reset.
  _niuquPass = std::make_shared<GrabScreenPass>("Draw" + GrabCamera->Name() + " NiuQu Pass", GrabCamera->cullingMask);
}

void AddNiuQuFeature::OnBeginCameraRendering(RenderPasses& context, const Camera& camera) {
  // The level starts as `Low`, so with the flag on nothing is queued until `OnQualityChange`
  // brings another one.
  if (!Serves(camera) || (AddQualityListener && QualityLevel == ::QualityLevel::Low)) return;
  if (SystemInfo::MemoryMegabytes() < kLeastMegabytes) return;
  AddGrabTexToTargetFeature::OnBeginCameraRendering(context, camera);
  if (_niuquPass) context.EnqueuePass(_niuquPass);
}
