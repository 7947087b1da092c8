/*
 * Paints the scene one camera at a time. For each view, the drawables the camera sees are asked
 * for their state, sorted and drawn into one shared batch, with the camera's passes run before and
 * after them. The list is built anew for each view, so nothing is carried from one frame to the
 * next.
 */
#include "engine/draw/ScenePainter.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Drawable.h"
#include "engine/draw/RenderPass.h"
#include "engine/scene/GameObject.h"

namespace {

struct Item {
  DrawState state;
  float distance = 0;
  Drawable* drawable = nullptr;
};

// Lower keys come first. Within a key the farther item does, so that nearer ones are painted over
// it.
bool DrawnBefore(const Item& one, const Item& other) {
  if (one.state.key != other.state.key) return one.state.key < other.state.key;
  return one.distance > other.distance;
}

template <class Work>
void GuardedFor(const Drawable& drawable, Work work) {
  Guarded(drawable.gameObject->name, work);
}

std::vector<Item> SeenBy(const Camera& camera) {
  const Vec3 eye = camera.gameObject->Position();
  const Vec3 forward = camera.gameObject->Forward();
  std::vector<Item> items;
  items.reserve(Drawable::All().size());
  for (Drawable* drawable : Drawable::All()) {
    if (drawable->IsGone() || !camera.Sees(drawable->gameObject->layer)) continue;
    GuardedFor(*drawable, [&] {
      const DrawState state = drawable->GetDrawState();
      // Depth along the view, not the straight distance: seen from the origin along +z, a thing at
      // (3, 0, 4) is at 4, not 5.
      const float distance = state.byDistance ? glm::dot(drawable->gameObject->Position() - eye, forward) : 0;
      // A NaN would break the strict order that sorting relies on.
      if (state.alpha > 0 && !std::isnan(distance)) items.push_back({state, distance, drawable});
    });
  }
  // Both keep equal items in the order of `Drawable::All()`. The check saves a sort when the order
  // already holds.
  if (!std::is_sorted(items.begin(), items.end(), DrawnBefore))
    std::stable_sort(items.begin(), items.end(), DrawnBefore);
  return items;
}

void PaintView(const Camera& camera, QuadBatch& batch) {
  batch.Begin(camera);
  const RenderPasses passes(camera);
  passes.Run(RenderPassEvent::BeforeRenderingOpaques, batch);
  passes.Run(RenderPassEvent::BeforeRenderingTransparents, batch);
  for (const Item& item : SeenBy(camera)) {
    // Set anew for each item, as drawing one may replace the transform.
    batch.SetTransform(item.drawable->gameObject->LocalToWorld());
    batch.SetAlpha(item.state.alpha);
    batch.SetClip(item.state.clip);
    GuardedFor(*item.drawable, [&] { item.drawable->Draw(batch); });
  }
  passes.Run(RenderPassEvent::AfterRenderingTransparents, batch);
  batch.Flush();
}

}  // namespace

void PaintScene(Canvas& canvas, QuadBatch& batch) {
  Drawable::Preparing()();
  for (const Ref<Camera>& camera : Camera::All()) {
    const auto data = camera->gameObject->Get<AdditionalCameraData>();
    if (camera->targetTexture) RenderPasses(*camera).Run(RenderPassEvent::AfterRenderingTransparents, batch);
    // An overlay is painted only through the stack of another camera, after that camera's own view
    // and without a fill, so it lies on top.
    if (camera->targetTexture || (data && data->renderType == AdditionalCameraData::RenderType::Overlay)) continue;
    if (camera->clears) canvas.Fill(camera->backgroundColor);
    PaintView(*camera, batch);
    if (!data) continue;
    for (const Ref<Camera>& overlay : data->cameraStack) {
      if (overlay && overlay->IsActiveAndEnabled()) PaintView(*overlay, batch);
    }
  }
}
