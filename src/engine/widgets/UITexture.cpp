/*
 * Offers a texture, or the part of it that the UV rectangle selects, as the source of a picture.
 */
#include "engine/widgets/UITexture.h"

#include "engine/draw/Texture.h"

Vec2 UITexture::PictureSize() const {
  return texture_ ? texture_->Size() * glm::abs(Vec2(uvRect_.width, uvRect_.height)) : Vec2(0);
}

std::optional<UIPicture::Source> UITexture::GetSource() {
  if (!texture_) return std::nullopt;
  // Turns a bottom-up rectangle into a top-down one: y 0 with height 0.25 starts at 0.75.
  return Source{texture_.get(), {uvRect_.x, 1 - uvRect_.y - uvRect_.height, uvRect_.width, uvRect_.height}, border_};
}
