#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Drawable.h"
#include "engine/draw/Material.h"

class UIAtlas;

// How a picture stands in its object's space. In `XZ` it lies flat with its top toward +z, to be seen from above.
enum class Plane { XY, XZ, FacingCamera };

// The base of what draws a thing of the world, or an effect among widgets. On the UI layer it takes its place, alpha
// and clip from `host`, else from the nearest widget or panel on or above its object, and is drawn just over that.
class Renderer : public Drawable {
 public:
  // The picture is a texture, cut into frames row by row; or the sprite of that name in an atlas, else all whose names
  // begin so, as frames in their order.
  std::shared_ptr<Texture> texture;
  int columns = 1;
  int rows = 1;
  std::shared_ptr<UIAtlas> atlas;
  std::string sprite;

  Color color;
  Blend blend = Blend::Alpha;          // the material's holds where this is `Alpha`
  std::shared_ptr<Material> material;  // may be shared, or null; change the one that `OwnMaterial` gives
  int sortingOrder = 0;                // among widgets: how many depths above its host
  Ref<DrawHost> host;
  Ref<Renderer> group;  // whose colour and material hold for this one too
  bool castShadows = false;
  bool receiveShadows = false;

  // A copy that only this renderer uses, made at the first call.
  const std::shared_ptr<Material>& OwnMaterial();

  int FrameCount() const;
  const Texture& Picture() const;

  DrawState GetDrawState() const override;
  void Draw(QuadBatch& batch) final;

 protected:
  // What is drawn when it was given no picture.
  virtual const Texture* DefaultPicture() const { return Texture::White().get(); }
  // Of the nearest frame that there is.
  Rect FrameUv(int frame) const;
  Mat4 PlaneToWorld(Plane plane, const Camera& camera) const;
  // Adds its quads, with their colours multiplied by `tint`. The batch's texture is set.
  virtual void AddQuads(QuadBatch& batch, Color tint) = 0;

 private:
  Color Tint() const;
  const std::vector<Rect>& AtlasFrames() const;
  const DrawHost* FindHost() const;

  const Material* ownMaterial_ = nullptr;
  mutable const UIAtlas* framesAtlas_ = nullptr;
  mutable std::string framesSprite_;
  mutable std::vector<Rect> frames_;
};
