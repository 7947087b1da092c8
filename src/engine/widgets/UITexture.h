#pragma once

#include <memory>
#include <string>

#include "engine/widgets/UIPicture.h"

// Shows a whole picture: an asset, a download or a file.
class UITexture : public UIPicture {
 public:
  std::string shaderName;

  const std::shared_ptr<Texture>& MainTexture() const { return texture_; }
  void SetMainTexture(const std::shared_ptr<Texture>& texture) { texture_ = texture; }
  // The part that is shown, as shares of the picture from its bottom left.
  Rect UvRect() const { return uvRect_; }
  void SetUvRect(Rect uvRect) { uvRect_ = uvRect; }

  Vec2 PictureSize() const override;

 private:
  std::optional<Source> GetSource() override;

  std::shared_ptr<Texture> texture_;
  Rect uvRect_{0, 0, 1, 1};
  Vec4 border_{0};
};
