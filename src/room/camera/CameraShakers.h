#pragma once

#include <memory>

#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"
#include "room/camera/CameraShakeData.h"

class Camera;
namespace EventTypes {
struct TimeLineFishCameraShakeSynEvent;
}

// The components by which templates shake the cameras.

// Shakes when it is enabled, until its request ends or it is disabled.
class CameraShakeTrigger : public Component {
 public:
  std::shared_ptr<CurveCameraShakeData> ShakeData = std::make_shared<CurveCameraShakeData>();

  void OnEnable() override;
  void OnDisable() override;
};

// A shake that moves one camera by itself, away from this object and the more the nearer that is.
class SelfDrivenShake : public Component {
 public:
  std::shared_ptr<Curve> ShakeCurve = CurveCameraShakeData::FadingCurve();
  float Duration = 2;
  float Speed = 22;
  float Magnitude = 1;
  float DistanceForce = 100;  // at which nothing is left of it
  float RotationDamper = 2;
  bool IsEnabled = true;
  bool isPlaying = false;  // it is to start in the next frame
  bool canUpdate = false;

 protected:
  // The newest shake ends those of all effects.
  void TakeOver();
  virtual Routine Run() = 0;
  // It pushes off from where the camera and this object are now.
  Routine Swing(Ref<GameObject> camera, float noiseStart, bool restsFirst);

 private:
  void Update() override;
};

// The shake of an effect: through the service, or by itself where there is none.
class Skarn_CameraShake : public SelfDrivenShake {
 public:
  // Where the two cameras belong: local positions and angles, zero until they are set or first needed.
  static inline Vec3 MainCameraPosition{0};
  static inline Vec3 MainCameraRotation{0};
  static inline Vec3 FishThreeCameraPosition{0};
  static inline Vec3 FishThreeCameraRotation{0};
  static inline bool Is3DScene = false;

  bool IsUseMainCamera = false;
  bool ShakeIn3d = false;  // in a 3D scene it takes the 3D camera all the same

  static void SetMainCamerPR(Vec3 position, Vec3 rotation);
  static void SetFishThreeCamerPR(Vec3 position, Vec3 rotation);
  static void SetIs3DScene(bool flag) { Is3DScene = flag; }

  void OnEnable() override;
  void OnDisable() override;

 protected:
  Routine Run() override;

 private:
  bool TakesMainCamera() const { return IsUseMainCamera && !(Is3DScene && ShakeIn3d); }
  void LoadHome();

  Vec3 m_cameraPosition{0};
  Vec3 m_cameraRotation{0};
  std::shared_ptr<CurveCameraShakeData> m_shakeData;
  Ref<GameObject> camObj;
};

// Shakes the camera that it is given, and leaves it where the shake ends.
class Skarn_CameraShakeCustom : public SelfDrivenShake {
 public:
  Ref<Camera> ShakeCamera;

  void OnEnable() override { TakeOver(); }

 protected:
  Routine Run() override;
};

// Moves its object along with the camera of a boss's timeline, and keeps the service quiet meanwhile.
class CameraTimeLineShakeSyn : public Component {
 public:
  bool synShock = false;
  bool syninit = false;  // `LastPOS` has been taken
  Ref<GameObject> obj;
  Vec3 selfpos{0};  // where it goes back to
  Vec3 LastPOS{0};
  Vec3 changepos{0};
  Tween endTweenr;

  void Start() override;
  void OnDestroy() override;

 private:
  void Update() override;
  void OnSyn(const EventTypes::TimeLineFishCameraShakeSynEvent& event);
  void Follow(Ref<GameObject> leader);
  void GoBack();
};
