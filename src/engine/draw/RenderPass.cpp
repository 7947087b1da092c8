/*
 * Collects the passes that listeners add while a RenderPasses is built, and runs those of one
 * event in the order they were added.
 */
#include "engine/draw/RenderPass.h"

#include "engine/draw/QuadBatch.h"

Event<RenderPasses&, const Camera&>& RenderPasses::BeginCameraRendering() {
  // Never deleted, so listeners can still remove themselves while the program ends.
  static auto& begin = *new Event<RenderPasses&, const Camera&>;
  return begin;
}

RenderPasses::RenderPasses(const Camera& camera) : camera_(&camera) { BeginCameraRendering()(*this, camera); }

void RenderPasses::Run(RenderPassEvent passEvent, QuadBatch& batch) const {
  for (const auto& pass : passes_) {
    if (pass->renderPassEvent != passEvent) continue;
    // The pass before may have changed these.
    batch.SetTransform(Mat4(1));
    batch.SetAlpha(1);
    batch.SetClip(std::nullopt);
    Guarded("a render pass", [&] { pass->Execute(*camera_, batch); });
  }
}
