/*
 * Sets up the party room's stage once and then serves as its switchboard. Init finds the crystal
 * and its light, darkens the light and lays the stage's own camera over the room's main camera. It
 * may be reached both from the mediator and from Start, and bStarted lets only the first call
 * through. After that, the two switches just turn objects on and off.
 */
#include "room/backgrounds/party/ZQ_Party3DScene.h"

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/CameraService.h"

namespace {

constexpr int kCameraDepth = 45;  // over the floor and under the fish

const char* TrueOrFalse(bool value) { return value ? "True" : "False"; }

}  // namespace

void ZQ_Party3DScene::Start() {
  REPLACEABLE(this);
  Init();
}

void ZQ_Party3DScene::Init() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  transAction = gameObject->Find("dongzuo");
  transShuiJing = transAction->Find("shuijing");
  effShuiLiang = transShuiJing->Find("eff_shui_liang");
  effShuiLiang->SetActive(false);
  StackCamera();
  Log::Info("ZQ_Party3DScene Start");
}

void ZQ_Party3DScene::StackCamera() {
  const Ref<Camera> camera = gameObject->Find<Camera>("Main Camera ");  // the blank is part of its name
  // A stage without a camera is still set up; it only adds no overlay.
  if (!camera) return;
  ServiceLocator::Current->Get<ICameraService>()->AddOverlayCamera(
      {.Depth = kCameraDepth,
       .BaseCamera = ZQ_GameMain::GetInstance()->m_mainCamera,
       .EnablePP = true,
       .EnableMSAA = false,
       .Camera = camera});
}

void ZQ_Party3DScene::ShowShuiJingEff(bool bVisible) {
  REPLACEABLE(this, bVisible);
  if (!gameObject || !effShuiLiang) {
    // A "True" marks what is missing: first the stage object, then the light, which is null until
    // Init has run.
    return Log::Error("ShowShuiJingEff Error {} {}", TrueOrFalse(!gameObject), TrueOrFalse(!effShuiLiang));
  }
  // The request isn't remembered. A light refused while the stage is hidden has to be asked for
  // again once the stage shows.
  effShuiLiang->SetActive(bVisible && gameObject->ActiveSelf());
}

void ZQ_Party3DScene::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  if (gameObject) gameObject->SetActive(bVisible);
}
