/*
 * Resolves a sprite name against an atlas and hands the picture base the sheet, the sprite's share
 * of it and its border. The lookup runs anew on each call, so a new atlas or name needs no further
 * step to show.
 */
#include "engine/widgets/UISprite.h"

#include <set>

#include "engine/core/Log.h"
#include "engine/draw/Texture.h"
#include "engine/scene/GameObject.h"

namespace {

// Once for each name, since a widget is drawn in every frame.
void ReportMissing(const UISprite& picture) {
  static std::set<std::pair<std::string, std::string>> reported;
  const std::string &atlas = picture.Atlas()->name, &sprite = picture.SpriteName();
  if (!reported.emplace(atlas, sprite).second) return;
  Log::Error("{}: the atlas {} has no sprite \"{}\"", picture.gameObject->Path(), atlas, sprite);
}

}  // namespace

const UISpriteData* UISprite::GetAtlasSprite() const { return atlas_ ? atlas_->GetSprite(spriteName_) : nullptr; }

Vec2 UISprite::PictureSize() const {
  const UISpriteData* sprite = GetAtlasSprite();
  return sprite ? Vec2(sprite->width, sprite->height) : Vec2(0);
}

std::optional<UIPicture::Source> UISprite::GetSource() {
  const UISpriteData* sprite = GetAtlasSprite();
  // An unset atlas or an empty name shows nothing without an error; a name that the atlas can't
  // resolve is logged.
  if (!sprite && atlas_ && !spriteName_.empty()) ReportMissing(*this);
  const Texture* sheet = sprite ? atlas_->GetTexture().get() : nullptr;
  if (!sheet) return std::nullopt;
  return Source{sheet, sheet->UvOf(Rect(sprite->x, sprite->y, sprite->width, sprite->height)), sprite->border};
}
