#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "room/camera/CameraService.h"

// Keeps the camera of a template with the scene's camera service for as long as it is enabled: as a base camera, or as
// an overlay on another's stack, as its `AdditionalCameraData` says.
class AddCameraToStack : public Component {
 public:
  std::string BaseCameraName;  // of an overlay; empty for the main camera
  int Depth = 0;
  bool EnablePP = false;
  bool NeedShake = false;

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  bool IsOverlay() const;
  WYV_CameraData Description() const;
  void LeaveStack();

  Ref<AdditionalCameraData> _targetCameraData;  // the base camera's
  Ref<AdditionalCameraData> _cameraAddData;
  Ref<Camera> _camera;
  Ref<Camera> _baseCamera;
  WYV_CameraData _cameraData;
};
