/*
 * Creates the scene's lighting on first request, and again once it is gone.
 */
#include "room/render/SceneLighting.h"

#include "engine/scene/GameObject.h"

SceneLighting& SceneLighting::OfScene() {
  static Ref<SceneLighting> present;
  if (!present) present = GameObject::Create("SceneLighting")->Add<SceneLighting>();
  return *present;
}
