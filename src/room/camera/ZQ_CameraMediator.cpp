/*
 * Switches three extra room cameras by counting their users, and keeps the camera stack and the
 * shake service in step with them. A change of users goes through ChangeUsers to ResetCamera,
 * which sets a timer; when it fires, the object is switched and InternalModifyCamera stacks or
 * unstacks the camera. Cameras announced by an event take a shorter way, straight to
 * InternalModifyCamera, and that works in 3D rooms too.
 */
#include "room/camera/ZQ_CameraMediator.h"

#include "app/TimerManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/CameraService.h"
#include "room/camera/CameraShakeService.h"
#include "ui/effects/AddScreenMask.h"

using EventTypes::FishCameraChangeEvent;

namespace {

// Around the fish at 30 and behind the guns at 15.
constexpr int kBottomDepth = 40;
constexpr int kTopDepth = 20;
constexpr int kStoryBoardDepth = 16;

ZQ_GameMain& Main() { return *ZQ_GameMain::GetInstance(); }

}  // namespace

void ZQ_CameraMediator::Awake() {
  REPLACEABLE(this);
  EventUtils::AddListener<FishCameraChangeEvent>({this, &ZQ_CameraMediator::ModifyCamera});
}

void ZQ_CameraMediator::OnDestroy() {
  REPLACEABLE(this);
  EventUtils::RemoveListener<FishCameraChangeEvent>({this, &ZQ_CameraMediator::ModifyCamera});
}

void ZQ_CameraMediator::Init() {
  REPLACEABLE(this);
  // The counts are cleared first, so the reset that follows turns the three cameras off.
  InitData();
  ResetCameraActive();
}

void ZQ_CameraMediator::InitData() {
  REPLACEABLE(this);
  Top_Count = Bottom_Count = Story_Count = 0;
}

void ZQ_CameraMediator::ResetCameraActive() {
  REPLACEABLE(this);
  SetObjActive(Main().m_topCamera, Top_Count > 0);
  SetObjActive(Main().m_bottomCamera, Bottom_Count > 0);
  SetObjActive(Main().m_storyBoardEffectCamera, Story_Count > 0);
}

void ZQ_CameraMediator::onTopChange(bool open) {
  REPLACEABLE(this, open);
  ChangeUsers(Top_Count, open, Main().m_topCamera, kTopDepth);
}

void ZQ_CameraMediator::onBottomChange(bool open) {
  REPLACEABLE(this, open);
  ChangeUsers(Bottom_Count, open, Main().m_bottomCamera, kBottomDepth);
}

void ZQ_CameraMediator::onStoryBoardChange(bool open) {
  REPLACEABLE(this, open);
  ChangeUsers(Story_Count, open, Main().m_storyBoardEffectCamera, kStoryBoardDepth);
}

void ZQ_CameraMediator::ChangeUsers(int& count, bool open, Ref<Camera> camera, int depth) {
  if (ZQ_GlobalData::Is3DRoom()) return;
  // Two opens and one close leave 1, and the camera stays on. A close too many stays at 0; at -1,
  // the next open would only reach 0 and show nothing.
  count = std::max(count + (open ? 1 : -1), 0);
  ResetCamera(camera, count > 0, depth);
}

void ZQ_CameraMediator::ResetCamera(Ref<Camera> ca, bool flag, int depth) {
  REPLACEABLE(this, ca, flag, depth);
  if (!ca) return;
  // A switch that still waits would undo this one.
  TimerManager& timers = TimerManager::GetInstance();
  // A camera that is new to the map gets 0, which means that there is no switch to cancel.
  int& timer = switchTimers_[ca];
  if (timer != 0) timers.CancelEvent(std::exchange(timer, 0));
  // Checked after the cancelling: a camera reopened during its hiding delay is still active and
  // stacked, so dropping the waiting switch is enough.
  if (ca->gameObject->ActiveSelf() == flag) return;
  const Action apply{this, [=, this] {
                       SetObjActive(ca, flag);
                       InternalModifyCamera(ca, depth, flag);
                     }};
  timer = timers.AddEvent(apply, flag ? 0 : GetCameraHideDelay(ca), 1, true);
}

float ZQ_CameraMediator::GetCameraHideDelay(Ref<Camera> ca) {
  REPLACEABLE(this, ca);
  if (!ca) return 0;
  constexpr float kAfterFade = 0.5f;
  ACM = ca->gameObject->Get<AddScreenMask>();
  // A mask that fades for 0.3 seconds gives 0.8. Without an enabled mask the camera needn't wait.
  return ACM && ACM->Enabled() ? ACM->fadeOutDuration + kAfterFade : 0;
}

void ZQ_CameraMediator::ModifyCamera(const FishCameraChangeEvent& data) {
  REPLACEABLE(this, data);
  InternalModifyCamera(data.obj, data.depth, data.add);
}

void ZQ_CameraMediator::InternalModifyCamera(Ref<Camera> obj, int depth, bool add) {
  REPLACEABLE(this, obj, depth, add);
  if (!obj) return;
  ICameraService& cameras = *ServiceLocator::Current->Get<ICameraService>();
  const Ref<ICameraShakeService> shaker = CameraShakeService::Registered();
  if (!add) {
    cameras.RemoveCamera(obj);
    if (shaker) shaker->RemoveCamera(obj);
  } else if (!cameras.IsContainsCamera(obj)) {
    const Ref<Camera> base = ZQ_GlobalData::Is3DRoom() ? Main().m_mainThreeCamera : Main().m_mainCamera;
    cameras.AddOverlayCamera({.Depth = depth, .BaseCamera = base, .EnablePP = true, .EnableMSAA = true, .Camera = obj});
    if (shaker) shaker->AddCamera(obj);
  }
}

void ZQ_CameraMediator::SetObjActive(Ref<Component> obj, bool flag) {
  REPLACEABLE(this, obj, flag);
  if (obj) obj->SetVisible(flag);
}
