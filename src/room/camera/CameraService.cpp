/*
 * Keeps the base cameras sorted by depth, each with its list of overlays, and a flat list of the
 * cameras for lookups. Adding, removing or a change of quality ends in a reset, which writes the
 * result into the engine's cameras: depth, overlay stack, post-processing and MSAA. The same pass
 * notes the main camera that GetMainCamera returns. A base camera has to be added before its
 * overlays.
 */
#include "room/camera/CameraService.h"

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/host/SystemInfo.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr int kMostStacksFromZero = 100;
constexpr int kMegabytesWithoutMSAA = 2000;

auto Describes(const Camera* camera) {
  return [camera](const WYV_CameraData& data) { return data.Camera == camera; };
}

bool IsMain(const Camera* camera) { return camera && camera->gameObject->tag == "MainCamera"; }

// Pipeline data that the caller supplied is kept; otherwise it is looked up on the camera's
// object. False means that there is none, and the camera must then be refused, because
// ResetCameraStack dereferences it.
bool FillPipelineData(WYV_CameraData& data, const Camera& camera) {
  if (!data.AdditionalCameraData) data.AdditionalCameraData = camera.gameObject->Get<AdditionalCameraData>();
  return data.AdditionalCameraData;
}

// One camera's wish counts for its whole stack: if only the second overlay asks for MSAA, the base
// camera gets it.
bool AnyWishes(const BaseCameraData& stack, bool WYV_CameraData::*wish) {
  return stack.BaseData.*wish || std::ranges::any_of(stack.CameraStack, wish);
}

}  // namespace

Ref<Camera> CameraService::MainCamera() {
  static Ref<ICameraService> service;  // for every fish asks in every step, and the locator goes by name
  const ServiceLocator& services = *ServiceLocator::Current;
  if (!service && services.ContainsService("ICameraService")) service = services.Get<ICameraService>();
  return service ? service->GetMainCamera() : Camera::Main();
}

// The borders count as inside: with a width of 1920, x = 1920 still passes. Without a camera no
// point is in view.
bool CameraService::IsInView(Vec3 world) {
  const Ref<Camera> camera = MainCamera();
  if (!camera) return false;
  const Vec3 pixel = camera->WorldToScreenPoint(world);
  return pixel.x >= 0 && pixel.x <= camera->PixelWidth() && pixel.y >= 0 && pixel.y <= camera->PixelHeight();
}

void CameraService::OnRegister() {
  m_qualityLevel = QualityManager::GetCurrentQuality();
  QualityManager::AddListener(this, true);
}

void CameraService::OnUnregister() {
  m_cameraStacks.clear();
  m_cameraData.clear();
  QualityManager::RemoveListener(this);
}

void CameraService::OnQualityChange(QualityLevel level) {
  m_qualityLevel = level;
  for (const WYV_CameraData& data : m_cameraData) {
    if (data.Camera) data.Camera->allowMSAA = level == QualityLevel::Low;
  }
  ResetAllCamera();
}

Ref<Camera> CameraService::GetMainCamera() {
  if (!m_mainCamera) m_mainCamera = Camera::Main();
  return m_mainCamera;
}

bool CameraService::IsContainsCamera(Ref<Camera> camera) {
  return camera && std::ranges::any_of(m_cameraData, Describes(camera));
}

// The pointer leads into m_cameraStacks, so it must not be kept across a change of that vector.
// Null means that the camera heads no stack.
BaseCameraData* CameraService::StackOn(const Camera* base) {
  const auto found = std::ranges::find_if(m_cameraStacks, Describes(base), &BaseCameraData::BaseData);
  return found == m_cameraStacks.end() ? nullptr : &*found;
}

void CameraService::AddBaseCamera(Ref<Camera> baseCamera, WYV_CameraData data) {
  if (!baseCamera) throw std::invalid_argument("baseCamera is missing");
  if (IsContainsCamera(baseCamera)) {
    return Log::Error("Camera Manager => Add base camera error! Camera:{} is added.", baseCamera->Name());
  }
  if (!FillPipelineData(data, *baseCamera)) {
    return Log::Error("Camera Manager => Add base camera error! Additional camera data not found!");
  }
  // RemoveCamera also removes whatever names the camera as its base, so a base camera must not
  // carry a base of its own.
  data.BaseCamera = nullptr;
  data.Camera = baseCamera;
  m_cameraData.push_back(data);
  // The stack holds its own copy of the data. A later change to an entry has to be made both here
  // and in m_cameraData.
  m_cameraStacks.push_back({.BaseData = data});
  ReorderAllCamera();
  ResetAllCamera();
}

