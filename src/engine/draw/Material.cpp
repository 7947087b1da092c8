/*
 * Reads a material from JSON and looks up its values by name. A name that isn't there gives a
 * fallback and adds no entry. Tint and Overlay boil the properties down to two colours for
 * drawing.
 */
#include "engine/draw/Material.h"

#include <algorithm>

#include "engine/reflect/Json.h"

namespace {

template <class T>
T ValueOr(const std::map<std::string, T>& values, const std::string& property, T fallback) {
  const auto found = values.find(property);
  return found == values.end() ? fallback : found->second;
}

}  // namespace

std::shared_ptr<Material> Material::Decode(std::string_view json) {
  return std::make_shared<Material>(ParseJson<Material>(json));
}

bool Material::HasProperty(const std::string& property) const {
  return colors.contains(property) || floats.contains(property) || vectors.contains(property) ||
         textures.contains(property);
}

Color Material::GetColor(const std::string& property) const { return ValueOr(colors, property, Color{}); }

float Material::GetFloat(const std::string& property) const { return ValueOr(floats, property, 0.f); }

Vec4 Material::GetVector(const std::string& property) const { return ValueOr(vectors, property, Vec4(0)); }

std::shared_ptr<Texture> Material::GetTexture(const std::string& property) const {
  return ValueOr(textures, property, {});
}

void Material::SetTexture(const std::string& property, std::shared_ptr<Texture> texture) {
  textures[property] = std::move(texture);
}

bool Material::IsKeywordEnabled(const std::string& keyword) const {
  return std::find(keywords.begin(), keywords.end(), keyword) != keywords.end();
}

void Material::EnableKeyword(const std::string& keyword) {
  // Keeps each keyword from being entered twice.
  if (!IsKeywordEnabled(keyword)) keywords.push_back(keyword);
}

void Material::DisableKeyword(const std::string& keyword) { std::erase(keywords, keyword); }

Color Material::Tint() const {
  Color tint = GetColor("_Color") * GetColor("_TintColor");
  // Goes through the numbers the material has, so a missing one doesn't fade anything. The factors
  // multiply, whatever their order: a "_Alpha" of 0.5 and a "_dissolve" of 0.2 leave 0.4. A
  // missing "_left" reads as 0 and lets "_HideProgress" count.
  for (const auto& [property, number] : floats) {
    if (property == "_Alpha" || property == "_Power" || property == "_Diss") tint.a *= Clamp01(number);
    if (property == "_dissolve") tint.a *= Clamp01(1 - number);
    // Of two backgrounds that cross over, the one whose "_left" is positive stays on the screen.
    if (property == "_HideProgress" && GetFloat("_left") <= 0) tint.a *= Clamp01(1 - number);
  }
  // Here a missing number does matter: with the keyword on, it reads as 0 and hides everything.
  if (IsKeywordEnabled("_CLIP_HIDE")) tint.a *= Clamp01(GetFloat("_AlphaClip"));
  return tint;
}

// Without an entry the overlay is wholly clear.
Color Material::Overlay() const { return ValueOr(colors, "_OverlayColor", Color{0, 0, 0, 0}); }
