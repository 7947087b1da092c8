#include "engine/reflect/Replaceable.h"
#include "room/hud/ZQ_UIMediator.h"

Ref<ZQ_Party3DScene> ZQ_UIMediator::Party3DScene() { return m_sceneParty3D; }

void ZQ_UIMediator::InitParty3DSceneComponent(GameObject& go) {
  REPLACEABLE(this, go);
  if (!m_sceneParty3D) PENDING(ZQ_Party3DScene, "is added to go, stored in m_sceneParty3D, then Init()");
}
