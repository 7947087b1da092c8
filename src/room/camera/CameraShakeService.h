#pragma once

#include <map>
#include <memory>
#include <vector>

#include "app/ServiceLocator.h"
#include "engine/core/ListenerList.h"
#include "engine/scene/Component.h"
#include "room/camera/CameraShakeData.h"

class Camera;

class ICameraShakeService : public IGameService {
 public:
  virtual void DoShake() = 0;
  // Clamps the request's values in place. Without a camera it is ignored.
  virtual void DoShake(std::shared_ptr<CameraShakeData> data) = 0;
  virtual void AddCamera(Ref<Camera> camera) = 0;
  virtual void RemoveCamera(Ref<Camera> camera) = 0;
  virtual void DoCancelShake() = 0;
  virtual void DoCancelShake(std::shared_ptr<CameraShakeData> data) = 0;
  // Requests that come while it is disabled wait.
  virtual void EnableCameraShake() = 0;
  virtual void DisableCameraShake() = 0;
};

// Mixes the running requests into one offset for each camera, the later weighing more, and puts the cameras back
// exactly when the last has ended.
class CameraShakeService : public Component, public ICameraShakeService {
 public:
  static constexpr ServiceConfigure kService{RegisterInScene::GAME_SCENE, true};

  Event<> cameraShakeStarted;
  Event<> cameraShakesCompleted;

  // The locator's; empty outside a room.
  static Ref<ICameraShakeService> Registered();
  // That, or else any that stands in the scene.
  static Ref<ICameraShakeService> Find();

  void DoShake() override { DoShake(m_DefaultShakeData); }
  void DoShake(std::shared_ptr<CameraShakeData> data) override;
  void AddCamera(Ref<Camera> camera) override;
  void RemoveCamera(Ref<Camera> camera) override;
  void DoCancelShake() override;
  void DoCancelShake(std::shared_ptr<CameraShakeData> data) override;
  void EnableCameraShake() override { m_canShake = true; }
  void DisableCameraShake() override;

  void OnRegister() override {}
  void OnUnregister() override;
  void OnDestroy() override;

 private:
  struct CalculateData {
    std::shared_ptr<CameraShakeData> shakeData;
    float timeOffset = 0;  // `m_Time` when it was queued
  };
  struct CameraState {
    Vec3 originCameraLocalPosition{0};
    Quat originCameraLocalRotation{1, 0, 0, 0};
  };

  void Update() override;
  void Begin();
  void Shake(const Camera& camera);
  void TakeSamples();
  void NoteOrigin(const Camera& camera);
  void PutBack(const Camera& camera);
  void DropDeadCameras();
  void Reset();

  bool m_canShake = true;
  std::vector<Ref<Camera>> m_cameras;
  std::shared_ptr<CurveCameraShakeData> m_DefaultShakeData = std::make_shared<CurveCameraShakeData>();
  bool m_Shaking = false;
  std::map<const Camera*, CameraState> m_ShakeStates;  // only while shaking
  std::vector<CalculateData> m_CameraShakeDataList;    // the oldest first
  float m_Time = 0;                                    // runs only while shaking
  std::vector<ShakeTransInfo> m_TempList;              // the samples of one camera in one frame
  float m_TempSum = 0;                                 // of their weights
};
