#include "room/fish/DepthPlace.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "room/ZQ_GameMain.h"
#include "room/fish/ZQ_FishBase.h"

void PlaceAtDepth(ZQ_FishBase& fish, Camera* camera) {
  const Ref<GameObject> body = fish.m_pFishBodyInfo;
  if (!body || !camera) return;
  if (fish.DepthDir == Vec3(0)) fish.DepthDir = body->DirectionToLocal(camera->gameObject->Forward());
  body->SetPosition(fish.ApplyDepthOffset(*camera, *body));
}

void PlaceAtDepthInFlatRoom(ZQ_FishBase& fish) {
  if (!ZQ_GlobalData::Is3DRoom() && !fish.IsSpecialLayerFish) {
    PlaceAtDepth(fish, ZQ_GameMain::GetInstance()->m_middleCamera.Get());
  }
}
