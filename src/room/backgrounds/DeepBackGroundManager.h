#pragma once

#include "room/backgrounds/ZQ_BaseBackGroundManager.h"

class Volume;

// What the rooms with depth share. Their scenery is seen by the three-camera, and their fish by the main camera.
class DeepBackGroundManager : public ZQ_SarvoBaseBGManager {
 public:
  // Counts a running countdown one step down. True in the step in which it reaches 0.
  static bool Expires(int& countdown) { return countdown > 0 && --countdown == 0; }

 protected:
  // After a boss, the own gun rests for the first 30 of these steps.
  static constexpr int kStepsOfReturn = 40;

  DeepBackGroundManager() = default;

  // The countdown of the return from a boss's view. `ReturnEnds` counts it like `Expires`.
  static void BeginReturn(int& countdown);
  static bool ReturnEnds(int& countdown);

  static Ref<Volume> MakeVolume(const std::string& name, const std::string& profile);
  static void PlaceClickArea(Vec3 place = {0, -88.264f, 20}, Vec3 size = {30, 0, 30});
  static void SetFieldOfView(GameObject& camera, float degrees);

  // The three-camera heeds only the volumes of the scenery's layer.
  void HeedSceneVolumes();
  void SetPostProcessing(bool on);
  // Puts both cameras into one pose.
  void AimCameras(Vec3 place, Vec3 angles, float fieldOfView);
  // A shake would fight with a camera's clip, and put the camera back where the clip found it.
  void HoldShakes(float seconds);
};
