/*
 * Gives the background managers of rooms with depth their common tools for cameras, volumes, the
 * click area and a timed return. BeginReturn pauses the guns and sets the countdown. ReturnEnds
 * must then be called at each step until it answers true, and lets the guns fire again on the way.
 */
#include "room/backgrounds/DeepBackGroundManager.h"

#include "app/TimerManager.h"
#include "assets/AssetsUtil.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Volume.h"
#include "engine/input/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scene.h"
#include "models/room/FishSocket.h"
#include "room/camera/CameraShakeService.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/render/SceneLighting.h"

namespace {

// Firing starts again shortly before the return is over. kStepsOfReturn must not be smaller than
// this, or the countdown would never meet it.
constexpr int kStepsLeftWhenFireResumes = 11;

void PauseFire(bool paused) { room::Raise(ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, paused); }

}  // namespace

void DeepBackGroundManager::BeginReturn(int& countdown) {
  countdown = kStepsOfReturn;
  PauseFire(true);
}

bool DeepBackGroundManager::ReturnEnds(int& countdown) {
  // Compared before Expires changes the countdown, so the value set by BeginReturn is itself
  // looked at.
  if (countdown == kStepsLeftWhenFireResumes) PauseFire(false);
  return Expires(countdown);
}

Ref<Volume> DeepBackGroundManager::MakeVolume(const std::string& name, const std::string& profile) {
  const Ref<GameObject> object = GameObject::Create(name);
  object->layer = LayerNamed("GameScene");
  const Ref<Volume> volume = object->Add<Volume>();
  volume->profile = AssetsUtil::GetAsset<TextAsset>(profile);
  return volume;
}

void DeepBackGroundManager::PlaceClickArea(Vec3 place, Vec3 size) {
  const Ref<GameObject> area = Scene::Find("gunContain")->Find("gunShotClickArea");
  area->SetLocalPosition(place);
  area->Get<BoxCollider>()->size = size;
}

void DeepBackGroundManager::SetFieldOfView(GameObject& camera, float degrees) {
  camera.Get<Camera>()->fieldOfView = degrees;
}

void DeepBackGroundManager::HeedSceneVolumes() {
  // The mask has the one bit of the layer on which MakeVolume puts its objects; layer 8, say,
  // would give 256.
  threeCamera->GetOrAdd<VolumeFilter>()->volumeLayerMask = 1 << LayerNamed("GameScene");
}

void DeepBackGroundManager::SetPostProcessing(bool on) {
  threeCamera->Get<AdditionalCameraData>()->renderPostProcessing = on;
}

void DeepBackGroundManager::AimCameras(Vec3 place, Vec3 angles, float fieldOfView) {
  // Turned first, because the next line copies its resulting rotation to the other camera.
  fishMainCamera->SetLocalEuler(angles);
  threeCamera->SetRotation(fishMainCamera->Rotation());
  for (const Ref<GameObject>& camera : {fishMainCamera, threeCamera}) {
    camera->SetLocalPosition(place);
    SetFieldOfView(*camera, fieldOfView);
  }
}

void DeepBackGroundManager::HoldShakes(float seconds) {
  const Ref<ICameraShakeService> shaker = CameraShakeService::Registered();
  if (!shaker) return;
  shaker->DoCancelShake();
  shaker->DisableCameraShake();
  const Action allow{this, [shaker] {
                       // The service may have gone while the timer ran, so it is checked again.
                       if (shaker) shaker->EnableCameraShake();
                     }};
  TimerManager::GetInstance().AddEvent(allow, seconds);
}
