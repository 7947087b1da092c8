/*
 * Registers a camera when its component is enabled and withdraws it on disabling or destruction.
 * Awake finds the camera and, for an overlay, its base; OnEnable relies on both and does nothing
 * if either was not found. The camera service and the shaker are looked up at each use, since
 * either may be absent.
 */
#include "room/render/AddCameraToStack.h"

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/CameraShakeService.h"

namespace {

Ref<ICameraService> Cameras() {
  const ServiceLocator& services = *ServiceLocator::Current;
  return services.ContainsService("ICameraService") ? services.Get<ICameraService>() : nullptr;
}

}  // namespace

void AddCameraToStack::Awake() {
  REPLACEABLE(this);
  _camera = gameObject->Get<Camera>();
  if (!_camera) return Log::Error("camera not found!");
  _cameraAddData = gameObject->Get<AdditionalCameraData>();
  if (IsOverlay()) {
    _baseCamera = BaseCameraName.empty() ? Camera::Main() : ZQ_GameMain::FindCamera(BaseCameraName);
    if (_baseCamera) _targetCameraData = _baseCamera->gameObject->Get<AdditionalCameraData>();
    if (!_targetCameraData) return Log::Error("Base camera not found!");
  }
  _cameraData = Description();
}

void AddCameraToStack::OnEnable() {
  REPLACEABLE(this);
  if (!_camera || (IsOverlay() && !_targetCameraData)) return;
  // Built anew, since Depth and EnablePP are public and may have changed since Awake or the last
  // enabling.
  _cameraData = Description();
  if (const Ref<ICameraService> cameras = Cameras()) {
    IsOverlay() ? cameras->AddOverlayCamera(_cameraData) : cameras->AddBaseCamera(_camera, _cameraData);
  }
  if (const auto shaker = CameraShakeService::Registered(); shaker && NeedShake) shaker->AddCamera(_camera);
}

void AddCameraToStack::OnDisable() {
  REPLACEABLE(this);
  LeaveStack();
  // NeedShake is not consulted, so a camera is withdrawn even if the field was cleared after it
  // was added.
  if (const auto shaker = CameraShakeService::Registered(); shaker && _camera) shaker->RemoveCamera(_camera);
}

void AddCameraToStack::OnDestroy() {
  REPLACEABLE(this);
  LeaveStack();
}

bool AddCameraToStack::IsOverlay() const {
  return _cameraAddData && _cameraAddData->renderType == AdditionalCameraData::RenderType::Overlay;
}

WYV_CameraData AddCameraToStack::Description() const {
  return {.Depth = Depth,
          .BaseCamera = _baseCamera,
          .EnablePP = EnablePP,
          .Camera = _camera,
          .AdditionalCameraData = _cameraAddData};
}

void AddCameraToStack::LeaveStack() {
  const Ref<ICameraService> cameras = Cameras();
  // OnDisable and OnDestroy both come here; the test makes the second call do nothing.
  if (cameras && cameras->IsContainsCamera(_camera)) cameras->RemoveCamera(_camera);
}
