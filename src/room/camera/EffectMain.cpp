/*
 * Registers the game scene's services, makes the main fish camera a base camera, and then restarts
 * the components that stack further cameras.
 */
#include "room/camera/EffectMain.h"

#include "app/ServiceLocator.h"
#include "engine/draw/Camera.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/CameraService.h"
#include "room/render/AddCameraToStack.h"

constexpr int kMainCameraDepth = 50;

void EffectMain::Start() {
  ServiceLocator::Initialize();
  // Has to come before the camera service is fetched below, since the result of Get is used
  // without a check.
  ServiceLocator::Current->RegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
  if (const Ref<Camera> camera = ZQ_GameMain::FindCamera("FishMainCamera")) {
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
