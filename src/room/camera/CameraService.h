#pragma once

#include "app/QualityManager.h"
#include "engine/core/Maths.h"
#include "ui/kit/ICameraService.h"

// Orders the cameras of a scene into stacks, and grants their wishes as far as the picture quality allows.
class CameraService : public Object, public ICameraService, public IQualityListener {
 public:
  static constexpr ServiceConfigure kService{RegisterInScene::LOBBY_SCENE | RegisterInScene::GAME_SCENE, true};

  // The scene's service's, or the engine's where there is no service.
  static Ref<Camera> MainCamera();
  // Whether that camera's picture holds the point.
  static bool IsInView(Vec3 world);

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
