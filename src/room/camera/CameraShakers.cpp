/*
 * Shakes and moves cameras, either by handing requests to a service or by driving a camera from a
 * routine. In the second case TakeOver raises isPlaying, the next Update starts Run, and Run gives
 * a camera to Swing, which does the movement. canUpdate is the stop signal: a newer shake clears
 * it in the effects' shakes, and their Swing ends at its next step. The timeline follower works
 * apart from these: one event makes it disable the service and copy another object's movement, the
 * opposite event sends it back and enables the service on arrival.
 */
#include "room/camera/CameraShakers.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Tweens.h"
#include "engine/scene/Scene.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/camera/CameraShakeService.h"

using EventTypes::TimeLineFishCameraShakeSynEvent;

namespace {

constexpr float kServiceGain = 5;
constexpr float kNearHome = 1;
constexpr float kReturnSeconds = 0.2f;

bool IsSameTurn(Quat one, Quat other) { return std::abs(glm::dot(one, other)) > 0.999999f; }

// A home that nobody has set is where the camera is now.
Vec3 HomeOrPresent(Vec3& home, Vec3 present, const char* complaint) {
  // Zero counts as unset. The write goes through the reference into a shared static field, so
  // later shakes find the home set.
  if (home == Vec3(0) && present != home) {
    home = present;
    Log::Error("{}", complaint);
  }
  return home;
}

}  // namespace

void CameraShakeTrigger::OnEnable() {
  if (const Ref<ICameraShakeService> service = CameraShakeService::Find()) service->DoShake(ShakeData);
}

void CameraShakeTrigger::OnDisable() {
  if (const Ref<ICameraShakeService> service = CameraShakeService::Find()) service->DoCancelShake(ShakeData);
}

void SelfDrivenShake::TakeOver() {
  isPlaying = true;
  // The search can find this object too, so its own flag is set after the loop.
  // Skarn_CameraShakeCustom isn't of the type searched for, and its shakes run on.
  for (const Ref<Skarn_CameraShake>& other : Scene::FindAll<Skarn_CameraShake>()) other->canUpdate = false;
  canUpdate = true;
}

void SelfDrivenShake::Update() {
  if (!isPlaying || !IsEnabled) return;
  isPlaying = false;
  StopAllRoutines();
  StartRoutine(Run());
}

Routine SelfDrivenShake::Swing(Ref<GameObject> camera, float noiseStart, bool restsFirst) {
  const Vec3 away = gameObject->Position() - camera->Position();
  // With DistanceForce at 100, an object 25 away shakes at 0.75 of the strength, and one at 100 or
  // more not at all.
  const float nearness = 1 - Clamp01(glm::length(away) / DistanceForce);
  Vec3 base = camera->Euler();
  Vec3 offset{0};
  float time = 0;
  if (restsFirst) co_await Wait::NextFrame();
  // A Duration of zero never enters the loop, so nothing is divided by it. The check comes before
  // the addition, so the last step can take progress slightly past 1.
  for (float elapsed = 0; camera && ShakeCurve && elapsed < Duration && canUpdate; co_await Wait::NextFrame()) {
    elapsed += Clock::Delta();
    const float progress = elapsed / Duration;
    const float damper = ShakeCurve->Evaluate(progress) * nearness;
    // The phase advances with damped time, so the swings get slower as well as smaller while the
    // curve falls.
    time += damper * Clock::Delta();
    const float swing = std::sin(time * Speed) * damper * Magnitude;
    camera->SetPosition(camera->Position() - Normalized(away) * Clock::Delta() * swing / 2.f);

    // A rotation other than the one last written means that something else turned the camera. Its
    // present angles then become the base, which keeps that turn.
    const bool turnedByOthers = !IsSameTurn(camera->Rotation(), FromEuler(base + offset));
    if (turnedByOthers) base = camera->Euler();
    offset = camera_shake::Sway(noiseStart + progress * Speed / 10) * swing * RotationDamper;
    camera->SetEuler(base + offset);
  }
}

void Skarn_CameraShake::SetMainCamerPR(Vec3 position, Vec3 rotation) {
  MainCameraPosition = position;
  MainCameraRotation = rotation;
}

