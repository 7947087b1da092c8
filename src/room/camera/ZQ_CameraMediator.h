#pragma once

#include <map>

#include "engine/scene/Component.h"
#include "net/IGameLogic.h"

class AddScreenMask;
class Camera;
namespace EventTypes {
struct FishCameraChangeEvent;
}

// Keeps the room's extra cameras off while nothing needs them, and stacks those that fish bring along.
class ZQ_CameraMediator : public Component, public IGameLogicMediator {
 public:
  // How many need each.
  int Top_Count = 0;
  int Bottom_Count = 0;
  int Story_Count = 0;
  Ref<AddScreenMask> ACM;  // the last that was looked up

  void Init();
  void InitData();
  void ResetCameraActive();

  // A user comes or goes. In 3D rooms they do nothing.
  void onTopChange(bool open);
  void onBottomChange(bool open);
  void onStoryBoardChange(bool open);

  void ResetCamera(Ref<Camera> ca, bool flag, int depth);
  // Long enough for its mask to fade.
  float GetCameraHideDelay(Ref<Camera> ca);
  void ModifyCamera(const EventTypes::FishCameraChangeEvent& data);
  void InternalModifyCamera(Ref<Camera> obj, int depth, bool add);
  void SetObjActive(Ref<Component> obj, bool flag);

  void Awake() override;
  void OnDestroy() override;

 private:
  void ChangeUsers(int& count, bool open, Ref<Camera> camera, int depth);

  std::map<const Camera*, int> switchTimers_;  // of the latest switch of each
};
