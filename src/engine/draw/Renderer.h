#pragma once

#include <memory>

#include "engine/draw/Drawable.h"
#include "engine/draw/Material.h"

// The base of what draws a thing of the world, or an effect among widgets. On the UI layer it takes its place, alpha
// and clip from `host`, else from the nearest widget or panel on or above its object, and is drawn just over that.
class Renderer : public Drawable {
 public:
  std::shared_ptr<Texture> texture;
  Color color;
  Blend blend = Blend::Alpha;          // the material's holds where this is `Alpha`
  std::shared_ptr<Material> material;  // may be shared, or null; change the one that `OwnMaterial` gives
  int sortingOrder = 0;                // among widgets: how many depths above its host
  Ref<DrawHost> host;
  bool castShadows = false;
  bool receiveShadows = false;

  // A copy that only this renderer uses, made at the first call.
  const std::shared_ptr<Material>& OwnMaterial();

  DrawState GetDrawState() const override;
  void Draw(QuadBatch& batch) final;

 protected:
  // The picture where the material names none.
  virtual const Texture* Picture() const { return texture.get(); }
  // Adds its quads, with their colours multiplied by `tint`. The batch's texture is set.
  virtual void AddQuads(QuadBatch& batch, Color tint) = 0;

 private:
  const Material* ownMaterial_ = nullptr;
};
