/*
 * Reacts to changes of picture quality. QualityManager calls OnQualityChange on its listeners,
 * which notes the level, throws if it is out of range, and otherwise passes it to the component's
 * Apply. The components register themselves on waking or on being enabled.
 */
#include "ui/kit/QualityListener.h"

#include "engine/draw/Camera.h"
#include "engine/draw/GraphicsSettings.h"
#include "engine/scene/GameObject.h"
#include "ui/kit/ICameraService.h"

namespace {

constexpr float kLeastRenderScale = 0.1f;
constexpr float kMostRenderScale = 2;
constexpr float kShareBelowHigh = 0.8f;

}  // namespace

void QualityComponent::OnQualityChange(QualityLevel targetLevel) {
  _qualityLevel = targetLevel;
  if (targetLevel < QualityLevel::Low || targetLevel > QualityLevel::High) throw std::out_of_range("targetLevel");
  Apply(targetLevel);
}

void QualityListener::Apply(QualityLevel level) {
  if (level != QualityLevel::Medium) SetVisible(level == QualityLevel::Low ? SupportLowQuality : SupportHighQuality);
}

void CameraRenderScaleController::RenderScale(float scale) {
  _renderScale = std::clamp(scale, kLeastRenderScale, kMostRenderScale);
}

void CameraRenderScaleController::Awake() {
  // The camera's own scale is read before any level is applied, as later levels are worked out
  // from it.
  _additionalCameraData = gameObject->Get<AdditionalCameraData>();
  if (_additionalCameraData) _defaultRenderScale = _additionalCameraData->renderScale;
}

void CameraRenderScaleController::OnEnable() {
  // Registering only on a base camera is what lets Apply use the camera data without a check.
  if (IsOnBaseCamera()) QualityManager::AddListener(this, true);
}

void CameraRenderScaleController::OnDisable() {
  // Also runs when another listener hides the object during a change of level; the camera then
  // gets its own scale back.
  QualityManager::RemoveListener(this);
  if (IsOnBaseCamera()) _additionalCameraData->renderScale = _defaultRenderScale;
}

void CameraRenderScaleController::Apply(QualityLevel level) {
  // Always starts from the default, so repeated changes don't add up. A default of 0.1 would give
  // 0.08 and is held at 0.1.
  RenderScale(level == QualityLevel::High ? _defaultRenderScale : _defaultRenderScale * kShareBelowHigh);
  _additionalCameraData->renderScale = _renderScale;
}

bool CameraRenderScaleController::IsOnBaseCamera() const {
  return _additionalCameraData && _additionalCameraData->renderType == AdditionalCameraData::RenderType::Base;
}

void TextureStreamingController::Awake() {
  QualityManager::AddListener(this, true);
  GraphicsSettings::discardUnusedMips = true;
  if (!ServiceLocator::Current->ContainsService("ICameraService")) return;
  const Ref<Camera> camera = ServiceLocator::Current->Get<ICameraService>()->GetMainCamera();
  if (camera) camera->gameObject->GetOrAdd<TextureStreaming>()->mipmapBias = -100;
}

void TextureStreamingController::Apply(QualityLevel level) { GraphicsSettings::textureLimit = 0; }