void CameraService::AddOverlayCamera(WYV_CameraData data) {
  if (!data.Camera) throw std::invalid_argument("Camera is missing");
  if (!data.BaseCamera) throw std::invalid_argument("BaseCamera is missing");
  const std::string& name = data.Camera->Name();
  const std::string& baseName = data.BaseCamera->Name();
  if (IsContainsCamera(data.Camera)) {
    return Log::Error("Camera Manager => Add overlay camera error! Camera:{} is added!", name);
  }
  if (!IsContainsCamera(data.BaseCamera)) {
    Log::Error("Camera Manager => Add overlay camera error! Base Camera:{} not added!", baseName);
  }
  if (!FillPipelineData(data, *data.Camera)) return Log::Error("Camera Manager => Additional camera data not found!");
  BaseCameraData* stack = StackOn(data.BaseCamera);
  // An overlay is known to IsContainsCamera but heads no stack, so naming one as the base ends
  // here.
  if (!stack)
    return Log::Error("Camera Manager => Base camera:{} not exit! Camera:{} is a overly camera.", baseName, name);

  data.AdditionalCameraData->renderType = AdditionalCameraData::RenderType::Overlay;
  stack->CameraStack.push_back(data);
  ReorderCameraStack(*stack);
  ResetCameraStack(*stack);
  m_cameraData.push_back(data);
}

void CameraService::RemoveCamera(Ref<Camera> camera) {
  if (!camera) return;
  if (!IsContainsCamera(camera)) {
    return Log::Error("Camera Manager => Remove base camera error! Camera:{} not added.", camera->Name());
  }
  // Removing a base camera takes its overlays along, as they name it as their BaseCamera.
  const auto goes = [&](const WYV_CameraData& data) { return data.Camera == camera || data.BaseCamera == camera; };
  for (BaseCameraData& stack : m_cameraStacks) {
    std::erase_if(stack.CameraStack, goes);
    // The reset comes before the stack itself is dropped, so that a removed base camera is left
    // with an empty overlay list in the engine too.
    ResetCameraStack(stack);
  }
  std::erase_if(m_cameraStacks, [&](const BaseCameraData& stack) { return goes(stack.BaseData); });
  std::erase_if(m_cameraData, goes);
  ResetAllCamera();
}

void CameraService::ReorderAllCamera() {
  // Bases go from the lowest Depth to the highest, and equal ones keep the order in which they
  // were added. ResetAllCamera then numbers them by position, so depths 5 and 1 become 1 and 0.
  std::ranges::stable_sort(m_cameraStacks, {}, [](const BaseCameraData& stack) { return stack.BaseData.Depth; });
  for (BaseCameraData& stack : m_cameraStacks) ReorderCameraStack(stack);
}

void CameraService::ReorderCameraStack(BaseCameraData& stack) {
  // Overlays are sorted the other way round, with the greatest Depth first.
  std::ranges::stable_sort(stack.CameraStack, std::greater(), &WYV_CameraData::Depth);
}

void CameraService::ResetAllCamera() {
  // Numbering begins at 0, or at -100 when there are more than 100 stacks: 101 of them run from
  // -100 to 0.
  int depth = std::ssize(m_cameraStacks) > kMostStacksFromZero ? -kMostStacksFromZero : 0;
  // Stacks whose base camera is gone are dropped before the numbering, which dereferences the
  // camera and should leave no gaps.
  std::erase_if(m_cameraStacks, [](const BaseCameraData& stack) { return !stack.BaseData.Camera; });
  for (const BaseCameraData& stack : m_cameraStacks) {
    stack.BaseData.Camera->depth = depth++;
    if (IsMain(stack.BaseData.Camera)) m_mainCamera = stack.BaseData.Camera;
    ResetCameraStack(stack);
  }
}

void CameraService::ResetCameraStack(const BaseCameraData& stack) {
  if (!stack.BaseData.Camera) return;
  const bool granted = m_qualityLevel != QualityLevel::Low;
  AdditionalCameraData& base = *stack.BaseData.AdditionalCameraData;
  // The engine's list is rebuilt from nothing, so the function can be repeated at will without
  // doubling an overlay.
  base.cameraStack.clear();
  base.renderPostProcessing = false;
  // Only the last living camera of the stack may keep post-processing, so that it is applied once,
  // over the finished picture. With overlays A and B that is B; without overlays it is the base
  // itself.
  AdditionalCameraData* last = &base;
  for (const WYV_CameraData& overlay : stack.CameraStack) {
    if (!overlay.Camera) continue;
    base.cameraStack.push_back(overlay.Camera);
    last = overlay.AdditionalCameraData;
    last->renderPostProcessing = false;
  }
  last->renderPostProcessing = granted && AnyWishes(stack, &WYV_CameraData::EnablePP);
  // An overlay tagged as the main camera takes precedence over a tagged base, which ResetAllCamera
  // notes before it calls this.
  if (const auto main = std::ranges::find_if(base.cameraStack, IsMain); main != base.cameraStack.end())
    m_mainCamera = *main;
  // MSAA needs a wish, a quality above Low and more than 2000 megabytes; exactly 2000 is not
  // enough.
  stack.BaseData.Camera->allowMSAA =
      granted && AnyWishes(stack, &WYV_CameraData::EnableMSAA) && SystemInfo::MemoryMegabytes() > kMegabytesWithoutMSAA;
}
