#pragma once

#include <vector>

#include "app/ServiceLocator.h"

class AdditionalCameraData;
class Camera;

struct WYV_CameraData {
  int Depth = 0;             // base cameras are drawn from the lowest up, the overlays of one from the highest down
  Ref<::Camera> BaseCamera;  // of an overlay
  bool EnablePP = false;
  bool EnableMSAA = false;
  Ref<::Camera> Camera;
  Ref<::AdditionalCameraData> AdditionalCameraData;  // looked up on the camera when empty
};

struct BaseCameraData {
  WYV_CameraData BaseData;
  std::vector<WYV_CameraData> CameraStack;  // in the order of drawing
};

// `ServiceLocator::Current->Get<ICameraService>()`
class ICameraService : public IGameService {
 public:
  virtual Ref<Camera> GetMainCamera() = 0;
  virtual bool IsContainsCamera(Ref<Camera> camera) = 0;
  // Both throw without their cameras, and log what else they refuse.
  virtual void AddBaseCamera(Ref<Camera> baseCamera, WYV_CameraData data) = 0;
  virtual void AddOverlayCamera(WYV_CameraData data) = 0;
  // A base camera takes its overlays along.
  virtual void RemoveCamera(Ref<Camera> camera) = 0;
};
