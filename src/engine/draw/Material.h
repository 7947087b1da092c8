#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/Asset.h"
#include "engine/core/Object.h"
#include "engine/draw/QuadBatch.h"

// Named values of a surface. All are kept and can be read back; these are drawn:
//   "_MainTex"                 the picture, in place of the renderer's own
//   "_Color", "_TintColor"     multiply it
//   "_OverlayColor"            covers it as far as its alpha says
//   "_Alpha", "_Power", "_Diss"
//                              fade it, below 1
//   "_AlphaClip"               the same, while the keyword "_CLIP_HIDE" is on
//   "_dissolve", "_HideProgress"
//                              fade it away as they rise to 1
class Material : public Asset, public Object {
 public:
  std::string shader;
  Blend blend = Blend::Alpha;
  int renderQueue = 3000;
  std::map<std::string, Color> colors;
  std::map<std::string, float> floats;
  std::map<std::string, Vec4> vectors;
  std::map<std::string, std::shared_ptr<Texture>> textures;
  std::vector<std::string> keywords;
  Vec2 mainTextureOffset{0};

  static std::shared_ptr<Material> Decode(std::string_view json);

  bool HasProperty(const std::string& property) const;
  // What isn't set reads as white, 0 or null.
  Color GetColor(const std::string& property = "_Color") const;
  float GetFloat(const std::string& property) const;
  Vec4 GetVector(const std::string& property) const;
  std::shared_ptr<Texture> GetTexture(const std::string& property = "_MainTex") const;
  void SetColor(const std::string& property, Color color) { colors[property] = color; }
  void SetFloat(const std::string& property, float number) { floats[property] = number; }
  void SetVector(const std::string& property, Vec4 vector) { vectors[property] = vector; }
  void SetTexture(const std::string& property, std::shared_ptr<Texture> texture);

  bool IsKeywordEnabled(const std::string& keyword) const;
  void EnableKeyword(const std::string& keyword);
  void DisableKeyword(const std::string& keyword);

  // All that multiplies the picture.
  Color Tint() const;
  Color Overlay() const;
};
