/*
 * Every half second, writes the clip rectangle of the panel above into one material for each
 * texture below. `Awake` finds the panel and starts the repetition. `Clip` works out the rectangle
 * once, then goes through the textures, and `MaterialOf` makes a texture's material the first time
 * it is asked for and finds it again afterwards.
 */
#include "ui/effects/AdditiveShaderClipper.h"

#include "engine/draw/Material.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UITexture.h"

void AdditiveShaderClipper::Awake() {
  m_targetPanel = gameObject->GetAbove<UIPanel>();
  if (!m_targetPanel) throw std::invalid_argument("Cann't find the right UIPanel");
  if (!m_targetPanel->clipping) throw std::logic_error("Don't need to clip");
  m_shader = ShaderName;
  if (!IsPending(&AdditiveShaderClipper::Clip)) Repeat(&AdditiveShaderClipper::Clip, 0, ClipInterval);
}

Vec4 AdditiveShaderClipper::CalcClipArea() const {
  // The region holds its centre in x and y and its size in z and w, so (10, 0, 200, 100) runs from
  // (-90, -50) to (110, 50).
  const Vec4 region = m_targetPanel->FinalClipRegion();
  const Vec3 centre(region.x, region.y, 0);
  const Vec3 half(region.z / 2, region.w / 2, 0);
  return {Vec2(gameObject->PointToWorld(centre - half)), Vec2(gameObject->PointToWorld(centre + half))};
}

void AdditiveShaderClipper::Clip() {
  const Vec4 area = CalcClipArea();
  // A destroyed texture leaves an empty reference, and its material is let go here.
  std::erase_if(materials_, [](const auto& entry) { return !entry.first; });
  for (UITexture* texture : gameObject->GetAllBelow<UITexture>(inCludeInactive ? Search::All : Search::Active)) {
    Material& material = *MaterialOf(*texture);
    // The ending is compared by case, and `ShaderName` ends in "Clip", so it needs its own test.
    // Once switched, a texture skips this block, and its picture and tint aren't copied again.
    if (texture->shaderName != ShaderName && !texture->shaderName.ends_with("clip")) {
      material.shader = texture->shaderName = ShaderName;
      material.blend = Blend::Additive;
      material.SetTexture("_MainTex", texture->MainTexture());
      material.SetColor("_TintColor", texture->GetColor());
    }
    material.SetVector("_Area", area);
  }
}

// The result refers into `materials_`, so it holds only until an entry is added or dropped.
const std::shared_ptr<Material>& AdditiveShaderClipper::MaterialOf(UITexture& texture) {
  for (const auto& [owner, material] : materials_) {
    if (owner == &texture) return material;
  }
  const auto material = std::make_shared<Material>();
  material->shader = texture.shaderName;
  return materials_.emplace_back(&texture, material).second;
}
