/*
 * Shifts a fish's body along the view of the camera in use, without which, or without a body, the
 * fish stays where it is.
 */
#include "room/fish/DepthPlace.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "room/ZQ_GameMain.h"
#include "room/fish/ZQ_FishBase.h"

void PlaceAtDepth(ZQ_FishBase& fish) {
  const ZQ_GameMain& room = *ZQ_GameMain::GetInstance();
  const Ref<Camera> camera = ZQ_GlobalData::Is3DRoom() ? room.m_mainThreeCamera : room.m_middleCamera;
  const Ref<GameObject> body = fish.m_pFishBodyInfo;
  if (!body || !camera) return;
  // A zero vector means not yet computed. The direction is taken once, in the body's own space,
  // and kept for later calls.
  if (fish.DepthDir == Vec3(0)) fish.DepthDir = body->DirectionToLocal(camera->gameObject->Forward());
  body->SetPosition(fish.ApplyDepthOffset(*camera, *body));
}

void PlaceAtDepthInFlatRoom(ZQ_FishBase& fish) {
  if (!ZQ_GlobalData::Is3DRoom() && !fish.IsSpecialLayerFish) PlaceAtDepth(fish);
}
