/*
 * Gives the mediator its party stage: the first call adds the component and sets it up at once,
 * and later calls keep that one, whatever object they bring.
 */
#include "engine/reflect/Replaceable.h"
#include "room/backgrounds/party/ZQ_Party3DScene.h"
#include "room/hud/ZQ_UIMediator.h"

Ref<ZQ_Party3DScene> ZQ_UIMediator::Party3DScene() {
  REPLACEABLE(this);
  return m_sceneParty3D;
}

void ZQ_UIMediator::InitParty3DSceneComponent(GameObject& go) {
  REPLACEABLE(this, go);
  if (m_sceneParty3D) return;
  m_sceneParty3D = go.Add<ZQ_Party3DScene>();
  m_sceneParty3D->Init();
}