void Skarn_CameraShake::SetFishThreeCamerPR(Vec3 position, Vec3 rotation) {
  FishThreeCameraPosition = position;
  FishThreeCameraRotation = rotation;
}

void Skarn_CameraShake::OnEnable() {
  const Ref<ICameraShakeService> service = CameraShakeService::Find();
  if (!service) return TakeOver();
  m_shakeData = std::make_shared<CurveCameraShakeData>(Duration);
  m_shakeData->ShakeCurve = ShakeCurve;
  m_shakeData->Magnitude = Magnitude * kServiceGain;
  service->DoShake(m_shakeData);
}

void Skarn_CameraShake::OnDisable() {
  const Ref<ICameraShakeService> service = CameraShakeService::Registered();
  if (service && m_shakeData) service->DoCancelShake(m_shakeData);
}

Routine Skarn_CameraShake::Run() {
  const Ref<Camera> main = Camera::Main();
  camObj = !TakesMainCamera() ? Scene::Find("FishThreeCamera") : main ? Ref(main->gameObject) : nullptr;
  if (!camObj) co_return;
  LoadHome();
  co_await Swing(camObj, 0, true);
  // The pushes add up and needn't cancel out, so a camera less than one unit off is put exactly
  // home, also after a shake that was stopped early. One farther off stays, so that a move by
  // other code isn't undone.
  if (!camObj || glm::distance(camObj->LocalPosition(), m_cameraPosition) >= kNearHome) co_return;
  camObj->SetLocalPosition(m_cameraPosition);
  camObj->SetLocalEuler(m_cameraRotation);
}

void Skarn_CameraShake::LoadHome() {
  const bool main = TakesMainCamera();
  m_cameraPosition =
      HomeOrPresent(main ? MainCameraPosition : FishThreeCameraPosition, camObj->LocalPosition(), "赋值相机位置");
  m_cameraRotation =
      HomeOrPresent(main ? MainCameraRotation : FishThreeCameraRotation, camObj->LocalEuler(), "赋值相机角度");
}

Routine Skarn_CameraShakeCustom::Run() {
  if (ShakeCamera) co_await Swing(ShakeCamera->gameObject, camera_shake::RandomNoiseStart(), false);
}

void CameraTimeLineShakeSyn::Start() {
  syninit = false;
  selfpos = gameObject->Position();  // an end may come without a beginning
  EventUtils::AddListener<TimeLineFishCameraShakeSynEvent>({this, &CameraTimeLineShakeSyn::OnSyn});
}

void CameraTimeLineShakeSyn::OnDestroy() {
  syninit = false;
  EventUtils::RemoveListener<TimeLineFishCameraShakeSynEvent>({this, &CameraTimeLineShakeSyn::OnSyn});
}

void CameraTimeLineShakeSyn::OnSyn(const TimeLineFishCameraShakeSynEvent& event) {
  synShock = event.flag;
  event.flag ? Follow(event.go) : GoBack();
}

// A return that is still under way ends here, and so enables the service again.
void CameraTimeLineShakeSyn::Follow(Ref<GameObject> leader) {
  if (const Ref<ICameraShakeService> service = CameraShakeService::Registered()) service->DisableCameraShake();
  obj = leader;
  std::exchange(endTweenr, {}).Complete();
  // Read after the return has been completed, which puts the object home; read earlier, it could
  // be a place halfway back.
  selfpos = gameObject->Position();
  syninit = false;
}

void CameraTimeLineShakeSyn::GoBack() {
  const auto arrive = [this, home = selfpos] {
    gameObject->SetPosition(home);
    if (const Ref<ICameraShakeService> service = CameraShakeService::Registered()) service->EnableCameraShake();
  };
  endTweenr = Tweens::Move(*gameObject, selfpos, kReturnSeconds).OnComplete({this, arrive});
}

void CameraTimeLineShakeSyn::Update() {
  if (!synShock || !obj) return;
  const Vec3 previous = std::exchange(LastPOS, obj->Position());
  // The first frame only notes where the leader is. From then on its steps are added: a leader
  // going from 10 to 10.5 moves this object by 0.5, wherever it stands.
  if (!std::exchange(syninit, true)) return;
  changepos = LastPOS - previous;
  gameObject->SetPosition(gameObject->Position() + changepos);
}
