/*
 * Records the root as the batch of each picture found, adding a surface where none exists and
 * keeping a batch noted earlier.
 */
#include "room/render/StaticBatch.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/GameObject.h"
#include "room/render/SceneLighting.h"

void StaticBatch::Combine(GameObject& root) {
  for (const Ref<SpriteRenderer>& picture : root.GetAllBelow<SpriteRenderer>()) {
    BakedSurface& surface = *picture->gameObject->GetOrAdd<BakedSurface>();
    if (!surface.staticBatchRoot) surface.staticBatchRoot = &root;
  }
}
