#pragma once

#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UIPicture.h"

// Shows a picture of an atlas. A name that the atlas lacks shows nothing.
class UISprite : public UIPicture {
 public:
  const std::shared_ptr<UIAtlas>& Atlas() const { return atlas_; }
  void SetAtlas(const std::shared_ptr<UIAtlas>& atlas) { atlas_ = atlas; }
  const std::string& SpriteName() const { return spriteName_; }
  void SetSpriteName(const std::string& spriteName) { spriteName_ = spriteName; }
  const UISpriteData* GetAtlasSprite() const;

  Vec2 PictureSize() const override;

 private:
  std::optional<Source> GetSource() override;

  std::shared_ptr<UIAtlas> atlas_;
  std::string spriteName_;
};
