/*
 * Once, at its start, makes itself the group of the other renderers found below it.
 */
#include "engine/draw/GroupRenderer.h"

#include "engine/scene/GameObject.h"

void GroupRenderer::Start() {
  for (const Ref<Renderer>& member : gameObject->GetAllBelow<Renderer>(Search::All)) {
    if (member.Get() != this) member->group = this;
  }
}
