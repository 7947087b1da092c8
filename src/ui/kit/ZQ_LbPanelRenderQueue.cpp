#include "ui/kit/ZQ_LbPanelRenderQueue.h"

#include "engine/draw/Renderer.h"
#include "engine/scene/GameObject.h"

void ZQ_LbPanelRenderQueue::Update() {
  const Ref<Renderer> renderer = gameObject->Get<Renderer>();
  if (renderer && renderer->material) renderer->material->renderQueue = renderQueue;
  if (runOnlyOnce) SetEnabled(false);
}
