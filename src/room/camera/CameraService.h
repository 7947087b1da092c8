#pragma once

#include <vector>

#include "app/ServiceLocator.h"
#include "ui/kit/QualityManager.h"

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

// Orders the cameras of a scene into stacks, and grants their wishes as far as the picture quality allows.
class CameraService : public Object, public ICameraService, public IQualityListener {
 public:
  static constexpr ServiceConfigure kService{RegisterInScene::LOBBY_SCENE | RegisterInScene::GAME_SCENE, true};

  // The scene's service's, or the engine's where there is no service.
  static Ref<Camera> MainCamera();

  Ref<Camera> GetMainCamera() override;
  bool IsContainsCamera(Ref<Camera> camera) override;
  void AddBaseCamera(Ref<Camera> baseCamera, WYV_CameraData data) override;
  void AddOverlayCamera(WYV_CameraData data) override;
  void RemoveCamera(Ref<Camera> camera) override;

  void OnRegister() override;
  void OnUnregister() override;
  QualityLevel CheckQualityLevel() override { return m_qualityLevel; }
  void OnQualityChange(QualityLevel level) override;

 private:
  void ReorderAllCamera();
  static void ReorderCameraStack(BaseCameraData& stack);
  void ResetAllCamera();
  void ResetCameraStack(const BaseCameraData& stack);
  BaseCameraData* StackOn(const Camera* base);

  std::vector<BaseCameraData> m_cameraStacks;
  std::vector<WYV_CameraData> m_cameraData;  // of every camera, base or overlay
  QualityLevel m_qualityLevel = QualityLevel::Low;
  Ref<Camera> m_mainCamera;
};
