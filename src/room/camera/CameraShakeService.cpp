/*
 * Runs queued shake requests on a set of cameras. DoShake only queues; Update starts the shake,
 * notes where each camera stands, and from then on places it at that origin plus the weighted mean
 * of the samples. Offsets never build on one another, so the cameras can go back exactly. Once the
 * list is empty, Reset restores them and stops the clock.
 */
#include "room/camera/CameraShakeService.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scene.h"

namespace {

constexpr float kGreatestMagnitude = 5;

// A request ends as soon as its age reaches its duration. A negative duration means endless for
// timeline shakes only; with other kinds the request ends at once.
bool IsLive(const CameraShakeData& data, float age) {
  return age < data.duration || (data.duration < 0 && dynamic_cast<const TimelineCameraShakeData*>(&data));
}

}  // namespace

Ref<ICameraShakeService> CameraShakeService::Registered() {
  const ServiceLocator& services = *ServiceLocator::Current;
  return services.ContainsService("ICameraShakeService") ? services.Get<ICameraShakeService>() : nullptr;
}

Ref<ICameraShakeService> CameraShakeService::Find() {
  if (const Ref<ICameraShakeService> registered = Registered()) return registered;
  const std::vector<Ref<CameraShakeService>> all = Scene::FindAll<CameraShakeService>();
  return all.empty() ? nullptr : all.front();
}

void CameraShakeService::OnUnregister() { gameObject->Destroy(); }

void CameraShakeService::OnDestroy() {
  // The cancel has to come first, because Reset finds the cameras to put back in m_cameras.
  DoCancelShake();
  m_cameras.clear();
}

void CameraShakeService::DoShake(std::shared_ptr<CameraShakeData> data) {
  if (!data || m_cameras.empty()) return;
  data->Magnitude = std::clamp(data->Magnitude, 0.f, kGreatestMagnitude);
  if (auto* swing = dynamic_cast<PosAndRotateShakeData*>(data.get())) {
    swing->RotationDamper = Clamp01(swing->RotationDamper);
    // The draws are written into the caller's own object, so showing it again changes the line of
    // a swing that is still running.
    swing->StartDirection = camera_shake::RandomDirection();
    swing->RandomStart = camera_shake::RandomNoiseStart();
  }
  m_CameraShakeDataList.push_back({std::move(data), m_Time});
}

void CameraShakeService::AddCamera(Ref<Camera> camera) {
  if (!camera || std::count(m_cameras.begin(), m_cameras.end(), camera)) return;
  m_cameras.push_back(camera);
  // A camera that joins during a shake needs its origin now, since Begin has already run and Shake
  // expects to find one.
  if (m_Shaking) NoteOrigin(*camera);
}

void CameraShakeService::RemoveCamera(Ref<Camera> camera) {
  if (camera && std::erase(m_cameras, camera)) PutBack(*camera);
}

void CameraShakeService::DoCancelShake() {
  m_CameraShakeDataList.clear();
  Reset();
}

void CameraShakeService::DoCancelShake(std::shared_ptr<CameraShakeData> data) {
  // Requests are matched by pointer, and just the oldest entry goes: one that was queued twice has
  // to be cancelled twice.
  const auto first = std::ranges::find(m_CameraShakeDataList, data, &CalculateData::shakeData);
  if (first != m_CameraShakeDataList.end()) m_CameraShakeDataList.erase(first);
  if (m_CameraShakeDataList.empty()) Reset();
}

void CameraShakeService::DisableCameraShake() {
  DoCancelShake();
  m_canShake = false;
}

void CameraShakeService::Update() {
  if (!m_canShake || (!m_Shaking && m_CameraShakeDataList.empty())) return;
  if (!m_Shaking) Begin();
  if (!m_Shaking) return;  // a listener has cancelled it
  m_Time += Clock::Delta();
  DropDeadCameras();
  for (const Ref<Camera>& camera : m_cameras) Shake(*camera);
  if (m_CameraShakeDataList.empty()) Reset();
}

void CameraShakeService::Begin() {
  // Set before the event, so that a listener's cancel can reach Reset and clear it again. Origins
  // are noted after the event, and thus include any move that a listener makes.
  m_Shaking = true;
  cameraShakeStarted();
  DropDeadCameras();
  for (const Ref<Camera>& camera : m_cameras) {
    if (m_Shaking) NoteOrigin(*camera);
  }
}

void CameraShakeService::Shake(const Camera& camera) {
  // Samples are drawn anew for each camera, so random shakes move two cameras differently. Ended
  // requests are dropped here as well.
  TakeSamples();
  if (m_TempList.empty()) return;
  ShakeTransInfo mean;
  for (const ShakeTransInfo& sample : m_TempList) {
    // Dividing by the sum of the weights makes this a mean: a single request counts in full, and
    // more requests do not add up to a larger swing.
    mean.position += sample.position * sample.percent / m_TempSum;
    mean.rotation += sample.rotation * sample.percent / m_TempSum;
  }
  const CameraState& origin = m_ShakeStates.at(&camera);
  camera.gameObject->SetLocalPosition(origin.originCameraLocalPosition + mean.position);
  camera.gameObject->SetLocalRotation(origin.originCameraLocalRotation * FromEuler(mean.rotation));
}

// The requests weigh 1, 3, 6, 10 and so on. One that ends still counts in its last frame.
void CameraShakeService::TakeSamples() {
  m_TempList.clear();
  m_TempSum = 0;
  int place = 1;
  // The place also moves on past an ended request, so the second still weighs 3 in this pass and
  // falls to 1 in the next.
  for (auto request = m_CameraShakeDataList.begin(); request != m_CameraShakeDataList.end(); ++place) {
    const float age = m_Time - request->timeOffset;
    if (!IsLive(*request->shakeData, age)) {
      request = m_CameraShakeDataList.erase(request);
      continue;
    }
    m_TempList.push_back(request->shakeData->CalculateShakeData(age));
    m_TempSum += m_TempList.back().percent = place * (place + 1) / 2;
    ++request;
  }
}

void CameraShakeService::NoteOrigin(const Camera& camera) {
  m_ShakeStates[&camera] = {camera.gameObject->LocalPosition(), camera.gameObject->LocalRotation()};
}

void CameraShakeService::PutBack(const Camera& camera) {
  // Taking the entry out means that a camera is put back once per noted origin; without one it is
  // left where it is.
  const auto origin = m_ShakeStates.extract(&camera);
  if (!origin) return;
  camera.gameObject->SetLocalPosition(origin.mapped().originCameraLocalPosition);
  camera.gameObject->SetLocalRotation(origin.mapped().originCameraLocalRotation);
}

// A destroyed camera leaves an empty reference, which has to go before a loop dereferences it.
void CameraShakeService::DropDeadCameras() { std::erase_if(m_cameras, std::logical_not()); }

void CameraShakeService::Reset() {
  // Callers reach this only with an empty request list, so no queued timeOffset refers to the old
  // clock.
  m_Time = 0;
  DropDeadCameras();
  for (const Ref<Camera>& camera : m_cameras) PutBack(*camera);
  m_ShakeStates.clear();
  // The flag is cleared before the listeners run, and the cameras are home by then. A reset while
  // idle raises no event.
  if (std::exchange(m_Shaking, false)) cameraShakesCompleted();
}
