#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/content/Asset.h"
#include "engine/core/Maths.h"

class Texture;

// Where a sprite lies on its sheet, in pixels from the top left.
struct UISpriteData {
  std::string name;
  int x = 0;
  int y = 0;
  int width = 0;
  int height = 0;
  Vec4 border{0};  // left, top, right, bottom: the margins that slicing doesn't stretch
};

// Named pictures on one sheet.
class UIAtlas : public Asset {
 public:
  static std::shared_ptr<UIAtlas> Decode(std::string_view bytes);

  const UISpriteData* GetSprite(std::string_view spriteName) const;
  // In the order of their names, numbers by their value: "run_2" before "run_10".
  std::vector<std::string> SpriteNames(std::string_view prefix = "") const;
  // Loaded when it is first asked for.
  const std::shared_ptr<Texture>& GetTexture();

 private:
  std::string textureKey_;
  std::shared_ptr<Texture> texture_;
  std::map<std::string, UISpriteData, std::less<>> sprites_;
};
