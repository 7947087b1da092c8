/*
 * Draws an object's picture in up to two rounds: first with its tint, then as a silhouette in the
 * material's overlay colour. Draw sets the batch's texture and blend, and AddQuads supplies the
 * shape; it runs once a round, so it must give the same shape both times. Picture, FrameUv and
 * PlaneToWorld give it the texture, the part of it and the axes to build from.
 */
#include "engine/draw/Renderer.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIAtlas.h"

const std::shared_ptr<Material>& Renderer::OwnMaterial() {
  // Copies only when the material isn't already the renderer's own copy, so changes don't reach
  // others that share it. Assigning another material leads to a new copy.
  if (!material || material.get() != ownMaterial_) {
    material = material ? std::make_shared<Material>(*material) : std::make_shared<Material>();
    ownMaterial_ = material.get();
  }
  return material;
}

int Renderer::FrameCount() const {
  // Never below 1, so callers may divide by it and clamp to it.
  return atlas ? std::max<int>(AtlasFrames().size(), 1) : std::max(std::max(columns, 1) * std::max(rows, 1), 1);
}

DrawState Renderer::GetDrawState() const {
  const DrawHost* found = FindHost();
  if (!found) return {.key = {.order = sortingOrder}};
  DrawState state = found->GuestState();
  // Under a host, sortingOrder shifts the depth within the host's state; without one it is the
  // order itself.
  state.key.depth += sortingOrder;
  ++state.key.offset;
  return state;
}

Color Renderer::Tint() const { return material ? color * material->Tint() : color; }

void Renderer::Draw(QuadBatch& batch) {
  if (atlas && AtlasFrames().empty()) return;
  const Color tint = group ? Tint() * group->Tint() : Tint();
  if (tint.a <= 0) return;
  // The material's blend counts only while the renderer's own is Alpha.
  batch.SetTexture(&Picture(), material && blend == Blend::Alpha ? material->blend : blend);
  AddQuads(batch, tint);

  if (!material) return;
  // The overlay fades with the picture: alpha 0.5 at a tint of 0.4 gives 0.2.
  const Color overlay = material->Overlay() * Color{1, 1, 1, tint.a};
  if (overlay.a <= 0) return;
  if (overlay.a < 1 && !Canvas::Get().PrepareSilhouette(Picture())) return;  // a flash may come a few frames late
  batch.SetTexture(&Picture(), Blend::Alpha, Look::Silhouette);
  AddQuads(batch, overlay);
}

const Texture& Renderer::Picture() const {
  const Texture* picture = material && !material->textures.empty() ? material->GetTexture().get() : nullptr;
  if (!picture) picture = atlas ? atlas->GetTexture().get() : texture.get();
  return picture ? *picture : *DefaultPicture();
}

Rect Renderer::FrameUv(int frame) const {
  frame = std::clamp(frame, 0, FrameCount() - 1);
  if (atlas) return AtlasFrames().empty() ? Rect{} : Picture().UvOf(AtlasFrames()[frame]);
  const int across = std::max(columns, 1);
  const Vec2 size(1.f / across, 1.f / std::max(rows, 1));
  // Frames run left to right, then down: in 4 columns and 2 rows, frame 5 starts at 0.25, 0.5.
  return {frame % across * size.x, frame / across * size.y, size.x, size.y};
}

Mat4 Renderer::PlaneToWorld(Plane plane, const Camera& camera) const {
  Mat4 axes = gameObject->LocalToWorld();
  if (plane == Plane::XZ) std::swap(axes[1], axes[2]);
  if (plane == Plane::FacingCamera) {
    const Mat4 view = glm::mat4_cast(camera.gameObject->Rotation());
    // Takes the camera's directions but keeps the object's scale and position.
    for (int axis = 0; axis < 3; ++axis) axes[axis] = view[axis] * glm::length(axes[axis]);
  }
  return axes;
}

const std::vector<Rect>& Renderer::AtlasFrames() const {
  // An empty result is kept too, so a missing sprite is logged once for each change and not at
  // every draw.
  if (framesAtlas_ == atlas.get() && framesSprite_ == sprite) return frames_;
  framesAtlas_ = atlas.get();
  framesSprite_ = sprite;
  frames_.clear();
  for (const std::string& name : atlas->GetSprite(sprite) ? std::vector{sprite} : atlas->SpriteNames(sprite)) {
    const UISpriteData& data = *atlas->GetSprite(name);
    frames_.push_back(Rect(data.x, data.y, data.width, data.height));
  }
  if (frames_.empty()) Log::Error("{}: the atlas {} has no sprite \"{}\"", gameObject->Path(), atlas->name, sprite);
  return frames_;
}

const DrawHost* Renderer::FindHost() const {
  constexpr int kOverlayLayer = 30;  // of an interface that lies over every scene
  if (host) return host;
  // Elsewhere a host above the object is ignored unless it was set directly.
  const bool amongWidgets = gameObject->layer == kUILayer || gameObject->layer == kOverlayLayer;
  return amongWidgets ? gameObject->GetAbove<DrawHost>().Get() : nullptr;
}
