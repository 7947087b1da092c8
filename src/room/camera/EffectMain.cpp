#include "room/camera/EffectMain.h"

#include "app/ServiceLocator.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scene.h"
#include "room/camera/CameraService.h"
#include "room/render/AddCameraToStack.h"

constexpr int kMainCameraDepth = 50;

void EffectMain::Start() {
  ServiceLocator::Initialize();
  ServiceLocator::Current->RegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
  const Ref<GameObject> main = Scene::Find("FishMainCamera");
  if (const Ref<Camera> camera = main ? main->Get<Camera>() : nullptr) {
    ServiceLocator::Current->Get<ICameraService>()->AddBaseCamera(
        camera, {.Depth = kMainCameraDepth, .EnablePP = true, .EnableMSAA = true, .Camera = camera});
  }
  // They woke before there was a service to register with.
  for (AddCameraToStack* stacked : StackArr) {
    if (!stacked) continue;
    stacked->SetEnabled(false);
    stacked->SetEnabled(true);
  }
}
