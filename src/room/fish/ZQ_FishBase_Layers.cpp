/*
 * Turns the swim and perform layers configured for a fish type into scene layers and puts the body
 * on them. SetFishSceneLayer also adjusts cameras carried by the body, while CameraEvent tells the
 * room's camera mediator when a fish enters or leaves the top or bottom layer. Depth is kept on
 * the fish and passed on to its track updater.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Layers.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/ZQ_CameraMediator.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/tracks/OldTrackUpdater.h"

namespace {

using FishLayer = ZQ_FishBase::FishLayer;

constexpr float kBottomCameraDepth = 0;
constexpr float kTopCameraDepth = 2;

// `None` for a value that is no layer.
FishLayer Checked(FishLayer layer) {
  // The range test relies on Middle being the lowest value of the enum and None the highest.
  if (layer >= FishLayer::Middle && layer <= FishLayer::None) return layer;
  Log::Error("FishBase中未处理的Layer枚举{}", static_cast<int>(layer));
  return FishLayer::None;
}

// Both None and an invalid value become Middle, so GetSwimLayer and GetPerformLayer here return a
// real layer.
FishLayer OrMiddle(FishLayer layer) { return Checked(layer) == FishLayer::None ? FishLayer::Middle : layer; }

int SceneLayerOf(FishLayer layer) {
  switch (Checked(layer)) {
    case FishLayer::Middle:
      return LayerNamed("GameFish");
    case FishLayer::Bottom:
      return LayerNamed("BottomFish");
    case FishLayer::Top:
      return LayerNamed("TopFish");
    case FishLayer::None:
      // SetFishSceneLayer takes this value as a request to leave the body where it is.
      return kNoLayer;
  }
}

}  // namespace

FishLayer ZQ_FishBase::GetSwimLayer() {
  REPLACEABLE(this);
  return OrMiddle(TbFishBaseConfig::Instance->GetFishSwimLayer(m_iFishType));
}

FishLayer ZQ_FishBase::GetPerformLayer() {
  REPLACEABLE(this);
  return OrMiddle(TbFishBaseConfig::Instance->GetFishPerformLayer(m_iFishType));
}

int ZQ_FishBase::GetSwimSceneLayer() {
  REPLACEABLE(this);
  // In a 3D room the swim layer isn't applied to the body; the perform layer below has no such
  // exception.
  return ZQ_GlobalData::Is3DRoom() ? kNoLayer : SceneLayerOf(GetSwimLayer());
}

int ZQ_FishBase::GetPerformSceneLayer() {
  REPLACEABLE(this);
  return SceneLayerOf(OrMiddle(GetPerformLayer()));
}

void ZQ_FishBase::SetFishSceneLayer(int layer) {
  REPLACEABLE(this, layer);
  if (layer == kNoLayer || !m_pFishBodyInfo) return;
  // Checked before anything is changed, so a bad number leaves the body's layer and the cameras as
  // they were.
  if (!IsNamedLayer(layer)) return Log::Error("fish {} can't be put on the unnamed layer {}", m_iFishType, layer);
  m_pFishBodyInfo->SetLayerOfTree(layer);

  const bool top = layer == SceneLayerOf(FishLayer::Top);
  // Cameras under the body are retuned just for the top and bottom layers.
  if (!top && layer != SceneLayerOf(FishLayer::Bottom)) return;
  for (const Ref<Camera>& camera : m_pFishBodyInfo->GetAllBelow<Camera>(Search::All)) {
    // One bit per layer, so the camera draws this layer alone: layer 9 gives a mask of 512.
    camera->cullingMask = 1 << layer;
    camera->depth = top ? kTopCameraDepth : kBottomCameraDepth;
  }
}

bool ZQ_FishBase::CheckSpecialLayer() {
  REPLACEABLE(this);
  const FishLayer layer = GetSwimLayer();
  return layer == FishLayer::Bottom || layer == FishLayer::Top;
}

// The flag is true on entering a layer and false on leaving it, and isSwim picks which of the two
// layers is meant. For the middle layer nobody is told.
void ZQ_FishBase::CameraEvent(bool flag, bool isSwim) {
  REPLACEABLE(this, flag, isSwim);
  const Ref<ZQ_GameMain> room = ZQ_GameMain::GetInstance();
  if (!room || !room->m_cm) return;
  const FishLayer layer = isSwim ? GetSwimLayer() : GetPerformLayer();
  if (layer == FishLayer::Top) room->m_cm->onTopChange(flag);
  if (layer == FishLayer::Bottom) room->m_cm->onBottomChange(flag);
}

int ZQ_FishBase::GetFishOrderLayer() const {
  REPLACEABLE(this);
  std::shared_ptr<FishBaseConfig> row;
  // A type without a config row gets order 1.
  return TbFishBaseConfig::Instance->TryGetFishConfig(m_iFishType, row) ? row->OrderLayer : 1;
}

void ZQ_FishBase::SetFishDepth(int depth) {
  REPLACEABLE(this, depth);
  // A refused depth changes neither the stored offset nor the track updater.
  if (!TrackUpdateUtil::CheckDepth(depth)) return;
  depthOffset = depth;
  // The updater may not exist yet; the depth is still stored for ApplyDepthOffset.
  if (_trackUpdate) _trackUpdate->SetDepth(depth);
}

Vec3 ZQ_FishBase::ApplyDepthOffset(Camera& camera, GameObject& fishTrans) {
  REPLACEABLE(this, camera, fishTrans);
  return TrackUpdateUtil::ApplyDepthOffset(camera, fishTrans, depthOffset, DepthOffsetMin);
}
