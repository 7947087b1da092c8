#include "engine/widgets/UISprite.h"

#include "engine/draw/Texture.h"

const UISpriteData* UISprite::GetAtlasSprite() const { return atlas_ ? atlas_->GetSprite(spriteName_) : nullptr; }

Vec2 UISprite::PictureSize() const {
  const UISpriteData* sprite = GetAtlasSprite();
  return sprite ? Vec2(sprite->width, sprite->height) : Vec2(0);
}

std::optional<UIPicture::Source> UISprite::GetSource() {
  const UISpriteData* sprite = GetAtlasSprite();
  const Texture* sheet = sprite ? atlas_->GetTexture().get() : nullptr;
  if (!sheet) return std::nullopt;
  return Source{sheet, sheet->UvOf(Rect(sprite->x, sprite->y, sprite->width, sprite->height)), sprite->border};
}
